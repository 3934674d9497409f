using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The part of the player's way up that runs beside one tier of the list: water rises through all rows as one column.</summary>
/// <remarks>A tier's badge stands in the middle of its row; the score between two badges lies in two rows.</remarks>
public sealed class ArenaScoreBar : Widget
{
    private float level;

    /// <param name="next">Where the tier above begins; null at the top.</param>
    /// <param name="last">Where the tier below began; null at the bottom.</param>
    public void Show(ArenaConfigItem tier, int? next, int? last, int score)
    {
        float above = next is { } end ? Share(tier.score, end, score) : 0;
        float below = last is { } start ? Share(start, tier.score, score) : 1;
        level = Math.Clamp(below - 0.5f, 0, 0.5f) + Math.Clamp(above, 0, 0.5f);
    }

    protected override void Paint(Painter painter)
    {
        painter.Panel(Bounds, Skin.Flat(Rgba.Hex(0xD9BC8E), 0));
        float height = Bounds.Height * level;
        Area water = new(Bounds.Left, Bounds.Bottom - height, Bounds.Width, height);
        if (height > 0)
        {
            painter.Gradient(water, Rgba.Hex(0x5BE0E2), Rgba.Hex(0x1488B8));
        }

        if (level is > 0 and < 1)
        {
            painter.Panel(new Area(Bounds.Left, water.Top - 4, Bounds.Width, 8), Skin.Flat(Rgba.White, 4));
        }
    }

    private static float Share(int from, int to, int score) => Math.Clamp((score - from) / (float)Math.Max(1, to - from), 0, 1);
}
