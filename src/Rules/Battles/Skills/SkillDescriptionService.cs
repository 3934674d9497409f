namespace ZOLT;

/// <summary>Tells pages which skills a shark has.</summary>
public static class SkillDescriptionService
{
    /// <summary>The skills as a battle would have them.</summary>
    public static IReadOnlyList<BattleSharkSkill> GetBattleSkills(int teamPos, FishData fishData, IBattleAssets assets) =>
        new BattleSharkData(
            Battle.BattleGroup.PLAYER, teamPos, new FishDataBattleWrapper(fishData), assets.GetGlobalConfig(), assets).Skills;

    /// <summary>The kind of each skill; none when the shark has no skills yet.</summary>
    public static List<SkillDescription> GetDescriptions(FishData fishData, IBattleAssets assets) =>
    [
        .. GetBattleSkills(0, fishData, assets).Select(static skill => new SkillDescription(
            skill.SO.IsLeaderSkill(checkCondition: true), skill.SO.IsSpecialSkill(checkCondition: true), skill.SO.IsPositiveSkill(),
            skill.SO.ShowSkillTriggerHint)),
    ];

    /// <param name="IsLeaderSkill">It works for the team while the shark begins.</param>
    /// <param name="IsSpecialSkill">It fires by itself.</param>
    /// <param name="IsPositiveSkill">The player fires it.</param>
    /// <param name="ShowSkillTriggerHint">The battle announces it.</param>
    public sealed record SkillDescription(bool IsLeaderSkill, bool IsSpecialSkill, bool IsPositiveSkill, bool ShowSkillTriggerHint);
}
