namespace Vantor;

/// <summary>A veil into which the mask of its parent cuts a hole, while its neighbours stay within that mask.</summary>
/// <remarks>Touches go through the hole. Without a mask the veil is whole.</remarks>
public sealed class InverseMaskedImage : Widget
{
    public Rgba Color { get; set; } = Rgba.Hex(0x04142F, .42f);

    protected internal override void Paint(Painter painter) => painter.Gradient(Bounds, Color, Color);
}
