namespace OrbekServices;

public static class PlatformHelper
{
    /// <summary>The same text at every call on one device.</summary>
    public static String getDeviceId(ServicesLibrary library) => new(library, library.Call("PlatformHelper_getDeviceId"), true);
}
