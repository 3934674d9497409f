namespace ZOLT;

/// <summary>A battle of the player's own sharks. It remembers how they were before it.</summary>
public sealed class ArenaMatch(BattleGame battleGame, BattleMatch.Rule rule, ArenaPlayer player, ArenaParticipable opponent)
    : BattleMatch(battleGame, rule, player, opponent)
{
    /// <summary>For the result page, which shows what the battle has changed.</summary>
    public IReadOnlyList<FishData> PlayerTeamSnapshot { get; } =
        [.. (player.sharkData?.battleFishes ?? []).Where(static shark => shark is not null).Select(static shark => shark.Clone())];
}
