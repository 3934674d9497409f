using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Shop;

[ActorActionHandleClass(typeof(RecordFirstPurchase))]
public static class RecordFirstPurchaseActionHandler
{
    /// <summary>Nothing speaks against it: later purchases change nothing.</summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, RecordFirstPurchase action)
    {
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, RecordFirstPurchase action)
    {
        context.PlayerData.GetShop().AddFirstPurchased(action.offer_id);
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(RecordPackagePurchase))]
public static class RecordPackagePurchaseHandler
{
    /// <summary>Nothing speaks against it: an unknown promotion is passed over.</summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, RecordPackagePurchase action)
    {
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, RecordPackagePurchase action)
    {
        context.PlayerData.GetShop().PurchasePackage(action.promotion_id);
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(RecordPackageShowed))]
public static class RecordPackageShowedHandler
{
    /// <summary>Nothing speaks against it.</summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, RecordPackageShowed action)
    {
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, RecordPackageShowed action)
    {
        context.PlayerData.GetShop().SetShowedPackage(action.type, action.offer_id, action.promotion_id, action.interval, context.ActionTime);
        context.PlayerData.Save();
    }
}
