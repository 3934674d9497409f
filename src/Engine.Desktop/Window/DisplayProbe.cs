using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>
/// Finds out whether a window can be opened at all. The drawing library would end the whole process where it cannot.
/// </summary>
internal static unsafe class DisplayProbe
{
    /// <exception cref="DisplayMissingException">Says in one sentence what is missing.</exception>
    public static void Check()
    {
        if (!OperatingSystem.IsLinux())
        {
            return;
        }

        string? display = Environment.GetEnvironmentVariable("DISPLAY");
        if (string.IsNullOrEmpty(display))
        {
            throw new DisplayMissingException("The game needs a display, and the variable DISPLAY names none.");
        }

        nint windows = Load("libX11.so.6", "libx11-6");
        Load("libGL.so.1", "libgl1");
        var open = (delegate* unmanaged[Cdecl]<byte*, nint>)NativeLibrary.GetExport(windows, "XOpenDisplay");
        var close = (delegate* unmanaged[Cdecl]<nint, int>)NativeLibrary.GetExport(windows, "XCloseDisplay");
        nint connection = open(null);
        if (connection == 0)
        {
            throw new DisplayMissingException($"The game needs a display, and \"{display}\" does not answer.");
        }

        close(connection);
    }

    private static nint Load(string library, string package) => NativeLibrary.TryLoad(library, out nint handle)
        ? handle
        : throw new DisplayMissingException($"The game needs {library} to open a window: apt-get install {package} brings it.");
}
