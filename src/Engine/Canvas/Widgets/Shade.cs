namespace Vantor;

/// <summary>A plain gradient from top to bottom, such as the shade that keeps a menu readable over the scene.</summary>
public sealed class Shade : Widget
{
    public Rgba Top { get; set; } = Rgba.Hex(0x04142F, .42f);

    public Rgba Bottom { get; set; } = Rgba.Hex(0x04142F, 0);

    protected internal override void Paint(Painter painter) => painter.Gradient(Bounds, Top, Bottom);
}
