using System.Globalization;

namespace ZOLT;

/// <summary>Names and explains the skills of sharks, with the numbers of each level.</summary>
public static class SkillDescHelper
{
    public static string GetSkillName(string skillId) => DataOf(skillId).NameLoc();

    /// <summary>What it does, in a sentence or two.</summary>
    public static string GetSkillDescription(string skillId) => DataOf(skillId).DescLoc();

    /// <summary>Seconds from empty to full.</summary>
    public static float GetSkillCooldownTime(string skillId) => DataOf(skillId).CoolDown;

    /// <summary>False for skills that work by themselves.</summary>
    public static bool ShouldShowCooldownTime(string skillId) => DataOf(skillId).ShowCDInUI;

    /// <summary>True when its damage follows from the bite. Classes take such hits differently.</summary>
    public static bool IsHit(string skillId) => DataOf(skillId).ActionDataList
        .Exists(static action => action is BattleLifeActionData { FactorStatus: BattleWrapper.eStatus.Attack });

    /// <summary>How the skill comes into play: 0 fired by the player, 1 from the team's first place, 2 by itself.</summary>
    public static int GetSkillType(string skillId) => DataOf(skillId) switch
    {
        var skill when skill.IsLeaderSkill(checkCondition: true) => 1,
        var skill when skill.IsSpecialSkill(checkCondition: true) => 2,
        _ => 0,
    };

    public static string GetSkillIcon(string skillId) => "skill-" + DataOf(skillId).Icon;

    /// <summary>What the skill does some levels higher. Each number that changes stands as it is now, with what it gains.</summary>
    /// <returns>Null when the species' skill has no such level.</returns>
    public static string? GetComparedSkillDescription(Breed breed, string skillId, int addLevel)
    {
        if (breed.SkillConfig.slots.SelectMany(slot => slot.skills.SkipWhile(skill => skill.skill_id != skillId).Skip(addLevel))
            .FirstOrDefault() is not { } higher)
        {
            return null;
        }

        (BattleSharkSkillData now, BattleSharkSkillData next) = (DataOf(skillId), DataOf(higher.skill_id));
        return BattleSkillTexts.PatchLocWithParams(
            next.DescLocKey, [.. next.LocParamSetting.Select(number => Compare(now.LocParamSetting.FirstOrDefault(old => old.Key == number.Key), number))]);
    }

    private static BattleSkillDataLocParamConfig Compare(BattleSkillDataLocParamConfig? now, BattleSkillDataLocParamConfig next) =>
        !next.IsSupportLoc && NumberOf(now) is { } before && NumberOf(next) is { } after && after != before
            ? new()
            {
                Key = next.Key,
                Value = $"(<color=text>{before}</color> <color=gain>{after - before:+0.##;-0.##}</color>)"
            }
            : next;

    private static decimal? NumberOf(BattleSkillDataLocParamConfig? number) =>
        decimal.TryParse(number?.Value, NumberStyles.Number, CultureInfo.InvariantCulture, out decimal value) ? value : null;

    private static BattleSharkSkillData DataOf(string skillId) =>
        AppFacade.Instance.RequireManager<BattleManager>(ManagerName.Battle).Sources.Assets.GetSkillData(skillId);
}
