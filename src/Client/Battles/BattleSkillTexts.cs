/*
 * Builds a skill's name, description and tip by looking up their keys in the localization, the
 * last two with the skill's parameters filled in.
 */
namespace ZOLT;

/// <summary>A skill's words in the player's language, with the numbers of its level.</summary>
public static class BattleSkillTexts
{
    public static string NameLoc(this BattleSharkSkillData skill) => LumentaLocalization.TryGet(skill.LocalizationKey);

    public static string DescLoc(this BattleSharkSkillData skill) => PatchLocWithParams(skill.DescLocKey, skill.LocParamSetting);

    public static string TipLoc(this BattleSharkSkillData skill) => PatchLocWithParams(skill.TipLocKey, skill.LocParamSetting);

    /// <summary>
    /// A parameter marked IsSupportLoc holds a key itself and is looked up first; others go in as
    /// they are. Two parameters with the same key make ToDictionary throw.
    /// </summary>
    public static string PatchLocWithParams(string locKey, IReadOnlyCollection<BattleSkillDataLocParamConfig> numbers) =>
        LumentaLocalization.TryGet(locKey, numbers.ToDictionary(
            number => number.Key,
            number => (object?)(number.IsSupportLoc ? LumentaLocalization.TryGet(number.Value) : number.Value)));
}
