/*
 * Pairs a framebuffer with a colour texture, so that later passes can read what was drawn. Use
 * sends the drawing there until another target is chosen, and the size is fixed for good.
 */
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>A picture on the graphics card that can be drawn into.</summary>
internal sealed class GpuTarget : GpuResource
{
    private readonly uint framebuffer;

    public GpuTarget(int width, int height, bool withDepth)
    {
        (Width, Height) = (width, height);
        framebuffer = Rlgl.LoadFramebuffer();
        Texture = LoadEmpty(width, height);
        Rlgl.FramebufferAttach(framebuffer, Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (withDepth)
        {
            // Kept as a renderbuffer: it serves the depth test, but shaders cannot read it.
            uint depth = Rlgl.LoadTextureDepth(width, height, true);
            Rlgl.FramebufferAttach(framebuffer, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        }

        if (!Rlgl.FramebufferComplete(framebuffer))
        {
            throw new InvalidOperationException($"The graphics card cannot draw into a picture of {width} x {height} pixels.");
        }

        // Clamping keeps samples beyond an edge from fetching the opposite side, and linear
        // filters smooth pictures drawn at another size.
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.DisableFramebuffer();
        (uint releasedFramebuffer, uint releasedTexture) = (framebuffer, Texture);
        // Four bytes a pixel for colour and four for depth: 720 x 1280 with depth counts as
        // 7,372,800.
        Hold(width * height * (withDepth ? 8L : 4L), () =>
        {
            // Frees the attached depth buffer too.
            Rlgl.UnloadFramebuffer(releasedFramebuffer);
            // The texture does not go with the framebuffer and needs its own call.
            Rlgl.UnloadTexture(releasedTexture);
        });
    }

    public int Width { get; }

    public int Height { get; }

    public uint Texture { get; }

    public void Use()
    {
        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    private static unsafe uint LoadEmpty(int width, int height) =>
        Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
}
