using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A change of life. What the player's sharks lose has colours of its own, whatever caused it, and falls away from them.</summary>
public sealed class BattleNumberHintUI : BattleHintUI
{
    public Rgba LossColor { get; set; }

    public Rgba LossOutlineColor { get; set; }

    /// <summary>Of a bite that does nothing, as that of a dazed shark: it must not look like a hit of the player's.</summary>
    public Rgba HarmlessColor { get; set; }

    public Rgba HarmlessOutlineColor { get; set; }

    public override void Init(BattleHintActionCommand command)
    {
        Label words = SceneObject.GetScript<BattleStageHintAnimation>()!.hint!;
        if (command.InputStringList is ["0", ..])
        {
            words.Color = HarmlessColor;
            words.BottomColor = HarmlessColor;
            words.OutlineColor = HarmlessOutlineColor;
        }
        else if (command is { InputSharkList: [_, { Group: Battle.BattleGroup.PLAYER }, ..], InputStringList: [['-', ..], ..] })
        {
            words.Color = LossColor.Lighter(0.15f);
            words.BottomColor = LossColor;
            words.OutlineColor = LossOutlineColor;
            SceneObject.GetScript<BattleHintMotion>()!.To *= new Vector2(1, -1);
        }
    }
}
