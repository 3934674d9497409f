using System.Numerics;

namespace Vantor;

/// <summary>A round skill button. While the skill needs time, water covers it and a number tells how long.</summary>
public sealed class CoolDown : PressWidget
{
    private static readonly WaterLook Water = new()
    {
        Direction = new(0, -1), Shallow = Rgba.Hex(0x0E4A8C, .82f), Deep = Rgba.Hex(0x061E44, .9f), Foam = Rgba.Hex(0xBFF6FF, .95f),
        WaveHeight = 5, WaveLength = 120, FoamWidth = 6,
    };

    public Skin Skin { get; set; } = Skin.Lagoon;

    public string Icon { get; set; } = "";

    /// <summary>Share of the time that is still to pass; 0 when the skill is ready.</summary>
    public float Remaining { get; set; }

    /// <summary>The number on the water.</summary>
    public string Seconds { get; set; } = "";

    /// <summary>Ready and worth a touch: framed in gold and glowing.</summary>
    public bool Calls { get; set; }

    protected override void Paint(Painter painter)
    {
        double now = painter.Now;
        Area area = Bounds;
        float radius = area.Width / 2;
        Vector2 centre = area.Centre with { X = area.Centre.X + Motion.ShakeAt(now) };
        bool waits = Remaining > 0;
        if (Calls)
        {
            painter.Glow(centre, radius * 1.9f, Rgba.Hex(0xFFC23C, .95f));
            painter.Disc(centre, radius + 12, Skin.Chosen with { Top = Rgba.Hex(0xFFF3A0) });
        }

        float middle = Face.Paint(
            painter, Area.Disc(centre, radius), Skin with { Radius = radius, LipHeight = 15 }, waits ? 0 : Motion.At(now), Motion.HoverAt(now));
        painter.Icon(Icon, centre with { Y = middle }, radius * 1.36f, new IconTweak(waits ? .45f : 1, waits ? .5f : 0));
        if (waits)
        {
            painter.Water(
                new(centre.X - radius, middle - radius + 7.5f, 2 * radius, (2 * radius) - 15), radius, Remaining,
                Water with { Phase = centre.X + Transform.Position.X });
            painter.Text(Seconds, centre with { Y = middle }, TextLook.Scene(radius * .8f), .5f);
        }
    }

    protected override bool Hits(Vector2 point) => Vector2.Distance(point, Bounds.Centre) <= (Bounds.Width / 2) + TouchMargin;
}
