namespace ZOLT;

/// <summary>How a battle has ended, for whoever pays it.</summary>
/// <param name="Bubbles">Collected bubbles that carry a reward, by bubble id.</param>
/// <param name="Duration">Seconds.</param>
/// <param name="PlayerLife">Life left by place in the team.</param>
/// <param name="Record">The battle's record as text.</param>
public sealed record BattleOutcome(
    string Session,
    int WinRounds,
    int LoseRounds,
    IReadOnlyDictionary<string, int> Bubbles,
    float Duration,
    List<int> PlayerLife,
    List<int> OpponentLife,
    string Record)
{
    /// <summary>A side wins by leaving the other no shark; who loses the last of its own has lost.</summary>
    public bool HasSurvivors => PlayerLife.Exists(static life => life > 0);

    public static BattleOutcome Of(IBattleService battle, IReadOnlyDictionary<string, int> bubbles)
    {
        IReadOnlyDictionary<Battle.BattleGroup, int> wins = battle.Data.WinnerCount;
        return new BattleOutcome(
            battle.Log.Session,
            wins[Battle.BattleGroup.PLAYER],
            wins[Battle.BattleGroup.OPPONENT],
            bubbles,
            (float)battle.Frame / battle.Log.FPS,
            [.. battle.Data.Members.Players.Select(static shark => shark.Life)],
            [.. battle.Data.Members.Opponents.Select(static shark => shark.Life)],
            battle.Log.ToJson());
    }
}
