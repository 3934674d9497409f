/*
 * Decides by the battle's mode what result the views get, and hands it over through the caller's
 * delegate. A battle with a session is settled by a game action, and its gains are read from the
 * arena as differences before and after. A trial's rewards come from the trial manager, while a
 * replay gets a bare result without rewards or a change of score.
 */
using ZOLT.Client;
using ZOLT.GameAction.Battle;

namespace ZOLT;

/// <summary>Has the player's battles paid, each by its own rules.</summary>
internal static class BattleEnd
{
    /// <param name="tell">Takes what the result page shows. Battles of lessons and tests have no result.</param>
    public static void OnBattleEnd(IBattleService battle, BattleManager manager, BattleOutcome outcome, Action<BattleEndCommand> tell)
    {
        // A mode that matches no case tells nothing, for instance a recorded test battle or a
        // CHEAT_PLAY battle while no trial runs.
        switch (battle.VirtualMode)
        {
            case BattleService.eVirtualMode.NULL when outcome.Session.Length > 0:
                SettleArena(manager, outcome, tell);
                break;
            case BattleService.eVirtualMode.CHEAT_PLAY when manager.TrialManager.InBattle:
                tell(Result(
                    outcome,
                    BattleEndCommand.eResultType.TRIAL,
                    manager.TrialManager.FinishCurrentLevelBattle(outcome.HasSurvivors, outcome.Record, outcome.Session, outcome.Duration)));
                break;
            // The condition belongs to AUTO_TEST alone; NULL arrives here only when its session is
            // empty.
            case BattleService.eVirtualMode.NULL:
            case BattleService.eVirtualMode.AUTO_TEST when battle.ServiceMode == BattleServiceMode.REPLAY:
                tell(Result(outcome));
                break;
        }
    }

    private static void SettleArena(BattleManager manager, BattleOutcome outcome, Action<BattleEndCommand> tell)
    {
        // Event, tier and score are noted before the action runs, since the result compares them
        // with the arena afterwards.
        string? instanceId = DataManager.BattleStatus!.LastBattleGame?.EventInstanceId;
        ArenaProxy arena = DataManager.Arena!;
        (int tier, int score) = (arena.Tier, arena.CurrentScore);
        manager.GameActionManager.TryRunAction(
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
        // The change of score is new minus old: from 100 to 130 it is 30, and a loss makes it
        // negative. Rewards that come back null become an empty dictionary.
        tell(new BattleEndCommand(
            arena.CurrentScore - score,
            arena.Tier > tier,
            outcome.WinRounds,
            outcome.LoseRounds,
            rewards ?? [],
            instanceId,
            BattleEndCommand.eResultType.ARENA,
            outcome.HasSurvivors,
            isRetreat: false));
        // The rise is announced after the result. The tracker gets the tier and score from before
        // the battle, the message both tiers.
        if (arena.Tier > tier)
        {
            manager.facade.SendMessageCommand(NotiConst.PLAYER_TIER_UP, new PlayerTierUp(tier, arena.Tier));
            ClientTracker.Send(new ArenaLevelUpTracker { arena_level = tier, battle_score = score });
        }
    }

    private static BattleEndCommand Result(
        BattleOutcome outcome,
        BattleEndCommand.eResultType type = BattleEndCommand.eResultType.ARENA,
        Dictionary<ArenaReward.eType, ArenaReward>? rewards = null) =>
        new(0, false, outcome.WinRounds, outcome.LoseRounds, rewards ?? [], null, type, outcome.HasSurvivors, isRetreat: false);
}
