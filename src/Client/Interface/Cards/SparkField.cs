using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Little stars that twinkle over a great moment. Their places are shares of the rectangle.</summary>
public sealed class SparkField : Widget
{
    private const double Period = 2.6;

    private static readonly (Vector2 Place, float Size)[] Sparks =
    [
        (new(.11f, .51f), 54), (new(.89f, .525f), 66), (new(.175f, .69f), 40), (new(.825f, .675f), 48), (new(.37f, .45f), 36),
        (new(.65f, .46f), 44), (new(.083f, .24f), 40), (new(.907f, .224f), 50), (new(.305f, .224f), 30),
    ];

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        for (int i = 0; i < Sparks.Length; i++)
        {
            (Vector2 place, float size) = Sparks[i];
            float light = .5f + (.5f * (float)Math.Sin((painter.Now / Period * Math.Tau) + (i * 2.4)));
            painter.Icon(
                "spark", new(area.Width * place.X, area.Height * place.Y), size,
                new IconTweak(.25f + (.7f * light), Tint: Rgba.Hex(0xFFF3C0), Zoom: .7f + (.3f * light)));
        }
    }
}
