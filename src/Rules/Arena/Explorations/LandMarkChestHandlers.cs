/*
 * Carries an exploration from its first chest to its end: RefreshChest draws a chest, ClaimChest
 * gives it out, and EndExplore pays for the sharks and frees the area. The state is not stored but
 * derived by GetState from the status fields, so the handlers change it by writing those fields. A
 * chest index of 0 or more makes the chest claimable, -1 returns the area to waiting or expired,
 * and null sharks make it free. Each Check demands the one state from which its step may start.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;

namespace ZOLT.GameAction.LandMarkExploration;

[ActorActionHandleClass(typeof(RefreshChest))]
public static class RefreshChestHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, RefreshChest action)
    {
        LandMarkExplorationProxy explorations = context.PlayerData.GetLandMarkExploration();
        explorations.RequireState(
            action.areaId, LandMarkExplorationProxy.eLandMarkExploreState.CHEST_CD, "refresh landmark chest error");
        // The countdown is clamped at zero, so a moment that has passed counts as due, while a
        // single second left is refused.
        if (LandMarkExplorationProxy.GetNextChestCD(explorations.GetStatusData(action.areaId)!, context.ActionTime) >= 1)
        {
            throw new ValidationException("refresh landmark chest error, still in CD.");
        }
    }

    /// <remarks>One draw, among the chests that the sharks are strong enough for.</remarks>
    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, RefreshChest action)
    {
        LandMarkExplorationProxy explorations = context.PlayerData.GetLandMarkExploration();
        LandMarkExplorationStatus status = explorations.GetStatusData(action.areaId)!;
        LandMarkExplorationSetting setting = context.GameConfigCollection.GetLandMarkExplorationConfig().GetSettings();
        // The index is inclusive: a ChestPossibilityIndex of 2 gives the weights of chests 0, 1
        // and 2. StartExplore refuses teams with -1, so there is at least one weight.
        int[] weights = [.. Enumerable.Range(0, status.ChestPossibilityIndex + 1).Select(setting.GetChestWeightByIndex)];
        int drawn = context.Random.Next(0, weights.Sum());
        int chest = 0;
        // Walks through the weights until the draw falls inside one. With weights 50, 30, 20 and a
        // draw of 65, the first step leaves 15, which is below 30, so chest 1 is taken. The length
        // test keeps the index within the list.
        while (chest < weights.Length - 1 && drawn >= weights[chest])
        {
            drawn -= weights[chest++];
        }

        status.ChestIndex = chest;
        // Also decides what follows the claim: if this moment lies after EndTime, GetState reports
        // EXPIRED once the chest is gone, otherwise another countdown. An EndTime equal to it
        // still allows one more chest.
        status.NextChestRefreshTimeStamp =
            explorations.CalcNextRefreshTime(context.ActionTime, context.GameWorld.PlayerPreference.TimeZone);
    }
}

[ActorActionHandleClass(typeof(ClaimChest))]
public static class ClaimChestHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ClaimChest action) =>
        context.PlayerData.GetLandMarkExploration().RequireState(
            action.areaId, LandMarkExplorationProxy.eLandMarkExploreState.CAN_CLAIM, "claim landmark chest error");

    /// <returns>What was in the chest.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, ClaimChest action)
    {
        LandMarkExplorationStatus status = context.PlayerData.GetLandMarkExploration().GetStatusData(action.areaId)!;
        // The CAN_CLAIM state guarantees an index of at least 0, and RefreshChest drew it no
        // higher than the chest tier found for this area.
        LandMarkExplorationChestElement chest =
            context.GameConfigCollection.GetLandMarkExplorationConfig().GetByAreaId(action.areaId)!.chests[status.ChestIndex];
        List<Item> given = RewardsProduceHelper.UnPackRewards(
            context.CreateItemActionContext("ExplorationChest"), [new ItemDesc(chest.chest_id, chest.chest_amount)]);
        // Cleared after the chest has been looked up and unpacked, since the index is what selects
        // it. A repeated claim then fails in Check.
        status.ChestIndex = -1;
        return given;
    }
}

[ActorActionHandleClass(typeof(EndExplore))]
public static class EndExploreHandler
{
    /// <summary>
    /// GetState looks for a waiting chest before it looks at the time, so the last chest has to be
    /// claimed before the exploration can be ended.
    /// </summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, EndExplore action) =>
        context.PlayerData.GetLandMarkExploration().RequireState(
            action.areaId, LandMarkExplorationProxy.eLandMarkExploreState.EXPIRED, "end landmark exploration error");

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, EndExplore action)
    {
        LandMarkExplorationStatus status = context.PlayerData.GetLandMarkExploration().GetStatusData(action.areaId)!;
        ItemActionContext items = context.CreateItemActionContext(nameof(EndExplore));
        // Has to come before the sharks are cleared, as their power sets the price. The EXPIRED
        // state guarantees that the list is there and not empty.
        EndExploreHelper.SellPrice(context.GameConfigCollection, status.Fishes!)
            .ForEach(item => ItemCommandService.Produce(items, item));
        // Null sharks turn the area FREE. The status itself stays in the record, because an area
        // without one counts as LOCKED.
        status.Fishes = null;
        status.ChestIndex = -1;
        status.ChestPossibilityIndex = 0;
        status.EndTime = 0;
        status.NextChestRefreshTimeStamp = 0;
    }
}

/// <summary>
/// The power of the whole team is added up first and the total is looked up once, so the price is
/// not a sum of prices per shark.
/// </summary>
public static class EndExploreHelper
{
    /// <summary>What a team of explorers is worth in the end.</summary>
    public static List<Item> SellPrice(GameConfigCollection config, List<FishData> fishes) =>
        config.GetLandMarkExplorationConfig().GetRecycleRewards(fishes.Sum(FishDataHelper.ComputeMatchmakingPower))
            .ConvertAll(config.GetItemFactory().SpawnItem);
}

/// <summary>
/// Shared by the checks of all exploration handlers. An area without a status is LOCKED, so
/// requiring any other state also proves that GetStatusData returns a status, which the PreHandle
/// methods rely on.
/// </summary>
internal static class ExplorationChecks
{
    /// <exception cref="ValidationException">The exploration stands elsewhere.</exception>
    public static void RequireState(
        this LandMarkExplorationProxy explorations,
        int areaId,
        LandMarkExplorationProxy.eLandMarkExploreState required,
        string otherwise)
    {
        LandMarkExplorationProxy.eLandMarkExploreState state = explorations.GetState(areaId);
        if (state != required)
        {
            throw new ValidationException($"{otherwise}, state = {state}");
        }
    }
}
