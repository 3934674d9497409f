using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Little stars that twinkle over a great moment. Their places are shares of the rectangle.</summary>
public sealed class SparkField : Widget
{
    private const double Period = 2.6;

    /// <summary>Seconds in which a star goes out, and from the end of one to that of the next.</summary>
    private const double FadeTime = 0.5;
    private const double FadeStep = 0.07;

    private static readonly (Vector2 Place, float Size)[] Sparks =
    [
        (new(.11f, .51f), 54), (new(.89f, .525f), 66), (new(.175f, .69f), 40), (new(.825f, .675f), 48), (new(.37f, .45f), 36),
        (new(.65f, .46f), 44), (new(.083f, .24f), 40), (new(.907f, .224f), 50), (new(.305f, .224f), 30),
    ];

    private double endedAt = double.PositiveInfinity;

    /// <summary>Once this ends, the stars go out one after the other.</summary>
    [NotAuthored]
    public bool Emits
    {
        get => double.IsPositiveInfinity(endedAt);
        set
        {
            if (value != Emits)
            {
                endedAt = value ? double.PositiveInfinity : Now;
            }
        }
    }

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        for (int i = 0; i < Sparks.Length; i++)
        {
            (Vector2 place, float size) = Sparks[i];
            float light = .5f + (.5f * (float)Math.Sin((painter.Now / Period * Math.Tau) + (i * 2.4)));
            float life = 1 - (float)Math.Clamp((painter.Now - endedAt - (i * FadeStep)) / FadeTime, 0, 1);
            painter.Icon(
                "spark", new(area.Width * place.X, area.Height * place.Y), size,
                new IconTweak((.25f + (.7f * light)) * life, Tint: Rgba.Hex(0xFFF3C0), Zoom: .7f + (.3f * light)));
        }
    }
}
