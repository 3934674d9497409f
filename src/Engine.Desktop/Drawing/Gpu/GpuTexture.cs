using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>A picture on the graphics card.</summary>
internal sealed class GpuTexture : GpuResource
{
    public GpuTexture(PictureTexture source)
    {
        Version = source.Version;
        Id = Load(source.Picture, source.SmallerCopies);
        source.Sent();
        uint released = Id;
        Hold(source.Width * source.Height * 4L, () => Rlgl.UnloadTexture(released));
        int wrap = source.Wrap == TextureWrap.Repeat ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_T, wrap);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MIN_FILTER, source.SmallerCopies ? Rlgl.TEXTURE_FILTER_LINEAR_MIP_NEAREST : Rlgl.TEXTURE_FILTER_LINEAR);
    }

    public uint Id { get; }

    /// <summary>The version of the picture that the card has.</summary>
    public int Version { get; }

    private static unsafe uint Load(Picture picture, bool smallerCopies)
    {
        fixed (Color32* pixels = picture.Pixels)
        {
            uint id = Rlgl.LoadTexture(pixels, picture.Width, picture.Height, PixelFormat.UncompressedR8G8B8A8, 1);
            if (smallerCopies)
            {
                int copies = 0;
                Rlgl.GenTextureMipmaps(id, picture.Width, picture.Height, PixelFormat.UncompressedR8G8B8A8, &copies);
            }

            return id;
        }
    }
}
