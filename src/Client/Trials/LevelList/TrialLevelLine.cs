using Vantor;

namespace ZOLT;

/// <summary>The part of the way through the trials that crosses a row, filled with water from below.</summary>
public sealed class TrialLevelLine : Widget
{
    /// <summary>0 to 1.</summary>
    [NotAuthored]
    public float Level { get; set; }

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        painter.Panel(area, Skin.Flat(Rgba.Hex(0x03183A, .5f)));
        float height = area.Height * Math.Clamp(Level, 0, 1);
        painter.Panel(new Area(area.Left + 6, area.Bottom - height, area.Width - 12, height), Skin.Flat(Rgba.Hex(0x8CF0D0)));
    }
}
