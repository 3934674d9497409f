namespace ZOLT;

/// <summary>What a team's first shark does for all of them. It is in the team's power, so pages say it beside that.</summary>
public static class LeaderSkills
{
    /// <returns>Null when the first shark does not lead.</returns>
    public static BattleSharkSkillData? Of(IReadOnlyList<FishData?> team, BattleServiceConfigSourceCollection sources) =>
        team.FirstOrDefault(static shark => shark is not null) is { } first
            ? SkillDescriptionService.GetBattleSkills(0, first, sources.Assets)
                .Select(static skill => skill.SO).FirstOrDefault(static skill => skill.IsLeaderSkill(checkCondition: true))
            : null;

    /// <summary>Empty when the first shark does not lead.</summary>
    public static string Describe(IReadOnlyList<FishData?> team, BattleServiceConfigSourceCollection sources) => Of(team, sources)?.TipLoc() ?? "";
}
