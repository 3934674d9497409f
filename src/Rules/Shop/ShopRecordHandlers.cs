/*
 * Carries three shop actions into the player's shop record: each handler passes the action's
 * fields to the shop proxy, then saves the player data.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Shop;

[ActorActionHandleClass(typeof(RecordFirstPurchase))]
public static class RecordFirstPurchaseActionHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, RecordFirstPurchase action)
    {
        // The answer goes unused: after an earlier purchase the proxy returns false and keeps the
        // old entry, and the save still runs.
        context.PlayerData.GetShop().AddFirstPurchased(action.offer_id);
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(RecordPackagePurchase))]
public static class RecordPackagePurchaseHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, RecordPackagePurchase action)
    {
        // A promotion id that was never shown finds no entry, so nothing is marked as purchased.
        context.PlayerData.GetShop().PurchasePackage(action.promotion_id);
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(RecordPackageShowed))]
public static class RecordPackageShowedHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, RecordPackageShowed action)
    {
        // ActionTime becomes the opening time. For a known promotion id only that time changes;
        // the action's type, offer and interval are then ignored.
        context.PlayerData.GetShop().SetShowedPackage(action.type, action.offer_id, action.promotion_id, action.interval, context.ActionTime);
        context.PlayerData.Save();
    }
}
