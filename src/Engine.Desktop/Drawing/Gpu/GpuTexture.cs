using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>A picture on the graphics card.</summary>
internal sealed class GpuTexture : GpuResource
{
    /// <summary>Used for every picture with copies: so much forgotten room would fill the memory while animals are painted.</summary>
    private static Color32[] all = [];

    public GpuTexture(PictureTexture source)
    {
        Version = source.Version;
        (int width, int height) = (source.Width, source.Height);
        Id = source.SmallerCopies ? LoadWithCopies(source.Picture, width, height) : Load(source.Picture.Pixels, width, height, 1);
        source.Sent();
        uint released = Id;
        Hold(width * height * 4L, () => Rlgl.UnloadTexture(released));
        int wrap = source.Wrap == TextureWrap.Repeat ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_T, wrap);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MIN_FILTER, source.SmallerCopies ? Rlgl.TEXTURE_FILTER_LINEAR_MIP_NEAREST : Rlgl.TEXTURE_FILTER_LINEAR);
    }

    public uint Id { get; }

    /// <summary>The version of the picture that the card has.</summary>
    public int Version { get; }

    private static uint LoadWithCopies(Picture picture, int width, int height)
    {
        // The card could make the copies. Without one, its stand-in takes ten times as long, and the game waits.
        SmallerCopies.Write(picture, ref all);
        return Load(all, width, height, SmallerCopies.Count(width, height));
    }

    private static unsafe uint Load(Color32[] pictures, int width, int height, int copies)
    {
        fixed (Color32* pixels = pictures)
        {
            return Rlgl.LoadTexture(pixels, width, height, PixelFormat.UncompressedR8G8B8A8, copies);
        }
    }
}
