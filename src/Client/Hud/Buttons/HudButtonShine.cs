using Vantor;

namespace ZOLT;

/// <summary>Light that swells and fades on a button that has something for the player.</summary>
public sealed class HudButtonShine : Widget
{
    private static readonly Rgba Light = Rgba.Hex(0xFFE08A);

    protected override void Paint(Painter painter)
    {
        float beat = .5f + (.5f * (float)Math.Sin(painter.Now * 3.2));
        Area area = Bounds;
        painter.Glow(area.Centre, area.Width * (.62f + (.1f * beat)), Light with { A = .28f + (.34f * beat) }, adds: true);
    }
}
