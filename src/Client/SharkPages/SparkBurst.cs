using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A flash with beams, from which sparks fly to the rectangle's edge. It plays whenever it is switched on.</summary>
public sealed class SparkBurst : Widget
{
    /// <summary>The golden angle: no two sparks ever fly the same way.</summary>
    private const float Spread = 2.39996f;

    private double start;

    public Rgba Color { get; set; } = Rgba.Hex(0xFFE08A);

    public int Count { get; set; } = 18;

    public float SparkSize { get; set; } = 54;

    public float Seconds { get; set; } = 1;

    /// <summary>The strength of flash and beams; 0 leaves only the sparks.</summary>
    public float Light { get; set; } = 1;

    public float Delay { get; set; }

    public bool Loops { get; set; }

    protected override void OnEnabled() => start = Now;

    protected override void Paint(Painter painter)
    {
        float passed = (float)(painter.Now - start - Delay) / Seconds;
        if (passed < 0 || (passed >= 1 && !Loops))
        {
            return;
        }

        Area area = Bounds;
        float strength = Light * (Loops ? 0.5f : MathF.Min(1, passed * 10) * (1 - passed) * (1 - passed));
        float radius = area.Width / 2 * (Loops ? 1 : 0.5f + (0.5f * Easing.CubicOut.At(passed)));
        painter.Glow(area.Centre, radius * 0.8f, Color.Fade(strength * 0.8f), adds: true);
        painter.Rays(area.Centre, radius * 1.1f, Color.Fade(strength * 0.7f), 12, passed * 24 % 360);
        for (int i = 0; i < Count; i++)
        {
            float way = Loops ? (passed + (i / (float)Count)) % 1 : passed;
            float reach = Easing.CubicOut.At(way) * (0.45f + (0.55f * (i * 7 % Count) / Count));
            (float sin, float cos) = MathF.SinCos(i * Spread);
            Vector2 place = area.Centre + (new Vector2(cos * area.Width, sin * area.Height) * reach / 2);
            painter.Icon("spark", place, SparkSize, new IconTweak(1 - (way * way), Turn: way * 90, Zoom: 1 - (i % 3 * 0.25f), Tint: Color));
        }
    }
}
