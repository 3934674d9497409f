/*
 * Fills the two portraits of a switch from the command's shark list, the leaving shark first and
 * the coming one second.
 */
using Vantor;

namespace ZOLT;

/// <summary>One shark of the player's makes room for another.</summary>
public sealed class BattleSwitchSharkHintUI : BattleHintUI
{
    public IconView olds { get; set; } = null!;

    public IconView news { get; set; } = null!;

    public override void Init(BattleHintActionCommand command)
    {
        // A null list, fewer than two sharks or a foe in first place removes the hint before a
        // sound plays.
        if (command.InputSharkList is not [{ Group: Battle.BattleGroup.PLAYER } leaving, { } coming, ..])
        {
            SceneObject.Destroy();
            return;
        }

        AudioManager.Play("ZOLTUIBattleUseSkillOs");
        olds.Icon = BattleClassLook.Face(leaving.StaticData);
        news.Icon = BattleClassLook.Face(coming.StaticData);
    }
}
