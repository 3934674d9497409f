using Vantor;

namespace ZOLT;

/// <summary>The hollow of a free place. It glows while a shark can be put there.</summary>
public sealed class BattleChooseSlotEmptyView : PressWidget
{
    private const float Wobble = 1.6f;

    private bool isHighlighted;
    private bool isShaking;

    public void ChangeState(bool highlight, bool shake) => (isHighlighted, isShaking) = (highlight, shake);

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        float turn = isShaking ? Wobble * MathF.Sin((float)(painter.Now % 1000) * 10) : 0;
        using (painter.With(painter.Pose.Turn(area.Centre, turn)))
        {
            ChosenFrame.Paint(painter, area, Skin.Imprint.Radius, isHighlighted ? 1 : 0);
            painter.Panel(area, Skin.Imprint);
            float size = 120 * (1 - (.08f * MathF.Max(0, Motion.At(painter.Now))));
            painter.Icon("fin", area.Centre, size * 1.2f, new IconTweak(.22f, 1));
            painter.Disc(area.Centre, 42, isHighlighted ? Skin.Kelp with { LipHeight = 6 } : Skin.Pearl with { LipHeight = 6 });
            painter.Icon("sign-plus", area.Centre with { Y = area.Centre.Y - 3 }, 54, new IconTweak(Tint: isHighlighted ? null : HouseColors.SignOnPearl));
        }
    }
}
