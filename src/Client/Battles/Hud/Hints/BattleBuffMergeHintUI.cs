using Vantor;

namespace ZOLT;

/// <summary>Buffs have become one: their pictures, and that of the new one.</summary>
public sealed class BattleBuffMergeHintUI : BattleHintUI
{
    public List<IconView> BuffIconArr { get; } = [];

    public override void Init(BattleHintActionCommand command)
    {
        for (int i = 0; i < BuffIconArr.Count; i++)
        {
            BuffIconArr[i].Icon = command.Hint.SpriteList.ElementAtOrDefault(i) ?? "";
        }
    }
}
