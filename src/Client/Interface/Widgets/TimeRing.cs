using Vantor;

namespace ZOLT;

/// <summary>A ring of water round a button, which shows how much of a time is left.</summary>
public sealed class TimeRing : Widget
{
    /// <summary>From 0 to 1.</summary>
    public float Level { get; set; } = 1;

    protected override void Paint(Painter painter)
    {
        float radius = Bounds.Height / 2;
        painter.Disc(Bounds.Centre, radius, Skin.DeepWell);
        painter.Ring(Bounds.Centre, radius * .95f, radius * .2f, Level, new WaterLook { Deep = Rgba.Hex(0x1A9CC4) });
    }
}
