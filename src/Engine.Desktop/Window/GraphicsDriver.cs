using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>What the drawing library leaves out of the graphics driver. A window has to be open.</summary>
internal static unsafe class GraphicsDriver
{
    private const uint NameOfRenderer = 0x1F01;

    private static readonly nint FlushCall = Find("glFlush");

    public static string Name => Find("glGetString") is not 0 and var ask
        ? Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)ask)(NameOfRenderer)) ?? "" : "";

    /// <summary>Lets the card begin with what it was told so far, while the rest is still being prepared.</summary>
    public static void Flush()
    {
        if (FlushCall != 0)
        {
            ((delegate* unmanaged<void>)FlushCall)();
        }
    }

    private static nint Find(string call)
    {
        string library = OperatingSystem.IsWindows() ? "opengl32"
            : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1";
        return NativeLibrary.TryLoad(library, out nint driver) && NativeLibrary.TryGetExport(driver, call, out nint place) ? place : 0;
    }
}
