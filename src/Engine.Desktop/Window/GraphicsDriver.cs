using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>What the drawing library leaves out of the graphics driver. A window has to be open.</summary>
internal static unsafe class GraphicsDriver
{
    private const uint NameOfRenderer = 0x1F01;
    private const uint FlatTexture = 0x0DE1;
    private const uint FourColors = 0x1908;
    private const uint Bytes = 0x1401;

    private static readonly nint FlushCall = Find("glFlush");
    private static readonly nint ChangeCall = Find("glTexSubImage2D");

    public static string Name => Find("glGetString") is not 0 and var ask
        ? Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)ask)(NameOfRenderer)) ?? "" : "";

    /// <summary>Where the driver hides its calls, textures have to be loaded as a whole.</summary>
    public static bool TakesCopies => ChangeCall != 0;

    /// <summary>Lets the card begin with what it was told so far, while the rest is still being prepared.</summary>
    public static void Flush()
    {
        if (FlushCall != 0)
        {
            ((delegate* unmanaged<void>)FlushCall)();
        }
    }

    /// <summary>Fills a smaller copy of the texture in use, if the driver <see cref="TakesCopies"/>. The library itself can only fill the first.</summary>
    /// <param name="copy">How often it was halved.</param>
    public static void SendCopy(int copy, int width, int height, ReadOnlySpan<Color32> pixels)
    {
        fixed (Color32* first = pixels)
        {
            ((delegate* unmanaged<uint, int, int, int, int, int, uint, uint, Color32*, void>)ChangeCall)(
                FlatTexture, copy, 0, 0, width, height, FourColors, Bytes, first);
        }
    }

    private static nint Find(string call)
    {
        string library = OperatingSystem.IsWindows() ? "opengl32"
            : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL" : "libGL.so.1";
        return NativeLibrary.TryLoad(library, out nint driver) && NativeLibrary.TryGetExport(driver, call, out nint place) ? place : 0;
    }
}
