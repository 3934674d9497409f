using Vantor;

namespace ZOLT;

/// <summary>A level in a disc, with the way to the next one as a ring of water round it.</summary>
public sealed class LevelRing : Widget
{
    public string Text { get; set; } = "";

    /// <summary>0 to 1.</summary>
    public float Level { get; set; }

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        float radius = area.Height / 2;
        painter.Disc(area.Centre, radius, Skin.Capsule);
        painter.Ring(area.Centre, radius * .92f, radius * .2f, Level, new WaterLook { Deep = Rgba.Hex(0x1A9CC4) });
        painter.Disc(area.Centre, radius * .68f, Skin.Lagoon with { LipHeight = 0, OutlineWidth = 3 });
        painter.Text(Text, area.Centre, TextLook.Scene(radius * (Text.Length > 2 ? .54f : .72f)), .5f);
    }
}
