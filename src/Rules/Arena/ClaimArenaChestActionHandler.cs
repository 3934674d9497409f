/*
 * Empties one of the two arena chests and hands out its contents; isDeluxeChest on the action
 * picks the chest throughout. Check lets a full chest through and nothing else. PreHandle resets
 * that chest's progress and dates, advances the quests, saves, sets a tutorial mark, announces the
 * change and then unpacks the rewards. ClaimArenaChestHelper derives the rewards from the player's
 * tier, both for the claim and for listing what a chest may hold.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

[ActorActionHandleClass(typeof(ClaimArenaChest))]
public static class ClaimArenaChestActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ClaimArenaChest action)
    {
        ArenaProxy arena = context.PlayerData.GetArena();
        ArenaProxy.ChestState state = action.isDeluxeChest
            ? arena.GetArenaDeluxeChestState(context.ActionTime)
            : arena.GetArenaChestState(context.ActionTime);
        if (state != ArenaProxy.ChestState.Full)
        {
            throw new ValidationException($"{(action.isDeluxeChest ? "deluxe chest" : "chest")} state error {state}");
        }
    }

    /// <returns>What was in the chest.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, ClaimArenaChest action)
    {
        PlayerData player = context.PlayerData;
        if (action.isDeluxeChest)
        {
            EmptyDeluxeChest(player.GetArena(), context.ActionTime);
        }
        else
        {
            EmptyChest(player.GetArena(), context);
        }

        player.GetDailyQuest().UpdateQuestProgress(DailyQuestConfig.Type.OPEN_BATTLE_CHEST, null);
        player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.OPEN_BATTLE_CHEST, null);
        player.Save();
        player.GetTutorialStatus().AddGameplayMark("MARK_CLAIM_BATTLE_CHEST", context.ActionTime);
        player.OnPlayerDataUpdated(PlayerDataUpdateEventConst.ARENA_CHEST_UPDATE);
        // The chest is already empty here, which does not alter the result: GetRawRewards looks at
        // the tier, the kind of chest and the config, not at the progress. Each kind of chest
        // gives its items under its own reason.
        return RewardsProduceHelper.UnPackRewards(
            context.CreateItemActionContext(action.isDeluxeChest ? "ClaimArenaDeluxeChest" : nameof(ClaimArenaChest)),
            ClaimArenaChestHelper.GetRawRewards(action, player));
    }

    /// <summary>There is one deluxe chest for each of the player's days.</summary>
    private static void EmptyDeluxeChest(ArenaProxy arena, long time)
    {
        arena.DeluxeChestClaimProgress = 0;
        // Shifting to the player's local seconds first makes the remainder below cut at local
        // midnight. With time 100000 and offset 28800, localNow is 128800 and today is 86400.
        long localNow = time + arena.ChestLocalTimeOffset;
        long today = localNow - (localNow % TimeSpan.SecondsPerDay);
        long created = arena.DeluxeChestCreateLocalTime;
        // A chest created today, or none yet (0), uses up today, so the next one belongs to
        // tomorrow: 172800 in the example above. A chest left from an earlier day, say created at
        // 50000, does not use up today, and the next one is dated 86400.
        arena.DeluxeChestCreateLocalTime = created == 0 || TimeUtil.IsSameDate(created, localNow) ? today + TimeSpan.SecondsPerDay : today;
    }

    private static void EmptyChest(ArenaProxy arena, HandlerContext context)
    {
        arena.ChestClaimProgress = 0;
        arena.ChestClaimCount++;
        arena.UpdateChestDateStr(TimeUtil.ConvertSecondsToDateTime(context.GetLocalTime()));
        arena.UpdateChestGeneratedTimeStamp();
        // A bonus chest leaves the regular count as it was: 4 goes to 5 above and back to 4 here.
        // Its time stamp must be forced after UpdateChestGeneratedTimeStamp, or that call would
        // overwrite it. Clearing the flag makes the next chest a regular one.
        if (arena.BonusChestFlag)
        {
            arena.ChestClaimCount--;
            arena.ForceSetChestGeneratedTimeStamp(context.ActionTime);
            arena.BonusChestFlag = false;
        }
    }
}

/// <summary>What is in the arena's chests.</summary>
public static class ClaimArenaChestHelper
{
    /// <summary>The present tier's own reward, and the addition that each lower tier has brought.</summary>
    public static List<ItemDesc> GetRawRewards(ClaimArenaChest action, PlayerData playerData)
    {
        int tier = playerData.GetArena().Tier;
        // At tier 3 this gives the first reward of tier 3, then the second rewards of tiers 0, 1
        // and 2. At tier 0 the range is empty and just the first reward remains.
        return
        [
            .. RewardsOf(tier).Take(1),
            .. Enumerable.Range(0, tier).SelectMany(lower => RewardsOf(lower).Skip(1).Take(1)),
        ];

        // A tier without a config row counts as having no rewards, and Take and Skip accept lists
        // that are too short, so gaps in the config shorten the result instead of failing.
        List<ItemDesc> RewardsOf(int number) => playerData.GameConfigCollection.GetArenaConfig().Get(number) is { } row
            ? action.isDeluxeChest ? row.sub_bonus_rewards : row.rewards
            : [];
    }

    /// <summary>All that may be in the chest.</summary>
    public static List<Item> GetPossibleRewards(ClaimArenaChest action, PlayerData playerData) =>
        ItemPackService.UnpackItems(
            GetRawRewards(action, playerData).ConvertAll(playerData.GameConfigCollection.GetItemFactory().SpawnItem));
}
