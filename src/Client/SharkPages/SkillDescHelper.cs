namespace ZOLT;

/// <summary>Names and explains the skills of sharks, with the numbers of each level.</summary>
public static class SkillDescHelper
{
    public static string GetSkillName(string skillId) => DataOf(skillId).NameLoc();

    /// <summary>What it does, in a sentence or two.</summary>
    public static string GetSkillDescription(string skillId) => DataOf(skillId).DescLoc();

    /// <summary>Seconds from empty to full; 0 for skills that work by themselves.</summary>
    public static float GetSkillCooldownTime(string skillId) => DataOf(skillId) is { ShowCDInUI: true } skill ? skill.CoolDown : 0;

    private static BattleSharkSkillData DataOf(string skillId) =>
        AppFacade.Instance.AddManager<BattleManager>(ManagerName.Battle).Sources.Assets.GetSkillData(skillId);
}
