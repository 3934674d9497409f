using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The water of a section behind the list of trials, with its island in the distance.</summary>
public sealed class TrialSectionBackground : Widget
{
    private const float BubblesApart = 230;

    /// <summary>The next section's water begins in this colour.</summary>
    public Rgba Top { get; set; }

    public Rgba Bottom { get; set; }

    public string Island { get; set; } = "";

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        painter.Gradient(area, Top, Bottom);
        float size = MathF.Min(area.Width * .9f, area.Height * .9f);
        painter.Glow(area.Centre, size * .55f, Rgba.Hex(0xFFFFFF, .2f));
        painter.Icon(Island, area.Centre, size, new IconTweak(.45f));
        for (int i = 1; i < (area.Height / BubblesApart) - 1; i++)
        {
            float sway = 14 * MathF.Sin(((float)(painter.Now % 1000) * .8f) + i);
            painter.Disc(new Vector2((area.Width * (i * .382f % 1)) + sway, i * BubblesApart), 12 + (i * 7 % 20), Skin.Flat(Rgba.Hex(0xFFFFFF, .14f)));
        }
    }
}
