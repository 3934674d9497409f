using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The pearls that lead through a row of the list of trials: from the middle below out to one side, and back to the middle above.</summary>
public sealed class TrialLevelLine : Widget
{
    /// <summary>How far from the middle.</summary>
    public const float Swing = 420;

    private const float Bend = 120;
    private const float Spacing = 54;

    private static readonly Skin Dull = Skin.Flat(Rgba.Hex(0x03183A, .45f));

    /// <summary>0 to 1: how far from below the pearls shine.</summary>
    [NotAuthored]
    public float Level { get; set; }

    [NotAuthored]
    public bool SwingsRight { get; set; }

    /// <summary>The share of the way that is shown; the last row ends in its middle.</summary>
    public float Length { get; set; } = 1;

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        float half = Swing - Bend + (Bend * MathF.PI / 2) + (area.Height / 2) - Bend;
        int count = (int)(2 * half / Spacing);
        for (int i = 0; i < count * Length; i++)
        {
            float share = (i + 0.5f) / count;
            Vector2 way = Along(MathF.Min(share, 1 - share) * 2 * half);
            Vector2 place = new(area.Centre.X + (SwingsRight ? way.X : -way.X), share < 0.5f ? area.Bottom - way.Y : area.Top + way.Y);
            bool shines = share < Level;
            painter.Disc(place, shines ? 15 : 11, shines ? Skin.Sun with { LipHeight = 4, OutlineWidth = 3 } : Dull);
        }
    }

    /// <summary>Sideways and inwards after some way: first along the row's edge, then round a bend, then straight on.</summary>
    private static Vector2 Along(float way)
    {
        float straight = MathF.Min(way, Swing - Bend);
        float angle = MathF.Min((way - straight) / Bend, MathF.PI / 2);
        return new Vector2(straight + (Bend * MathF.Sin(angle)), (Bend * (1 - MathF.Cos(angle))) + (way - straight - (angle * Bend)));
    }
}
