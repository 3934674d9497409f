namespace Vantor;

/// <summary>Beams of light from the middle of the rectangle, turning slowly.</summary>
public sealed class Rays : Widget
{
    public Rgba Color { get; set; } = Rgba.Hex(0xFFD98A, .62f);

    public int Count { get; set; } = 14;

    /// <summary>Degrees a second.</summary>
    public float Speed { get; set; } = 6;

    protected internal override void Paint(Painter painter) =>
        painter.Rays(Bounds.Centre, Bounds.Width / 2, Color, Count, (float)(painter.Now * Speed % 360), .62f);
}
