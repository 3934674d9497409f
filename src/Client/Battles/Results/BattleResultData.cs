namespace ZOLT;

/// <summary>How a duel ended, for the parts of its result page.</summary>
/// <param name="playerScore">Rounds that the player has won.</param>
public sealed record BattleResultData(BattleEndCommand.eResultType battleType, BattleResultData.Result result, int playerScore, int opponentScore)
{
    public enum Result
    {
        Win = 0,
        Lost = 1,
        Draw = 2,
    }

    public static BattleResultData Of(BattleEndCommand end) => new(
        end.ResultType,
        end.Result switch
        {
            "win" => Result.Win,
            "lose" => Result.Lost,
            _ => Result.Draw,
        },
        end.PlayerWinRound,
        end.OpponentWinRound);
}
