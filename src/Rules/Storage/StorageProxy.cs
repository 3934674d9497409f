using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The player's stored goods, and the room that the storage buildings give them.</summary>
public sealed class StorageProxy : RecordProxy<StorageData>
{
    private FoodConfig foodConfig = null!;
    private StorageConfig storageConfig = null!;
    private bool isCapacityCheckActive = true;

    /// <summary>False while things are given that must always arrive: <see cref="GiveBeyondCapacity{T}"/>.</summary>
    public bool IsCapacityCheckActive
    {
        get => isCapacityCheckActive;
        set
        {
            isCapacityCheckActive = value;
            DataOwner?.OnPlayerDataUpdated(
                PlayerDataUpdateEventConst.ERROR_DETECTION_STORAGE_CAPACITY_CHECK_ACTIVE_CHANGED);
        }
    }

    public override void OnMigration()
    {
        if (Record.ConfigMigrationVersion <= StorageData.ConfigMigrationVersionMergeAllFood)
        {
            Record.ConfigMigrationVersion++;
        }
    }

    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        storageConfig = gameConfigCollection.GetStorageConfig();
        foodConfig = gameConfigCollection.GetFoodConfig();
    }

    /// <summary>Gives something that must arrive whether there is room for it or not.</summary>
    public T GiveBeyondCapacity<T>(Func<T> give)
    {
        bool wasActive = isCapacityCheckActive;
        IsCapacityCheckActive = false;
        try
        {
            return give();
        }
        finally
        {
            IsCapacityCheckActive = wasActive;
        }
    }

    public StorageConfig.StockType GetItemStockType(string itemId) =>
        foodConfig.IsGiantFood(itemId) ? StorageConfig.StockType.GIANT_FOOD : StorageConfig.StockType.DEFAULT;

    public long GetItemAmount(string itemId) => Record.items.GetValueOrDefault(itemId)?.amount ?? 0;

    /// <summary>Adds an amount of either sign. A store that is full to the last number stays full.</summary>
    public void AddItem(string itemId, long amount)
    {
        long held = GetItemAmount(itemId);
        long sum = amount > 0 && held > long.MaxValue - amount ? long.MaxValue : held + amount;
        Record.items[itemId] = new ItemDesc(itemId, sum);
    }

    /// <summary>The amounts of all goods of one kind together.</summary>
    public long GetTotalItems(StorageConfig.StockType stockType)
    {
        long total = 0;
        foreach (ItemDesc item in Record.items.Values)
        {
            if (GetItemStockType(item.id) == stockType)
            {
                total += item.amount;
            }
        }

        return total;
    }

    /// <summary>The amounts of all goods that share a store with this one.</summary>
    public long GetTotalItems(string itemId) => GetTotalItems(GetItemStockType(itemId));

    public Dictionary<string, ItemDesc> GetAll() => Record.items;

    public Dictionary<string, ItemDesc> GetAll(StorageConfig.StockType stockType) =>
        new(Record.items.Where(entry => GetItemStockType(entry.Key) == stockType));

    public void ClearAll() => Record.items.Clear();

    public int GetStorageLevel(StorageConfig.StockType stockType) => Building(stockType)?.Level ?? 0;

    /// <summary>0 without the storage building. Only a number above 0 is a limit.</summary>
    public int GetCapacity(StorageConfig.StockType stockType) => Capacity(Building(stockType)?.LevelConfig);

    public int GetCapacity(string itemId) => GetCapacity(GetItemStockType(itemId));

    public bool HasCapacityLimit(StorageConfig.StockType stockType) => GetCapacity(stockType) > 0;

    /// <summary>The capacity after the next upgrade; at the highest level the present one.</summary>
    public int GetNextCapacity(StorageConfig.StockType stockType)
    {
        BuildingData? building = Building(stockType);
        return Capacity((building?.NextLevelIllusion ?? building)?.LevelConfig);
    }

    /// <summary>The store holds more than its limit. One that is filled exactly takes one more load.</summary>
    public bool IsFull(StorageConfig.StockType stockType) =>
        HasCapacityLimit(stockType) && GetTotalItems(stockType) > GetCapacity(stockType);

    /// <summary>Whether the building of a kind of goods can take some in.</summary>
    public StorageState GetState(StorageConfig.StockType stockType)
    {
        if (Building(stockType) is not { } building || !building.IsWorking())
        {
            return StorageState.NotWorking;
        }

        return !IsFull(stockType) ? StorageState.Ready : building.Level >= building.MaxLevel ? StorageState.MaxFull : StorageState.Full;
    }

    public long GetFoodHoldingCount() => GetItemAmount(ItemTypeConfig.CurrencyFood);

    private int Capacity(BuildingLevelConfigItem? level) =>
        level is null ? 0 : storageConfig.Get(level.id)?.capacity ?? 0;

    private BuildingData? Building(StorageConfig.StockType stockType)
    {
        string configId = BuildingConfig.GetBuildingConfigIdByStorageStockType(stockType);
        return DataOwner!.GetBuildings().GetAll().Find(building => building.ConfigId == configId);
    }
}

/// <summary>What a storage building can take in.</summary>
public enum StorageState
{
    Ready,

    /// <summary>There is no such building, or it is being built or upgraded.</summary>
    NotWorking,

    Full,

    /// <summary>Full, and no upgrade gives it more room.</summary>
    MaxFull,
}
