using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>
/// Finds out whether a window can be opened at all. The drawing library would end the whole process where it cannot.
/// </summary>
internal static unsafe class DisplayProbe
{
    /// <summary>
    /// Stays open as long as the process: a virtual screen starts over when its last program leaves, and would not answer the
    /// next window for a moment.
    /// </summary>
    private static nint connection;

    /// <exception cref="DisplayMissingException">Says in one sentence what is missing.</exception>
    public static void Check()
    {
        if (!OperatingSystem.IsLinux() || connection != 0)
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
        connection = open(null);
        if (connection == 0)
        {
            throw new DisplayMissingException($"The game needs a display, and \"{display}\" does not answer.");
        }
    }

    private static nint Load(string library, string package) => NativeLibrary.TryLoad(library, out nint handle)
        ? handle
        : throw new DisplayMissingException($"The game needs {library} to open a window: apt-get install {package} brings it.");
}
