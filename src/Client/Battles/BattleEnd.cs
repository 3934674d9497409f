using ZOLT.Client;
using ZOLT.GameAction.Battle;

namespace ZOLT;

/// <summary>Has the player's battles paid, each by its own rules.</summary>
internal static class BattleEnd
{
    /// <returns>What the result page shows; null when there is none.</returns>
    public static BattleEndCommand? Settle(IBattleService battle, BattleManager manager, BattleOutcome outcome) => battle.VirtualMode switch
    {
        BattleService.eVirtualMode.NULL => SettleArena(manager, outcome),
        BattleService.eVirtualMode.CHEAT_PLAY when manager.TrialManager is { InBattle: true } trials => Result(
            outcome,
            BattleEndCommand.eResultType.TRIAL,
            trials.FinishCurrentLevelBattle(outcome.HasSurvivors, outcome.Record, outcome.Session, outcome.Duration)),
        BattleService.eVirtualMode.CHEAT_PLAY => Result(outcome),
        BattleService.eVirtualMode.AUTO_TEST when battle.ServiceMode == BattleServiceMode.REPLAY => Result(outcome),
        _ => null,
    };

    private static BattleEndCommand SettleArena(BattleManager manager, BattleOutcome outcome)
    {
        string? instanceId = DataManager.BattleStatus!.LastBattleGame?.EventInstanceId;
        if (outcome.Session.Length == 0)
        {
            return Result(outcome);
        }

        ArenaProxy arena = DataManager.Arena!;
        (int tier, int score) = (arena.Tier, arena.CurrentScore);
        manager.GameActionManager!.TryRunAction(
            new FinishBattle
            {
                battleSession = outcome.Session,
                winRoundCount = outcome.WinRounds,
                loseRoundCount = outcome.LoseRounds,
                collectedBubbles = new Dictionary<string, int>(outcome.Bubbles),
                battleDuration = outcome.Duration,
                battleEndPlayerLife = outcome.PlayerLife,
                battleEndOpponentLife = outcome.OpponentLife,
                battleLog = outcome.Record,
            },
            out Dictionary<ArenaReward.eType, ArenaReward>? rewards);
        if (arena.Tier > tier)
        {
            manager.facade.SendMessageCommand(NotiConst.PLAYER_TIER_UP, new PlayerTierUp(tier, arena.Tier));
            ClientTracker.Send(new ArenaLevelUpTracker { arena_level = tier, battle_score = score });
        }

        return new BattleEndCommand(
            arena.CurrentScore - score,
            arena.Tier > tier,
            outcome.WinRounds,
            outcome.LoseRounds,
            rewards ?? [],
            instanceId,
            BattleEndCommand.eResultType.ARENA,
            outcome.HasSurvivors,
            isRetreat: false);
    }

    private static BattleEndCommand Result(
        BattleOutcome outcome,
        BattleEndCommand.eResultType type = BattleEndCommand.eResultType.ARENA,
        Dictionary<ArenaReward.eType, ArenaReward>? rewards = null) =>
        new(0, false, outcome.WinRounds, outcome.LoseRounds, rewards ?? [], null, type, outcome.HasSurvivors, isRetreat: false);
}
