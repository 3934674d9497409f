using Vantor;

namespace ZOLT;

/// <summary>Bubbles on their way up, each at its own pace.</summary>
public sealed class RisingBubbles : Widget
{
    private static readonly float[] Sizes = [24, 39, 66];

    public int Count { get; set; } = 16;

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        for (int i = 0; i < Count; i++)
        {
            // Golden steps scatter any number of them evenly.
            float place = i * 0.618f % 1;
            float way = (float)((painter.Now * (0.05 + (0.03 * place))) + (i * 0.377)) % 1;
            float sway = MathF.Sin((float)(painter.Now * 1.3) + (i * 2)) * 15;
            float fade = MathF.Min(1, MathF.Min(way, 1 - way) * 6);
            painter.Icon("bubble", new(area.Left + (area.Width * place) + sway, area.Bottom - (area.Height * way)), Sizes[i % Sizes.Length],
                new IconTweak(0.75f * fade));
        }
    }
}
