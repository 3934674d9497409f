namespace ZOLT;

/// <summary>Tells pages which kinds of skills a shark has.</summary>
public static class SkillDescriptionService
{
    public readonly record struct SkillDescription(
        bool IsLeaderSkill, bool IsSpecialSkill, bool IsPositiveSkill, bool ShowSkillTriggerHint);

    /// <summary>The skills as a battle would have them.</summary>
    public static IReadOnlyList<BattleSharkSkill> GetBattleSkills(int teamPos, FishData fishData, IBattleAssets assets) =>
        new BattleSharkData(
            Battle.BattleGroup.PLAYER, teamPos, new FishDataBattleWrapper(fishData), assets.GetGlobalConfig(), assets).Skills;

    /// <summary>One description for each skill; none for a shark that cannot use skills yet.</summary>
    public static List<SkillDescription> GetDescriptions(FishData fishData, IBattleAssets assets) =>
    [
        .. GetBattleSkills(0, fishData, assets).Select(skill => new SkillDescription(
            skill.SO.IsLeaderSkill(checkCondition: true),
            skill.SO.IsSpecialSkill(checkCondition: true),
            skill.SO.IsPositiveSkill(),
            skill.SO.ShowSkillTriggerHint)),
    ];
}
