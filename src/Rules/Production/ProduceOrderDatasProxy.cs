using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>What the player's producers are making, by time alone: nothing is counted until it is collected.</summary>
/// <remarks>Times are in seconds; the produce table counts in milliseconds.</remarks>
public sealed class ProduceOrderDatasProxy : RecordProxy<ProduceOrderDatas>
{
    private const string TrialFarmMark = "PvE_";

    /// <summary>Today's resources from divers and today's bonus videos.</summary>
    public DailyProduceBonus DailyBonus => new(Record, this);

    public ProduceOrderData? Get(string id)
    {
        foreach (ProduceOrderData order in Record.orders)
        {
            if (order.id == id)
            {
                return order;
            }
        }

        return null;
    }

    public List<ProduceOrderData> GetAll() => Record.orders;

    /// <summary>Adds an order, unless its producer has one.</summary>
    public void Add(ProduceOrderData data)
    {
        if (Get(data.id) is null)
        {
            Record.orders.Add(data);
            Save();
        }
    }

    public bool Remove(string id)
    {
        if (Get(id) is not { } order)
        {
            return false;
        }

        Record.orders.Remove(order);
        Save();
        return true;
    }

    /// <summary>The order of a producer; a new one when it has none.</summary>
    public ProduceOrderData Create(string id, string configBuildingLevelId, int configSerialId, long orderTime)
    {
        Add(new ProduceOrderData
        {
            id = id,
            configBuildingLevelId = configBuildingLevelId,
            configSerialId = configSerialId,
            orderTime = orderTime,
        });
        return Get(id)!;
    }

    /// <summary>Sets the player's own row for a producer that the shared table does not know. The caller saves.</summary>
    public void UpdateCustomizeConfig(ProduceConfigItem row)
    {
        int position = Record.customizeConfigs.FindIndex(other => other.building_level_id == row.building_level_id);
        if (position < 0)
        {
            Record.customizeConfigs.Add(row);
        }
        else
        {
            Record.customizeConfigs[position] = row;
        }
    }

    /// <exception cref="ValidationException">Neither the shared table nor the player's rows know the producer.</exception>
    public ProduceConfigItem GetProduceConfig(ProduceOrderData order) =>
        GameConfigCollection.GetProduceConfig().GetByBuildingLevelId(order.configBuildingLevelId, order.configSerialId)
        ?? Record.customizeConfigs.Find(row =>
            row.building_level_id == order.configBuildingLevelId && row.serial_id == order.configSerialId)
        ?? throw new ValidationException($"order {order.id} has no produce config {order.configBuildingLevelId}");

    public string GetOrderItemID(ProduceOrderData order) => GetProduceConfig(order).item_id;

    public int GetGenerateDuration(ProduceOrderData order) => GetProduceConfig(order).generate_duration;

    public long GetOrderAmount(ProduceOrderData order) => (long)(GetGenerateDuration(order) / GetGenerateRate(order));

    /// <summary>Percent by which the player's boosts speed a building up.</summary>
    public int ComputeBoostPercent(ProduceOrderData order)
    {
        string levelId = GetProduceConfig(order).building_level_id;
        PlayerData player = DataOwner!;
        return player.GetBuildings().GetWithLevelId(levelId) is [{ } building, ..]
            ? player.GetBoostData().GetPercent(BoostData.TargetType.PRODUCTIVITY, building.ConfigId)
            : 0;
    }

    /// <summary>Milliseconds for one unit.</summary>
    public double GetGenerateRate(ProduceOrderData order) =>
        GetProduceConfig(order).generate_rate * 100.0 / (ComputeBoostPercent(order) + 100f);

    public long GetOrderDuration(ProduceOrderData order) => (long)GetGenerateDuration(order) * order.orderAmount / 1000;

    public long GetProductAmountByTime(ProduceOrderData order, long produceTime)
    {
        double rate = GetGenerateRate(order);
        return rate == 0 ? 0 : (long)(produceTime * 1000.0 / rate);
    }

    public long GetProductTimeByAmount(ProduceOrderData order, long amount) =>
        (long)(GetGenerateRate(order) * amount / 1000.0);

    public long GetMaxProductAmount(ProduceOrderData order) => GetProductAmountByTime(order, GetOrderDuration(order));

    /// <exception cref="InvalidProduceOrderOrderTimeException">The time lies before the order.</exception>
    public long GetProductionTime(ProduceOrderData order, long time) =>
        time < order.orderTime
            ? throw new InvalidProduceOrderOrderTimeException(order.id, order.orderTime)
            : Math.Min(GetOrderDuration(order), time - order.orderTime);

    public long GetCurrentProductAmount(ProduceOrderData order, long time) =>
        GetProductAmountByTime(order, GetProductionTime(order, time));

    /// <summary>Nothing can be collected before the first unit is there.</summary>
    public long GetUncollectibleDuration(ProduceOrderData order) => Math.Max(
        (long)GetProduceConfig(order).uncollectible_duration * order.orderAmount / 1000,
        GetProductTimeByAmount(order, 1));

    public ProduceOrderData.eState GetOrderState(ProduceOrderData order, long time)
    {
        if (order.orderTime == 0)
        {
            return ProduceOrderData.eState.IDLE;
        }

        if (time - order.orderTime > GetOrderDuration(order))
        {
            return ProduceOrderData.eState.FULL;
        }

        return GetProductionTime(order, time) > GetUncollectibleDuration(order)
            ? ProduceOrderData.eState.GENERATING_COLLECTABLE
            : ProduceOrderData.eState.GENERATING_UNCOLLECTABLE;
    }

    /// <summary>Seconds until the order can be collected, or until it is full; null when it waits for neither.</summary>
    public long? GetTimeToNextState(ProduceOrderData order, long time) => GetOrderState(order, time) switch
    {
        ProduceOrderData.eState.GENERATING_COLLECTABLE => GetOrderDuration(order) - (time - order.orderTime),
        ProduceOrderData.eState.GENERATING_UNCOLLECTABLE => GetUncollectibleDuration(order) - (time - order.orderTime),
        _ => null,
    };

    /// <summary>What can be collected now; null when it is too early.</summary>
    public Item? IsCollectable(ProduceOrderData order, long time)
    {
        long produced = GetProductionTime(order, time);
        return produced < GetUncollectibleDuration(order) ? null : Product(order, GetProductAmountByTime(order, produced));
    }

    /// <summary>What collecting gives. Too early, it is the whole order, for the price of all the time that it still needs.</summary>
    /// <remarks>The time until something can be collected is short enough to be free, and the whole harvest would be too.</remarks>
    public Item Collect(ProduceOrderData order, long time, out Item? skipCost)
    {
        skipCost = null;
        if (IsCollectable(order, time) is { } item)
        {
            return item;
        }

        skipCost = GameConfigCollection.ComputeSkipCost(GetOrderDuration(order) - (time - order.orderTime));
        return Product(order, GetMaxProductAmount(order));
    }

    /// <exception cref="ProduceOrderCloseInvalidException">The order is idle.</exception>
    public void CloseOrder(ProduceOrderData order)
    {
        if (order.orderTime == 0)
        {
            throw new ProduceOrderCloseInvalidException();
        }

        order.orderTime = 0;
    }

    public long GetTotalMaxProductAmount() => Record.orders.Sum(GetMaxProductAmount);

    public long GetTotalCurrentProductAmount(long time) => Record.orders.Sum(order => GetCurrentProductAmount(order, time));

    /// <summary>What watching a video adds to an order.</summary>
    public Item GetAdsBonusById(string produceOrderId)
    {
        ProduceOrderData order =
            Get(produceOrderId) ?? throw new ValidationException($"there is no produce order {produceOrderId}");
        return Product(order, GetProduceConfig(order).ads_extra_amount);
    }

    public void RemoveTrialFarmOrdersOnMigration()
    {
        Record.orders.RemoveAll(order => order.id.Contains(TrialFarmMark, StringComparison.Ordinal));
        Record.customizeConfigs.RemoveAll(row => row.building_level_id.Contains(TrialFarmMark, StringComparison.Ordinal));
    }

    public void RemoveFoodFactroyOrdersOnMigration() => Record.orders.RemoveAll(order =>
        GameConfigCollection.GetBuildingConfig().GetWithLevelId(order.configBuildingLevelId)?.type == (int)BuildingType.FACTORY);

    private Item Product(ProduceOrderData order, long amount) =>
        GameConfigCollection.GetItemFactory().SpawnItem(GetOrderItemID(order), amount);
}
