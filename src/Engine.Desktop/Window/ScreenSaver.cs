using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>Tells the system that somebody is at the screen. Nothing has to be undone: the system's own timer starts again.</summary>
internal static partial class ScreenSaver
{
    private const uint DisplayRequired = 2;
    private const string X11 = "libX11.so.6";

    /// <summary>Shorter than any time after which a system darkens its screen.</summary>
    private static readonly TimeSpan Interval = TimeSpan.FromSeconds(20);

    private static long lastTold = Stopwatch.GetTimestamp();

    /// <summary>Cheap enough for every frame.</summary>
    public static void Postpone()
    {
        if (Stopwatch.GetElapsedTime(lastTold) < Interval)
        {
            return;
        }

        lastTold = Stopwatch.GetTimestamp();
        if (OperatingSystem.IsWindows())
        {
            _ = SetThreadExecutionState(DisplayRequired);
        }
        else if (OperatingSystem.IsMacOS())
        {
            Process.Start("/usr/bin/caffeinate", "-u -t 1").Dispose();
        }
        else if (XOpenDisplay(0) is not 0 and var display)
        {
            _ = XResetScreenSaver(display);
            _ = XCloseDisplay(display);
        }
    }

    [LibraryImport("kernel32.dll")]
    private static partial uint SetThreadExecutionState(uint flags);

    [LibraryImport(X11)]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport(X11)]
    private static partial int XResetScreenSaver(nint display);

    [LibraryImport(X11)]
    private static partial int XCloseDisplay(nint display);
}
