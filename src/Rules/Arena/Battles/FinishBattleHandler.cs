/*
 * Ends a battle in two steps: Check throws when the action fits neither the open battle nor the
 * giving up of a found opponent, and PreHandle pays, updates quests, closes the battle and saves.
 * HurtBoss settles a boss fight and DuelEnd the other modes; both give back rewards keyed by their
 * kind. PreHandle does not compare the session again, so it depends on Check having passed.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.Battle;

[ActorActionHandleClass(typeof(FinishBattle))]
public static class FinishBattleHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, FinishBattle action)
    {
        BattleStatusProxy status = context.PlayerData.GetBattleStatus();
        if (status.LastBattleGame is not { } game)
        {
            // An opponent who was found and never met can only be given up.
            if (status.MatchMakingState == BattleMatchMakingStatus.eState.IDLE
                || action is not { isRetreat: true, winRoundCount: <= 0, collectedBubbles.Count: 0 })
            {
                throw new ValidationException("finish unknown battle!");
            }
        }
        else if (game.BattleSession != action.battleSession)
        {
            // An action that names another session than the open one is refused before anything is
            // paid.
            throw new ValidationException($"finish battle invalid battleSession: {action.battleSession}");
        }

        // Called only for its exception: an unknown bubble id is refused here, before PreHandle
        // has changed anything. The list is dropped, and DuelEnd works it out again.
        FinishBattleHelper.GetBubblesThatCount(action, context.PlayerData, context.ActionTime);
    }

    /// <returns>What the battle has brought: a map from <see cref="ArenaReward.eType"/> to the reward.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, FinishBattle action)
    {
        BattleLog log = BattleLog.OfAction(action.battleLog);
        PlayerData player = context.PlayerData;
        BattleStatusProxy status = player.GetBattleStatus();
        // Kept in a local because the event and the tracking below still need the game after the
        // status has been closed.
        BattleGame? game = status.LastBattleGame;
        BattleGame.BattleMode mode = game?.Mode ?? BattleGame.BattleMode.NORMAL;
        MapEventInstance? mapEvent = BattleSides.FindMapEvent(player, game);
        Dictionary<ArenaReward.eType, ArenaReward> rewards;
        if (mode == BattleGame.BattleMode.BOSS_FIGHT)
        {
            // The cast gives null when the event is of another type, and HurtBoss then returns no
            // rewards.
            rewards = HurtBoss(action, mapEvent as MapEventInstanceBossFightEvent);
        }
        else
        {
            rewards = new DuelEnd(context, action, game, mapEvent).Pay();
            // Quests for won battles move only for duels; the skill quests further down move after
            // boss fights as well.
            if (FinishBattleHelper.Win(action))
            {
                player.GetDailyQuest().UpdateQuestProgress(DailyQuestConfig.Type.WIN_BATTLE, 1);
                player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.WIN_BATTLE, 1);
            }
        }

        FinishBattleHelper.UpdateBattleQuestsProgress(log, player);
        context.SharedHandlerContext["battle_mode"] = mode;
        if (mapEvent is MapEventInstanceBossFightEvent bosses)
        {
            context.SharedHandlerContext["tournament_id"] = bosses.TournamentId ?? "";
            context.SharedHandlerContext["tournament_event_id"] = bosses.StoryId;
            // Read after HurtBoss, so the score includes this fight.
            context.SharedHandlerContext["tournament_score"] = bosses.GetEventScore();
        }

        status.CloseBattleGame();
        // With the state back at IDLE, Check refuses a further finish that finds no open game.
        status.MatchMakingState = BattleMatchMakingStatus.eState.IDLE;
        // Raised before Save, so that changes which listeners make to the player by then are saved
        // too.
        player.OnPlayerDataUpdatedWithObject(PlayerDataUpdateEventConst.BATTLE_END, game);
        player.Save();
        Track(context, action, game);
        return rewards;
    }

    /// <summary>The amount of one kind of reward; 0 when there is none.</summary>
    public static int GetRewardAmount(IReadOnlyDictionary<ArenaReward.eType, ArenaReward> rewards, ArenaReward.eType type) =>
        checked((int)(rewards.GetValueOrDefault(type)?.Val ?? 0));

    /// <remarks>A fight with a boss brings points for the life taken, and nothing else.</remarks>
    private static Dictionary<ArenaReward.eType, ArenaReward> HurtBoss(FinishBattle action, MapEventInstanceBossFightEvent? bosses)
    {
        if (bosses is null)
        {
            return [];
        }

        int before = bosses.GetEventScore();
        // Only the first entry counts, as the boss's life. With a null or empty list the boss is
        // not updated and the points come to 0.
        if (action.battleEndOpponentLife is [var life, ..])
        {
            bosses.UpdateBossHp(life);
        }

        const ArenaReward.eType Points = ArenaReward.eType.BOSS_FIGHT_EVENT_POINT;
        // The points are the growth of the event score: 1200 before and 1500 after give 300.
        return new() { [Points] = new ArenaReward(Points, bosses.GetEventScore() - before) };
    }

    private static void Track(HandlerContext context, FinishBattle action, BattleGame? game)
    {
        ArenaProxy arena = context.PlayerData.GetArena();
        // Gives 1 for a win, 2 for a draw and 0 for a defeat, so 2:1, 1:1 and 0:2 are logged as 1,
        // 2 and 0.
        int result = FinishBattleHelper.Win(action) ? 1 : FinishBattleHelper.Draw(action) ? 2 : 0;
        // Row and tier are those after the battle, as DuelEnd has already moved them. The natural
        // duration runs from the recorded start to the action's time and is 0 without a game,
        // whereas battle_duration is what the action reports.
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("battle_finish")
            .AddString("battle_start_id", action.battleSession)
            .AddNumber("battle_result", result)
            .AddString("result_score", $"{action.winRoundCount}:{action.loseRoundCount}")
            .AddFloat("battle_duration", action.battleDuration)
            .AddFloat("natural_duration", context.ActionTime - (game?.BattleStartTime ?? context.ActionTime))
            .AddNumber("result_in_row", arena.WinOrLoseInRow)
            .AddNumber("tier_level", arena.Tier)
            .Build();
    }
}
