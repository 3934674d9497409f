namespace Vantor;

/// <summary>Soft light behind something.</summary>
public sealed class Glow : Widget
{
    public Rgba Color { get; set; } = Rgba.White;

    /// <summary>Adds light instead of covering what lies behind.</summary>
    public bool Adds { get; set; }

    protected internal override void Paint(Painter painter)
    {
        Area area = Bounds;
        painter.Glow(area.Centre, area.Width / 2, Color, Adds, area.Height / MathF.Max(1, area.Width));
    }
}
