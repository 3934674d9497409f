using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>What the fields of both farms have in common: an order that fills them, a stock that keeps, a way to storage.</summary>
public static class FarmHarvest
{
    /// <summary>What a field's order has made; nothing before its first unit, or before it was started.</summary>
    /// <remarks>Once the clock was set back, an order may seem yet to come. The next harvest starts it anew.</remarks>
    public static Item GetProduced(this ProduceOrderDatasProxy orders, ProduceOrderData order, long time)
    {
        Item product = orders.Collect(order, Math.Max(time, order.orderTime), out Item? skipCost);
        if (skipCost is not null || order.orderTime == 0)
        {
            product.Amount = 0;
        }

        return product;
    }

    /// <summary>What a field's order has made and its stock can still take.</summary>
    public static Item GetStorable(this ProduceOrderDatasProxy orders, ProduceOrderData order, List<ItemDesc> stock, long time)
    {
        Item product = orders.GetProduced(order, time);
        if (stock.Find(kept => kept.id == product.ItemId) is { } held)
        {
            product.Amount = Math.Clamp(orders.GetMaxProductAmount(order) - held.amount, 0, product.Amount);
        }

        return product;
    }

    /// <summary>Adds to what a field keeps, up to a limit.</summary>
    public static void Keep(this List<ItemDesc> stock, string itemId, long amount, long max = long.MaxValue)
    {
        int position = stock.FindIndex(kept => kept.id == itemId);
        if (position < 0)
        {
            stock.Add(new ItemDesc(itemId, amount));
        }
        else
        {
            long held = stock[position].amount;
            stock[position] = new ItemDesc(itemId, amount > max - held ? max : held + amount);
        }
    }

    /// <summary>Cuts the food that fields keep to what their orders can make.</summary>
    public static void FixStocks(this ProduceOrderDatasProxy orders, IEnumerable<FarmField> fields)
    {
        foreach (FarmField field in fields)
        {
            int position = field.products.FindIndex(kept => kept.id == ItemTypeConfig.CurrencyFood);
            if (position >= 0 && orders.Get(field.id) is { } order)
            {
                long amount = Math.Min(field.products[position].amount, orders.GetMaxProductAmount(order));
                field.products[position] = new ItemDesc(ItemTypeConfig.CurrencyFood, amount);
            }
        }
    }

    /// <summary>Gives a harvest to the player and tells the quests.</summary>
    public static void GiveHarvest(this HandlerContext context, Item product, string reason)
    {
        ItemCommandService.Produce(context.CreateItemActionContext(reason), product);
        DailyQuestProxy daily = context.PlayerData.GetDailyQuest();
        MilestoneQuestProxy milestones = context.PlayerData.GetMilestoneQuest();
        daily.UpdateQuestProgress(DailyQuestConfig.Type.COLLECT_ITEM, product);
        milestones.UpdateQuestProgress(MilestoneQuestConfig.Type.COLLECT_ITEM, product);
        daily.UpdateQuestProgress(DailyQuestConfig.Type.COLLECT_ITEM_TIMES, product);
        milestones.UpdateQuestProgress(MilestoneQuestConfig.Type.COLLECT_ITEM_TIMES, product);
    }

    /// <summary>The produce row of a field that makes <paramref name="ratePerSecond"/> units for a while.</summary>
    public static ProduceConfigItem RowOf(string fieldId, string name, string itemId, float ratePerSecond, int durationS) => new()
    {
        building_level_id = fieldId,
        order_limit = 1,
        item_id = itemId,
        produce_name = name + fieldId,
        generate_rate = ratePerSecond == 0 ? 1.0 : 1000f / ratePerSecond,
        generate_duration = ratePerSecond == 0 ? 0 : durationS * 1000,
        capacity = ratePerSecond == 0 ? 0 : (long)(ratePerSecond * durationS),
    };

    /// <summary>Empties what a farm has kept while the player was away; a video doubles it.</summary>
    public static List<(Item Product, string Reason)> TakeKept(this List<ItemDesc> kept, GameConfigCollection configs, bool ads)
    {
        List<(Item, string)> taken = kept.ConvertAll(product => (
            configs.GetItemFactory().SpawnItem(product.id, ads ? product.amount * 2 : product.amount),
            ads ? "idle_reward_offline_ads" : "idle_reward_offline"));
        kept.Clear();
        return taken;
    }
}
