/*
 * Paints its icon as high as its bounds, 8% smaller when Motion stands at 1; negative motion
 * counts as 0.
 */
using Vantor;

namespace ZOLT;

/// <summary>A chest that can be tapped.</summary>
public sealed class ChestButton : PressWidget
{
    public string Icon { get; set; } = "chest";

    protected override void Paint(Painter painter) =>
        painter.Icon(Icon, Bounds.Centre, Bounds.Height, new IconTweak(1, Zoom: 1 - (0.08f * MathF.Max(0, Motion.At(painter.Now)))));
}
