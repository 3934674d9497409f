using Vantor;

namespace ZOLT;

/// <summary>A change of life. What the player's sharks lose has colours of its own, whatever caused it.</summary>
public sealed class BattleNumberHintUI : BattleHintUI
{
    public Rgba LossColor { get; set; }

    public Rgba LossOutlineColor { get; set; }

    public override void Init(BattleHintActionCommand command)
    {
        if (command is { InputSharkList: [_, { Group: Battle.BattleGroup.PLAYER }, ..], InputStringList: [['-', ..], ..] })
        {
            Label words = SceneObject.GetScript<BattleStageHintAnimation>()!.hint!;
            (words.Color, words.BottomColor, words.OutlineColor) = (LossColor.Lighter(0.45f), LossColor, LossOutlineColor);
        }
    }
}
