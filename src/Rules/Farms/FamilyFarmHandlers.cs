/*
 * Handles the player's actions on the family areas: harvesting, storing offline output, emptying
 * the stocks and marking an area as viewed. Area ids go through FamilyFarmAreas.Check first, so
 * the PreHandle methods use them without tests of their own. Output takes one of two ways: a
 * harvest gives it to the player at once, while offline output waits in the area's stock until
 * CollectStoredProduct hands it out.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.FamilyFarm;

[ActorActionHandleClass(typeof(HarvestFamilyFarm))]
public static class HarvestFamilyFarmActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, HarvestFamilyFarm action) => FamilyFarmAreas.Check(context, action.areaIds);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, HarvestFamilyFarm action)
    {
        FamilyFarmProxy farm = context.PlayerData.GetFamilyFarm();
        foreach (string area in action.areaIds!)
        {
            // The product has to be computed before UpdateAreaProduce, which starts the order anew
            // at the action time; in the other order, what was made so far would be lost.
            farm.PutProductIntoStorage(context, farm.ComputeProductInAreaOrders(area, context.ActionTime), "harvest");
            farm.UpdateAreaProduce(area, context.ActionTime);
        }
    }
}

[ActorActionHandleClass(typeof(StoreOfflineFamilyProduct))]
public static class StoreOfflineFamilyProductActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, StoreOfflineFamilyProduct action) => FamilyFarmAreas.Check(context, action.areaIds);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, StoreOfflineFamilyProduct action)
    {
        FamilyFarmProxy farm = context.PlayerData.GetFamilyFarm();
        foreach (string area in action.areaIds!)
        {
            // Unlike a harvest, this counts only what the stock still has room for. The order
            // starts anew even when nothing fits.
            farm.StoreAreaProductIntoTemp(area, farm.ComputeProductInArea(area, context.ActionTime));
            farm.UpdateAreaProduce(area, context.ActionTime);
        }
    }
}

[ActorActionHandleClass(typeof(CollectStoredProduct))]
public static class CollectStoredProductActionHandler
{
    /// <remarks>Empty areas and lands give nothing.</remarks>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, CollectStoredProduct action)
    {
        // Only the doubling depends on the Ads feature; plain collecting passes without a test.
        if (action.isAdsDouble)
        {
            context.RequireFeature(FeatureUnlockConfigItem.eFeature.Ads);
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, CollectStoredProduct action)
    {
        // Takes only what the areas keep in stock; their running orders are not touched and go on.
        context.PlayerData.GetFamilyFarm().CollectTempStoredProduct(context, action.isAdsDouble);
        context.PlayerData.GetTrialFarm().CollectTempStoredProduct(context, action.isAdsDouble);
    }
}

[ActorActionHandleClass(typeof(ViewFamilyFarmAction))]
public static class ViewFamilyFarmActionHandler
{
    /// <summary>
    /// A missing area_id becomes a null entry in the list, which the shared check refuses.
    /// </summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ViewFamilyFarmAction action) => FamilyFarmAreas.Check(context, [action.area_id!]);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, ViewFamilyFarmAction action)
    {
        context.PlayerData.GetFamilyFarm().ViewArea(action.area_id!);
        context.PlayerData.Save();
    }
}

internal static class FamilyFarmAreas
{
    /// <summary>All areas are asked first: one that cannot be harvested leaves the others as they are.</summary>
    public static void Check(HandlerContext context, List<string>? areaIds)
    {
        // A missing list is refused, but an empty one passes, and the action then changes no area.
        if (areaIds is null)
        {
            throw new ValidationException("FamilyFarm Error : no areas are named.");
        }

        FamilyFarmProxy farm = context.PlayerData.GetFamilyFarm();
        ProduceOrderDatasProxy orders = context.PlayerData.GetProduceOrders();
        foreach (string area in areaIds)
        {
            // IsLandUnlocked is also false for an id that belongs to no area, so unknown and
            // closed areas are both refused here.
            if (area is null || !farm.IsLandUnlocked(area))
            {
                throw new ValidationException($"FamilyFarm Error : area {area} is not open.");
            }

            // Computing an area's product throws when it has no order. Testing for that here keeps
            // a loop in PreHandle from stopping halfway, after earlier areas have already been
            // harvested.
            if (orders.Get(area) is null)
            {
                throw new HaverstFamilyFarmException(area, new ValidationException($"farm area {area} has no order"));
            }
        }
    }
}
