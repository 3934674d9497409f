namespace Vantor;

/// <summary>Shows a texture: a picture too large for the atlas, or what a camera draws into one.</summary>
public sealed class TextureView : Widget
{
    [NotAuthored]
    public Texture? Texture { get; set; }

    public Rgba Tint { get; set; } = Rgba.White;

    protected internal override void Paint(Painter painter)
    {
        if (Texture is not null)
        {
            painter.Texture(Texture, Bounds, Tint);
        }
    }
}
