using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A shark's level, figures and skills on its page. It remembers what it showed, so that it can tell what has risen.</summary>
public sealed class BattleGroupView : Script
{
    private IUnitDisplayable unit = null!;
    private int targetLevel;
    private int lastLevel;
    private List<int> lastSkillLevel = [];
    private List<int> skillLevelBefore = [];

    /// <summary>Away for a species, which has no level.</summary>
    public SharkInfoLevelView levelGroup { get; set; } = null!;

    public SharkInfoBattleView battleView { get; set; } = null!;

    public Animator anim { get; set; } = null!;

    /// <param name="shown">The shark or species.</param>
    /// <param name="target">The level that is asked of it; 0 for none.</param>
    public void Refresh(IUnitDisplayable shown, int target)
    {
        (unit, targetLevel) = (shown, target);
        battleView.RefreshAttributes(unit, rolls: false);
        RefreshSkills();
        RefreshLevel();
    }

    /// <summary>The figures run to their new values.</summary>
    public void RefreshAttributes() => battleView.RefreshAttributes(unit, rolls: true);

    public void RefreshSkills()
    {
        battleView.RefreshSkills(unit);
        (skillLevelBefore, lastSkillLevel) = (lastSkillLevel, [.. unit.Fightable.GetSkillLevel()]);
    }

    public void RefreshLevel()
    {
        levelGroup.SceneObject.Active = unit is not BreedDisplayWrapper;
        levelGroup.Refresh(unit, targetLevel);
        anim.Set("SharkMax", unit.Level >= unit.MaxLevel);
        lastLevel = unit.Level;
    }

    public void PlayLevelUpAnimation() => anim.SetTrigger("SharkLevelUp");

    /// <summary>To be asked before <see cref="RefreshSkills"/>.</summary>
    public bool ShouldShowSkillLevelUpAnimation(IUnitDisplayable target) =>
        target.Fightable.GetSkillLevel().Index().Any(skill => skill.Index >= lastSkillLevel.Count || lastSkillLevel[skill.Index] < skill.Item);

    /// <summary>Lets the skills jump that the last <see cref="RefreshSkills"/> has raised.</summary>
    public void PlaySkillLevelUpAnimation() => battleView.ShowSkillLevelUpAnimation(skillLevelBefore);

    /// <summary>To be asked before <see cref="RefreshLevel"/>.</summary>
    public bool ShouldShowReachTargetLevelAnimation() => targetLevel > 0 && unit.Level >= targetLevel && lastLevel < targetLevel;

    public void PlayReachTargetLevelAnimation() => anim.SetTrigger("Low2High");
}
