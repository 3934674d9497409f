namespace ZOLT;

/// <summary>Says when a battle is over and how many rounds each side has won.</summary>
public interface IBattleDataScoreCounter
{
    bool IsBattleEnd(Members members);

    Dictionary<Battle.BattleGroup, int> WinnerCount(Members members);
}

public static class BattleDataScoreCounter
{
    public static IBattleDataScoreCounter GetScoreCounter(BattleService.eGameplayMode mode) => mode == BattleService.eGameplayMode.DUEL_SOLO
        ? new BattleDataScoreCounter_ROUND_WINNER()
        : new BattleDataScoreCounter_SURVIVOR();
}

/// <summary>The battle lasts until a side has no shark left; each dead shark is a round for the other side.</summary>
public sealed class BattleDataScoreCounter_SURVIVOR : IBattleDataScoreCounter
{
    public bool IsBattleEnd(Members members) =>
        members.Players.All(shark => shark.IsDead) || members.Opponents.All(shark => shark.IsDead);

    public Dictionary<Battle.BattleGroup, int> WinnerCount(Members members) => new()
    {
        [Battle.BattleGroup.PLAYER] = members.Opponents.Count(shark => shark.IsDead),
        [Battle.BattleGroup.OPPONENT] = members.Players.Count(shark => shark.IsDead),
    };
}

/// <summary>Sharks of the same place meet once; who wins half of the pairs wins the battle.</summary>
public sealed class BattleDataScoreCounter_ROUND_WINNER : IBattleDataScoreCounter
{
    public bool IsBattleEnd(Members members) =>
        WinnerCount(members).Values.Max() >= (members.Players.Count + 1) / 2;

    /// <exception cref="InvalidOperationException">The teams differ in size.</exception>
    public Dictionary<Battle.BattleGroup, int> WinnerCount(Members members)
    {
        if (members.Players.Count != members.Opponents.Count)
        {
            throw new InvalidOperationException(
                "ROUND_WINNER score counter works only when the player team members count equal opponent team members count !");
        }

        Dictionary<Battle.BattleGroup, int> wins = new() { [Battle.BattleGroup.PLAYER] = 0, [Battle.BattleGroup.OPPONENT] = 0 };
        foreach ((BattleSharkData player, BattleSharkData opponent) in members.Players.Zip(members.Opponents))
        {
            if (player.IsDead)
            {
                wins[Battle.BattleGroup.OPPONENT]++;
            }
            else if (opponent.IsDead)
            {
                wins[Battle.BattleGroup.PLAYER]++;
            }
        }

        return wins;
    }
}
