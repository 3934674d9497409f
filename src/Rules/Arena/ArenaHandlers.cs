/*
 * Carries out the player's arena actions around the battles: opening the arena, entering a tier,
 * choosing a team, exploring a sea area and restarting the day's counts. Where an action has
 * conditions, Check throws if they are not met; PreHandle does not repeat those tests and relies
 * on them. It changes the player's record, mostly through ArenaProxy, and saves it. The helper
 * classes answer questions about tiers and areas without running an action.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

[ActorActionHandleClass(typeof(JoinArena))]
public static class JoinArenaActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, JoinArena action) => context.RequireFeature(FeatureUnlockConfigItem.eFeature.BattleMap);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, JoinArena action)
    {
        ArenaProxy arena = context.PlayerData.GetArena();
        long localNow = context.GetLocalTime();
        // For a player two hours ahead of server time this stores 7200, which ArenaProxy later
        // uses to convert between server and local seconds for the chests.
        arena.ChestLocalTimeOffset = localNow - context.ActionTime;
        arena.UpdateChestDateStr(TimeUtil.ConvertSecondsToDateTime(localNow));
        // UpdateChestGeneratedTimeStamp counts the cool-down from this time, so a chest that was
        // already seen keeps its first time on later visits.
        arena.UpdateChestShownTime(context.ActionTime);
        // Starting the first deluxe chest at the present local time makes it available at once, as
        // GetArenaDeluxeChestState waits only for later times.
        if (arena.DeluxeChestCreateLocalTime == 0)
        {
            arena.DeluxeChestCreateLocalTime = localNow;
        }

        context.PlayerData.Save();
        context.PlayerData.OnPlayerDataUpdated(PlayerDataUpdateEventConst.ARENA_CHEST_UPDATE);
    }
}

[ActorActionHandleClass(typeof(EnterArenaTier))]
public static class EnterArenaTierActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, EnterArenaTier action)
    {
        ArenaProxy arena = context.PlayerData.GetArena();
        // With EnteredTier 2 and Tier 4, tiers 3 and 4 pass, while 2 and 5 are refused.
        if (action.tier > arena.Tier || action.tier <= arena.EnteredTier)
        {
            throw new ValidationException($"Cannot enter tier {action.tier}");
        }
    }

    /// <returns>What the player got.</returns>
    [ReplayActionPreHandle]
    public static List<Item> PreHandle(HandlerContext context, EnterArenaTier action)
    {
        List<Item> given = RewardsProduceHelper.UnPackRewards(
            context.CreateItemActionContext(nameof(EnterArenaTier)), context.GameConfigCollection.GetArenaConfig().GetEnterRewards(action.tier));
        // Closes the tier: Check now refuses it, so its rewards are not given again.
        context.PlayerData.GetArena().EnteredTier = action.tier;
        context.PlayerData.Save();
        return given;
    }
}

[ActorActionHandleClass(typeof(OccupyArenaTier))]
public static class OccupyArenaTierActionHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, OccupyArenaTier action)
    {
    }
}

/// <summary>What the page of a conquered tier shows. The tier's rewards themselves come with the entry into the next one.</summary>
public static class OccupyArenaTierHelper
{
    public static bool CanGetOccupyRewards(PlayerData playerData) => false;

    public static List<Item> GetRawRewards(PlayerData playerData)
    {
        GameConfigCollection configs = playerData.GameConfigCollection;
        // Three explored areas read the row of tier 2. PostLoad puts a first area into an empty
        // list, so the index does not start below 0; a missing row or one without rewards gives an
        // empty list.
        return [.. (configs.GetArenaConfig().Get(playerData.GetArena().ExplorationsCount - 1)?.occupied_rewards ?? [])
            .Select(configs.GetItemFactory().SpawnItem)];
    }

    public static List<Item> GetUnpackedRewards(PlayerData playerData) => ItemPackService.UnpackItems(GetRawRewards(playerData));
}

[ActorActionHandleClass(typeof(SetArenaTeam))]
public static class SetArenaTeamActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, SetArenaTeam action)
    {
        if (SharkTeam.FindUnknown(context.PlayerData, action.fishes) is { } unknown)
        {
            throw new ValidationException($"set unknown shark to arena team, sharkid = {unknown}");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, SetArenaTeam action)
    {
        PlayerData player = context.PlayerData;
        // The spread makes a new list, because AssignBattleSharks stores the one it gets and the
        // record would otherwise share it with the action.
        player.GetArena().AssignBattleSharks([.. action.fishes]);
        player.Save();
        if (!action.isAutoSet)
        {
            player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.CHANGE_BATTLE_TEAM, null);
        }

        context.Tessel.NewSigmaGroupWaveBuilder().AddName("battle_change_deck").Build();
    }
}

[ActorActionHandleClass(typeof(ArenaExploreArea))]
public static class ArenaExploreAreaActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ArenaExploreArea action)
    {
        if (!ArenaExploreAreaHelper.CanExplore(action, context.PlayerData))
        {
            throw new ValidationException($"cannot explore area[{action.areaId}].");
        }
    }

    /// <remarks>The area that the player leaves opens for explorations by sharks.</remarks>
    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, ArenaExploreArea action)
    {
        PlayerData player = context.PlayerData;
        // Read before AddExploration, since the current area is the last in the list: going from
        // [0, 3] to area 5, left is 3; read afterwards it would be 5.
        int left = player.GetArena().CurrentExploration;
        player.GetArena().AddExploration(action.areaId);
        player.GetBreedCollections().CheckUnlock(context.Tessel);
        player.GetMapEvent().OnPlayerProgressionChanged(context.PlayerID, context.Random, context.ActionTime, context.Tessel);
        player.GetLandMarkExploration().AddStatusData(left);
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("tier_unlock_sea_area")
            .AddNumber("tier_level", player.GetArena().Tier)
            .AddNumber("sea_area_id", action.areaId)
            .Build();
        player.Save();
    }
}

public static class ArenaExploreAreaHelper
{
    public static bool CanExplore(ArenaExploreArea action, PlayerData playerData) =>
        playerData.GetArena().CanExploreNow(action.areaId);
}

[ActorActionHandleClass(typeof(ClearBattleHistoryToday))]
public static class ClearBattleHistoryTodayHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, ClearBattleHistoryToday action)
    {
        // Zeroes today's wins and losses and opens a new window at the action's time, so IsDayOver
        // holds only after more than a day; the totals behind WinRate stay.
        context.PlayerData.GetArena().StartDay(context.ActionTime);
        context.PlayerData.Save();
    }
}
