using Vantor;

namespace ZOLT;

/// <summary>The moment in which a skill is fired: whose it is, what it is called and what it does.</summary>
public sealed class BattleSkillHintUI : BattleHintUI
{
    public IconView? sharkImage { get; set; }

    public IconView? skillImage { get; set; }

    public IconView? sharkType { get; set; }

    public Label? sharkName { get; set; }

    public Label? skillTip { get; set; }

    public override void Init(BattleHintActionCommand command)
    {
        AudioManager.Play("ZOLTUIBattleSkillUISlideOs");
        base.Init(command);
        IBattleSharkDataInfo shark = command.InputSharkList[0];
        sharkImage?.Icon = BattleClassLook.Face(shark.StaticData);
        sharkType?.Icon = BattleClassLook.Icon(shark.SharkClass);
        sharkName?.SetRawText(BattleClassLook.Species(shark.StaticData));

        // A boss has several skills; the hint's first text says which one is fired.
        string? fired = command.InputStringList.ElementAtOrDefault(0);
        if ((shark.SkillsInfo.FirstOrDefault(one => one.SO.LocalizationKey == fired) ?? shark.PositiveSkill)?.SO is { } skill)
        {
            skillImage?.Icon = "skill-" + skill.Icon;
            skillTip?.SetRawText(skill.TipLoc());
        }
    }
}
