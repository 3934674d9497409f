/*
 * Carries out the player's orders on trial lands: opening and viewing them, harvesting, keeping
 * offline product and claiming food rushes. Check throws a ValidationException when a rule forbids
 * the order, and PreHandle then changes the lands through TrialFarmProxy, relying on what Check
 * has established, such as an id that is not null or a running order. AssignFarmer alone has no
 * Check. Both harvest orders end in HarvestLand, and ActionTime is the clock for production and
 * daily limits.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.TrialFarm;

[ActorActionHandleClass(typeof(UnlockTrialFarm))]
public static class UnlockTrialFarmActionHandler
{
    /// <summary>Lands of battles open when their section is won, the others with the player's level.</summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, UnlockTrialFarm action)
    {
        PlayerData player = context.PlayerData;
        // A section that the config lacks is refused. With unlock_player_level 10, a player at
        // level 9 is refused and one at level 10 passes; for a battle section the player's level
        // is not looked at.
        if (context.GameConfigCollection.GetTrialConfig().GetSection(action.section_id) is not { } section
            || (section.is_battle_mode
                ? !player.GetTrial().AreAllLevelCompleted(section.section_id)
                : player.GetPlayerStatus().Level < section.unlock_player_level))
        {
            throw new ValidationException($"cannot unlock trial land {action.section_id}");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, UnlockTrialFarm action)
    {
        // The land is opened before the event goes out, so whoever handles the event finds it
        // open.
        context.PlayerData.GetTrialFarm().UnlockLand(action.section_id!);
        context.PlayerData.OnPlayerDataUpdatedWithString(PlayerDataUpdateEventConst.TRIAL_LAND_UNLOCK, action.section_id!);
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(ViewTrialFarm))]
public static class ViewTrialFarmActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ViewTrialFarm action)
    {
        // The land only has to exist in the record; a locked one may be viewed too.
        if (context.PlayerData.GetTrialFarm().GetLand(action.section_id ?? "") is null)
        {
            throw new ValidationException($"there is no land {action.section_id}");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, ViewTrialFarm action)
    {
        context.PlayerData.GetTrialFarm().ViewLand(action.section_id!);
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(AssignFarmer))]
public static class AssignFarmerActionHandler
{
    /// <summary>
    /// Slot and fish are not read here. TrialFarmProxy.UnlockLevel is what fills the slots.
    /// </summary>
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, AssignFarmer action) => context.PlayerData.Save();
}

[ActorActionHandleClass(typeof(HarvestTrialFarm))]
public static class HarvestTrialFarmActionHandler
{
    /// <summary>
    /// Refuses an empty id, a land that is locked or below level 1, and one without a produce
    /// order, so PreHandle can read the order without a further test.
    /// </summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, HarvestTrialFarm action) =>
        TrialFarmHarvest.RequireProducing(context, action.sectionId);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, HarvestTrialFarm action)
    {
        HarvestLand(context, action.sectionId!);
    }

    /// <remarks>
    /// What the land has kept stays there: the player is offered it, or takes it along to the next level. It takes no room from a harvest:
    /// a land that is full after a night would make nothing until the player accepts the offer, while the counter already shows its food.
    /// </remarks>
    /// <exception cref="HaverstTrialFarmException">Something other than a rule has failed.</exception>
    internal static void HarvestLand(HandlerContext context, string sectionId)
    {
        try
        {
            TrialFarmProxy farm = context.PlayerData.GetTrialFarm();
            // The product must be read before UpdateLandFarmProduce starts a new order at
            // ActionTime, or the time since the last harvest would be lost. Storing it also adds
            // to the resources that count towards the next level.
            farm.PutProductIntoStorage(context, sectionId, farm.ComputeProductInLandFarmOrders(sectionId, context.ActionTime), "harvest");
            farm.UpdateLandFarmProduce(sectionId, context.ActionTime);
        }
        catch (Exception fault) when (fault is not BaseActionException)
        {
            throw new HaverstTrialFarmException(sectionId, fault);
        }
    }
}

[ActorActionHandleClass(typeof(HarvestTrialFarms))]
public static class HarvestTrialFarmsActionHandler
{
    /// <summary>
    /// One land that makes nothing refuses the whole list before any is harvested. An empty list
    /// passes and harvests nothing.
    /// </summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, HarvestTrialFarms action) =>
        action.sectionIds.ForEach(sectionId => TrialFarmHarvest.RequireProducing(context, sectionId));

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, HarvestTrialFarms action)
    {
        action.sectionIds.ForEach(sectionId => HarvestTrialFarmActionHandler.HarvestLand(context, sectionId));
    }
}

[ActorActionHandleClass(typeof(StoreOfflineProduct))]
public static class StoreOfflineProductActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, StoreOfflineProduct action) =>
        TrialFarmHarvest.RequireProducing(context, action.sectionId);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, StoreOfflineProduct action)
    {
        TrialFarmProxy farm = context.PlayerData.GetTrialFarm();
        // Only what the land still has room for is taken, and it goes to the land's products, not
        // to the player. It does not count as harvested until it leaves the land.
        farm.StoreLandFarmProductIntoTemp(
            action.sectionId!, farm.ComputeProductInLandFarm(action.sectionId!, context.ActionTime));
        // Restarting the order keeps the stored time from being counted again at the next harvest.
        farm.UpdateLandFarmProduce(action.sectionId!, context.ActionTime);
    }
}

[ActorActionHandleClass(typeof(ClaimTrialFarmFoodRush))]
public static class ClaimTrialFarmFoodRushActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ClaimTrialFarmFoodRush action)
    {
        context.RequireFeature(FeatureUnlockConfigItem.eFeature.FoodRush);
        // Needs at least one producing land and a claim left for today.
        if (!context.PlayerData.GetTrialFarm().CanClaimFoodRush(context.ActionTime))
        {
            throw new ValidationException("cannot claim food rush");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, ClaimTrialFarmFoodRush action)
    {
        TrialFarmProxy farm = context.PlayerData.GetTrialFarm();
        // This food bypasses PutProductIntoStorage, so it brings no land nearer to its next level.
        ItemCommandService.Produce(
            context.CreateItemActionContext(action.watchAds ? "fish_rush_rewards_ads" : "fish_rush_rewards"),
            farm.ComputeFoodRushReward(action.watchAds));
        // Counted with the same ActionTime that Check used, so both judge the same day.
        farm.AddFoodRushClaimTimes(context.ActionTime);
        context.PlayerData.Save();
    }
}
