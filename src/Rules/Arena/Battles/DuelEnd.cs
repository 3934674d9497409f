/*
 * Settles a duel: Pay works out the rewards, hands them out and then moves either the arena's
 * standing or the state of a map event, depending on the battle's mode. The teams come from the
 * recorded game, while rounds, bubbles and remaining lives come from the action. The order of
 * steps matters, because rewards and score change are read from arena state that later steps
 * overwrite. Each call of Pay pays anew, so an instance is good for one call; FinishBattleHandler
 * makes it and saves the player afterwards.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Log;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.Battle;

/// <summary>The end of a battle of sharks against sharks, in the arena or on the globe.</summary>
internal sealed class DuelEnd(HandlerContext context, FinishBattle action, BattleGame? game, MapEventInstance? mapEvent)
{
    private readonly PlayerData player = context.PlayerData;
    private readonly ArenaProxy arena = context.PlayerData.GetArena();
    private readonly List<FishData> playerTeam = BattleSides.SharksOf(game?.Player);
    private readonly List<FishData> opponentTeam = BattleSides.SharksOf(game?.Opponent);

    /// <summary>
    /// A draw is not a win, so 2:2 takes the same branch as 1:2 wherever only this is asked.
    /// </summary>
    private bool IsWon => FinishBattleHelper.Win(action);

    public Dictionary<ArenaReward.eType, ArenaReward> Pay()
    {
        // Worked out before the chest progress changes, since that progress caps the keys: with
        // chestPoint 10, progress 8 and 3 rounds won, 2 keys are paid and the progress ends at 10.
        // Without a recorded game there are no rewards, yet the NORMAL branch below still runs, so
        // giving up a found opponent at 0:0 counts as a defeat.
        Dictionary<ArenaReward.eType, ArenaReward> rewards = game is null ? [] : FinishBattleHelper.Rewards(action, player, context.ActionTime);
        GiveExperience(rewards);
        arena.ChestClaimProgress += FinishBattleHandler.GetRewardAmount(rewards, ArenaReward.eType.CHEST);
        arena.DeluxeChestClaimProgress += FinishBattleHandler.GetRewardAmount(rewards, ArenaReward.eType.DELUXE_CHEST);
        GiveBubbles();
        switch (game?.Mode ?? BattleGame.BattleMode.NORMAL)
        {
            case BattleGame.BattleMode.NORMAL:
                EndArenaBattle();
                break;
            case BattleGame.BattleMode.BATTLE_EVENT or BattleGame.BattleMode.ENDLESS_BATTLE_EVENT:
                EndEventBattle();
                break;
        }

        return rewards;
    }

    private void GiveExperience(Dictionary<ArenaReward.eType, ArenaReward> rewards)
    {
        ItemActionContext items = context.CreateItemActionContext(nameof(FinishBattle));
        int sharkExp = FinishBattleHandler.GetRewardAmount(rewards, ArenaReward.eType.SHARK_EXP);
        if (sharkExp != 0)
        {
            // Each shark gets the full amount, not a share: 30 for a team of three makes 90 in
            // all.
            foreach (FishData shark in playerTeam)
            {
                ItemCommandService.Produce(items, ItemTypeConfig.SharkExp, sharkExp, shark.Id);
                // Read after Produce, so the new total is logged; a shark that the player does not
                // own is logged with 0.
                Track("battle end", ItemTypeConfig.SharkExp, sharkExp, player.GetFishes().Get(shark.Id)?.Exp ?? 0);
            }
        }

        int playerExp = FinishBattleHandler.GetRewardAmount(rewards, ArenaReward.eType.PLAYER_EXP);
        if (playerExp != 0)
        {
            Give(items, "battle end", new ItemDesc(ItemTypeConfig.Exp, playerExp));
        }
    }

    private void GiveBubbles()
    {
        // Must run before CollectBubble adds to the day's tally, because the limit is measured
        // against it: with a limit of 50 and 45 collected today, 10 reported bubbles count as 5.
        // Tally and rewards both use this list, not the raw amounts of the action.
        List<KeyValuePair<string, int>> bubbles = FinishBattleHelper.GetBubblesThatCount(action, player, context.ActionTime);
        foreach ((string id, int amount) in bubbles)
        {
            player.GetBattleStatus().CollectBubble(id, amount, context.ActionTime);
        }

        ItemActionContext items = context.CreateItemActionContext("BattleBubble");
        FinishBattleHelper.BubbleRewards(bubbles, player).ForEach(reward => Give(items, "click bubble", reward));
    }

    private void EndArenaBattle()
    {
        int oldTier = arena.Tier;
        // The score change depends on the row of wins before this battle, so it has to precede the
        // update of WinOrLoseInRow. At 0 a win brings win_score alone; the next win adds
        // win_extra_score.
        arena.SetScore(arena.CurrentScore + FinishBattleHelper.GetScoreChange(action, player), context.ActionTime);
        if (IsWon)
        {
            arena.WinCount++;
            // Positive values count wins in a row, negative ones defeats and draws. A turn starts
            // over: a win at -3 gives 1, a defeat at 4 gives -1.
            arena.WinOrLoseInRow = Math.Max(arena.WinOrLoseInRow, 0) + 1;
        }
        else
        {
            arena.LoseCount++;
            arena.WinOrLoseInRow = Math.Min(arena.WinOrLoseInRow, 0) - 1;
        }

        // Comes before this battle is counted, so a defeat that changes the tier leaves 1 here,
        // not 0.
        if (arena.Tier != oldTier)
        {
            arena.LoseTodayCurrentTier = 0;
        }

        // The new day starts before the counters below go up, so this battle belongs to the day in
        // which it ended.
        if (arena.IsDayOver(context.ActionTime))
        {
            arena.StartDay(context.ActionTime);
        }

        if (IsWon)
        {
            arena.WinToday++;
        }
        else
        {
            arena.LoseToday++;
            arena.LoseTodayCurrentTier++;
        }

        // A retreat leaves the gacha as it was; otherwise its rewards are refreshed from the
        // opponent's sharks, once these are bound to the config tables.
        if (!action.isRetreat)
        {
            FishDataHelper.BindToTables(opponentTeam, context.GameConfigCollection);
            player.GetArenaGacha().RefreshRewards(context, game?.BattleSession ?? "", opponentTeam, context.Random);
        }
    }

    private void EndEventBattle()
    {
        // The rewards are already paid at this point, so a missing event stops only the event's
        // progress.
        if (mapEvent is not MapEventInstanceBattleEvent battles)
        {
            ShareLog.Instance.Error("finish battle no battle event data found!");
            return;
        }

        switch (battles.SubMode)
        {
            case MapEventConfigBattleEvent.eSubMode.TEASE or MapEventConfigBattleEvent.eSubMode.NSTAR:
                if (IsWon)
                {
                    battles.SetWinPoint(battles.WinPoint + 1);
                    battles.AddOpponentHistory(battles.CurrentOpponentDeck);
                }

                // Both teams are cleared whatever the result, after the beaten deck has gone into
                // the history.
                battles.SetPickTeam(null);
                battles.SetOpponentTeam(null);
                break;
            case MapEventConfigBattleEvent.eSubMode.ENDLESS:
                EndEndlessBattle(battles);
                break;
        }
    }

    /// <summary>Wounds stay. Whoever is beaten meets the same opponent again, as hurt as it was left.</summary>
    private void EndEndlessBattle(MapEventInstanceBattleEvent battles)
    {
        if (action.isRetreat)
        {
            playerTeam.ForEach(shark => battles.SetPlayerFishHp(shark.Id, 0));
        }
        else
        {
            // Lives are matched by place in the team. Zip stops at the shorter list, so a shark
            // without a reported life keeps its stored one, and a null list changes nothing.
            foreach ((FishData shark, int life) in opponentTeam.Zip(action.battleEndOpponentLife ?? []))
            {
                battles.SetOpponentFishHp(shark.Id, life);
            }

            foreach ((FishData shark, int life) in playerTeam.Zip(action.battleEndPlayerLife ?? []))
            {
                battles.SetPlayerFishHp(shark.Id, life);
            }
        }

        // Whoever has no shark left is beaten, also when the last one took some of the player's along: nobody could fight him again.
        bool isOpponentOut = !action.isRetreat && opponentTeam.Count > 0 && opponentTeam.TrueForAll(shark => battles.GetOpponentFishHp(shark.Id) == 0);
        // A draw moves on to the next opponent too, unlike in the arena, where it counts as a
        // defeat. So does a 1:2 that leaves each opposing shark at 0, judged by the lives stored
        // just above.
        if (IsWon || FinishBattleHelper.Draw(action) || isOpponentOut)
        {
            battles.SetWinPoint(battles.WinPoint + 1);
            battles.ClearOpponentFishHp();
            battles.SetOpponentTeam(null);
        }
    }

    private void Give(ItemActionContext items, string source, ItemDesc reward)
    {
        ItemCommandService.Produce(items, reward.id, reward.amount);
        // The holding is read after Produce and thus includes this reward.
        Track(source, reward.id, reward.amount, ItemQueryService.Holding(items, reward.id));
    }

    private void Track(string source, string itemId, long change, long current) =>
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("battle_end_reward")
            .AddString("battle_start_id", action.battleSession)
            .AddString("source", source)
            .AddNumber("item_id", itemId)
            .AddNumber("amount_change", change)
            .AddNumber("amount_current", current)
            .AddNumber("battle_mode", (int)(game?.Mode ?? BattleGame.BattleMode.NORMAL))
            .AddNumber("event_id", mapEvent?.EventId ?? 0)
            .Build();
}
