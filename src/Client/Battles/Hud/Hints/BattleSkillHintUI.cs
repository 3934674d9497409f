using Vantor;

namespace ZOLT;

/// <summary>The moment in which a skill is fired: whose it is, what it is called and what it does.</summary>
public sealed class BattleSkillHintUI : BattleHintUI
{
    public IconView? sharkImage { get; set; }

    public IconView? skillImage { get; set; }

    public Label skillName { get; set; } = null!;

    public Label skillTip { get; set; } = null!;

    public override void Init(BattleHintActionCommand command)
    {
        AudioManager?.Play("ZOLTUIBattleSkillUISlideOs");
        IBattleSharkDataInfo shark = command.InputSharkList[0];
        sharkImage?.Icon = BattleClassLook.Face(shark.StaticData);
        if (shark.PositiveSkill?.SO is { } skill)
        {
            skillImage?.Icon = "skill-" + skill.Icon;
            skillName.SetRawText(skill.NameLoc());
            skillTip.SetRawText(skill.TipLoc());
        }
    }
}
