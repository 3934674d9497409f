using ZOLT.Client;

namespace ZOLT;

/// <summary>Gives a battle up: it counts as lost by all three rounds.</summary>
internal static class BattleRetreat
{
    private const int LostRounds = 3;

    /// <remarks>The player's records come first, so that the result shows what the retreat really cost.</remarks>
    public static void Run(BattleManager battles)
    {
        BattleService battle = battles.Service!;
        float time = BattlePauseTracking.TimeOf(battles);
        bool isTrial = battles.TrialManager.InBattle;
        string? eventId = isTrial ? null : DataManager.BattleStatus!.LastBattleGame?.EventInstanceId;
        int score = DataManager.Arena!.CurrentScore;
        Dictionary<ArenaReward.eType, ArenaReward> rewards = [];
        if (isTrial)
        {
            rewards = battles.TrialManager.FinishCurrentLevelBattle(isWin: false, battle.Log.ToJson(), battle.Log.Session, time);
        }
        else
        {
            battles.ArenaManager.FinishLastBattleSession(time);
        }

        battles.EndBattle();
        battles.SendMVCCommand(new BattleEndCommand(
            DataManager.Arena!.CurrentScore - score,
            tierUp: false,
            playerWinRound: 0,
            LostRounds,
            rewards,
            eventId,
            isTrial ? BattleEndCommand.eResultType.TRIAL : BattleEndCommand.eResultType.ARENA,
            hasSurvivors: false,
            isRetreat: true));
    }
}
