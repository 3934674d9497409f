/*
 * Runs the production orders of buildings: starting them, collecting their goods, adding a video's
 * bonus and charging for a harvest of all food factories. In each handler Check throws on a bad
 * request, and PreHandle makes the changes without repeating those tests, so it depends on Check
 * having passed. Orders live in ProduceOrderDatasProxy under the building's id, and an orderTime
 * of 0 marks one as idle. Collecting closes an order, then removes it, restarts it or leaves it
 * idle.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

[ActorActionHandleClass(typeof(CreateProduceOrder))]
public static class CreateProduceOrderActionHandler
{
    /// <remarks>A producer holds one load: it stops when that is full.</remarks>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, CreateProduceOrder action)
    {
        if (context.PlayerData.GetBuildings().Get(action.instanceId) is not { } building)
        {
            throw new ValidationException("CreateProduceOrder Error : Can not find the building with the order instance id");
        }

        // The row must be in the shared table for the building's present level; the player's own
        // rows are not consulted. The amount matters only with orderNow, as PreHandle ignores it
        // otherwise.
        if (context.GameConfigCollection.GetProduceConfig().GetByBuildingLevelId(building.LevelConfig.id, action.serialId) is null
            || (action.orderNow && action.orderAmount != 1))
        {
            throw new ValidationException(
                $"CreateProduceOrder Error : {building.LevelConfig.id} can not make {action.orderAmount} of {action.serialId}");
        }
    }

    /// <returns>The building's order.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, CreateProduceOrder action)
    {
        PlayerData player = context.PlayerData;
        BuildingData building = player.GetBuildings().Get(action.instanceId)!;
        ProduceOrderData order =
            CreateProduceOrderHelper.Create(player, building.Id!, building.LevelConfig.id, action.serialId);
        // Check lets only an amount of 1 through here, so a row with a generate_duration of
        // 3600000 ms runs for 3600 seconds.
        if (action.orderNow)
        {
            CreateProduceOrderHelper.Order(player, context.ActionTime, order.id, action.serialId, action.orderAmount);
        }

        return order;
    }
}

[ActorActionHandleClass(typeof(CollectProduceOrder))]
public static class CollectProduceOrderActionHandler
{
    /// <summary>Only buildings give their goods this way: a farm's field would lose its order for good.</summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, CollectProduceOrder action)
    {
        ProduceOrderDatasProxy orders = context.PlayerData.GetProduceOrders();
        if (context.PlayerData.GetBuildings().Get(action.instanceId) is not { } building || orders.Get(building.Id!) is not { } order)
        {
            throw new ValidationException("CollectProduceOrder Error : Fail to find the order request.");
        }

        // This must come before Collect: counted from a start of 0, an idle order would look as if
        // its whole duration had passed.
        if (order.orderTime == 0)
        {
            throw new ProduceOrderCloseInvalidException();
        }

        // The lookup is made only for its exception: a throwaway order carries the two keys, and a
        // serial without a row is refused before anything is harvested. With autoRemove there is
        // no restart, so the serial is not tested.
        if (action.autoOrder && !action.autoRemove)
        {
            _ = orders.GetProduceConfig(
                new ProduceOrderData { configBuildingLevelId = order.configBuildingLevelId, configSerialId = action.autoOrderSerial });
        }

        // Only the price is wanted here. It stays null once the order can be collected.
        orders.Collect(order, context.ActionTime, out Item? skipCost);
        if (skipCost is not null
            && !ItemQueryService.Enough(context.CreateItemActionContext(null), skipCost.ItemId, skipCost.Amount))
        {
            throw new ValidationException("CollectProduceOrder Error : Not enough diamond to skip the produce time.");
        }
    }

    /// <returns>
    /// The harvest, and the part of it that an event has added. Into a full storage nothing moves, and nothing is paid.
    /// </returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, CollectProduceOrder action)
    {
        PlayerData player = context.PlayerData;
        ItemActionContext items = context.CreateItemActionContext(nameof(CollectProduceOrder));
        ProduceOrderDatasProxy orders = player.GetProduceOrders();
        ProduceOrderData order = orders.Get(action.instanceId!)!;
        // Take a duration of 3600 seconds, collectable from 600. At 900 this gives the goods of
        // 900 seconds for free; at 500 it gives the full load and a price for the remaining 3100
        // seconds.
        Item product = orders.Collect(order, context.ActionTime, out Item? skipCost);
        long basic = product.Amount;
        int bonus = DailyEventHelper.GetActiveEventParam(context, action.eventID, DailyEventHelper.GetEventHarvestBonus);
        if (bonus != 0)
        {
            // The bonus is a percentage and fractions are dropped: 10 units with a bonus of 25
            // make 12.5, so 12.
            product.Amount = (long)(((bonus / 100f) + 1) * basic);
        }

        // The test uses the amount with the bonus, and it precedes payment and CloseOrder, so a
        // refused harvest leaves the order running with its start time.
        if (!action.skipStorageCheck && ItemQueryService.Overload(items, product.ItemId, product.Amount))
        {
            product.Amount = 0;
            return new ItemExtension(product, [0L]);
        }

        if (skipCost is not null)
        {
            ItemCommandService.Consume(items, skipCost);
        }

        // Read before the order changes, because a restart overwrites the serial that selects its
        // row. The value only goes into the log record.
        int boost = orders.ComputeBoostPercent(order);
        // Closing sets orderTime to 0, so it must precede Order, or the new batch would lose its
        // start time.
        orders.CloseOrder(order);
        // autoRemove wins when both flags are set. With neither, the order stays in the list,
        // idle.
        if (action.autoRemove)
        {
            orders.Remove(order.id);
        }
        else if (action.autoOrder)
        {
            order.Order(action.autoOrderSerial, 1, context.ActionTime);
        }

        context.GiveHarvest(product, nameof(CollectProduceOrder));
        // CloseOrder and Order only set fields and do not save, unlike Remove.
        player.Save();
        // The order object still supplies its id here even when it has just been removed from the
        // list.
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("reef_harvest_resource")
            .AddNumber("item_id", product.ItemId)
            .AddNumber("item_amount_bonus", product.Amount - basic)
            .AddNumber("item_amount_basic", basic)
            .AddNumber("building_level", player.GetBuildings().Get(order.id)?.Level ?? 0)
            .AddString("building_uid", order.id)
            .AddNumber("boost_speed", boost)
            .AddString("event_id", action.eventID ?? "")
            .Build();
        return new ItemExtension(product, [product.Amount - basic]);
    }
}

[ActorActionHandleClass(typeof(CollectProduceAdsBonus))]
public static class CollectProduceAdsBonusHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, CollectProduceAdsBonus action)
    {
        context.RequireFeature(FeatureUnlockConfigItem.eFeature.Ads);
        ProduceOrderDatasProxy orders = context.PlayerData.GetProduceOrders();
        if (!orders.DailyBonus.IsProduceAdsAvailable(context.ActionTime))
        {
            throw new ValidationException("CollectProduceAdsBonus Error : the feature is not available.");
        }

        // The order's time is not looked at, since the bonus is a fixed amount from its produce
        // row.
        if (action.instanceId is null || orders.Get(action.instanceId) is null)
        {
            throw new ValidationException("CollectProduceAdsBonus Error : Fail to find the order request.");
        }
    }

    /// <returns>What the video gave, and how much of it.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, CollectProduceAdsBonus action)
    {
        ProduceOrderDatasProxy orders = context.PlayerData.GetProduceOrders();
        Item bonus = orders.GetAdsBonusById(action.instanceId!);
        ItemCommandService.Produce(context.CreateItemActionContext(nameof(CollectProduceAdsBonus)), bonus);
        // The order itself is left alone, so a running batch keeps its start time and amount.
        orders.DailyBonus.GainResourceFromProduceAds(context.ActionTime);
        return new ItemExtension(bonus, [bonus.Amount]);
    }
}

/// <summary>
/// Only takes the payment and raises the event; no order is read or closed here.
/// </summary>
[ActorActionHandleClass(typeof(HarvestFood))]
public static class HarvestFoodHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, HarvestFood action)
    {
        if (!ItemQueryService.Enough(context.CreateItemActionContext(null), ItemTypeConfig.Diamond, CostOf(context)))
        {
            throw new InsufficientResourcesException();
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, HarvestFood action)
    {
        ItemCommandService.Consume(
            context.CreateItemActionContext(nameof(HarvestFood)), ItemTypeConfig.Diamond, CostOf(context));
        context.PlayerData.OnPlayerDataUpdatedWithObject(PlayerDataUpdateEventConst.VILLAGE_COLLECT_ALL_FOOD_FACTORY, null);
    }

    /// <summary>
    /// Check and PreHandle both take the price from here, so the amount tested is the amount paid.
    /// It does not depend on how many factories there are.
    /// </summary>
    private static int CostOf(HandlerContext context) =>
        context.GameConfigCollection.GetGlobalSettingConfig().SeaAnimalHarvestCost;
}
