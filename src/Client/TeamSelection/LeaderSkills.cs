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

    /// <summary>What the leader adds to the power on the team's cards, and how; empty when the first shark does not lead.</summary>
    /// <param name="teamPower">As the page shows it.</param>
    public static string Describe(IReadOnlyList<FishData?> team, int teamPower, BattleServiceConfigSourceCollection sources)
    {
        int added = teamPower - team.OfType<FishData>().Sum(FishDataHelper.ComputeMatchmakingPower);
        string words = Of(team, sources)?.TipLoc() ?? "";
        return words.Length > 0 && added > 0 ? $"+{BattlePowerHelper.FormatPower(added)} {words}" : words;
    }
}
