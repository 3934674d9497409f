using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>Rooms for the largest usual pictures, such as the skin of an animal that fills a page.</summary>
/// <remarks>Without a graphics card, a new room costs more than the picture: the system hands out such memory page by page.</remarks>
internal static class SpareTextures
{
    private const int Side = 1024;

    /// <summary>A couple may come into view at once.</summary>
    private const int Most = 2;

    private static readonly Stack<uint> Spares = [];

    /// <summary>Makes the rooms. It takes a moment.</summary>
    public static unsafe void Prepare()
    {
        while (GraphicsDriver.TakesCopies && Spares.Count < Most)
        {
            Spares.Push(Rlgl.LoadTexture(null, Side, Side, PixelFormat.UncompressedR8G8B8A8, SmallerCopies.Count(Side, Side)));
        }
    }

    /// <summary>A room with place for all smaller copies. Its pixels are those of an earlier picture.</summary>
    public static bool TryTake(int width, int height, out uint texture)
    {
        texture = 0;
        return Fits(width, height) && Spares.TryPop(out texture);
    }

    /// <summary>Frees a texture that has smaller copies, or keeps it for another picture.</summary>
    public static void Return(uint texture, int width, int height)
    {
        if (Fits(width, height) && Spares.Count < Most)
        {
            Spares.Push(texture);
        }
        else
        {
            Rlgl.UnloadTexture(texture);
        }
    }

    /// <summary>They went with their window.</summary>
    public static void Forget() => Spares.Clear();

    private static bool Fits(int width, int height) => GraphicsDriver.TakesCopies && width == Side && height == Side;
}
