using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>One building of the village, and the rules of its construction, upgrade and sale.</summary>
[SerializableDataClass("BuildingData")]
public sealed class BuildingData : SerializableDataBase
{
    private const float SellRatio = 0.1f;

    [SerializableDataField("version")]
    public int version;

    [SerializableDataField("uid")]
    private string? uid;

    [SerializableDataField("level")]
    private int level;

    [SerializableDataField("config_id")]
    private string configId = "";

    [SerializableDataField("state")]
    public BuildingDataState state;

    /// <summary>Server seconds at which the running construction or upgrade started.</summary>
    [SerializableDataField("construct_time")]
    private long construct_time;

    /// <summary>The first construction has been claimed.</summary>
    [SerializableDataField("usable")]
    private bool usable;

    [SerializableDataField("pos")]
    private BuildingPosition pos = new();

    private BuildingConfigItem? config;
    private ItemFactory? itemFactory;

    /// <summary>Unique among the player's buildings; null for a building that is only shown.</summary>
    public string? Id
    {
        get => uid;
        set => uid = value;
    }

    /// <summary>The building's row in the building table.</summary>
    public string ConfigId
    {
        get => configId;
        set => configId = value;
    }

    /// <summary>Counted from 1.</summary>
    public int Level
    {
        get => level;
        set => level = value;
    }

    public BuildingPosition Position => pos;

    public long ConstructTime => construct_time;

    public int Type => Config.type;

    /// <summary>The name of the building's <see cref="BuildingType"/>, if it has one.</summary>
    public string? BuildingTypeString => Enum.GetName((BuildingType)Config.type);

    public BuildingLevelConfigItem LevelConfig => Config.levels[level - 1];

    public BuildingLevelConfigItem RootLevelConfig => Config.levels[0];

    /// <summary>A text key.</summary>
    public string Name => LevelConfig.loc_name;

    public string VisualId => LevelConfig.visual_id;

    public int PlayerLevelForUnlock => LevelConfig.unlock_level;

    /// <summary>The levels up to the first one that is switched off.</summary>
    public int MaxLevel
    {
        get
        {
            int disabled = Config.levels.FindIndex(row => !row.enable);
            return disabled < 0 ? Config.levels.Count : disabled;
        }
    }

    /// <summary>Given when a construction is finished.</summary>
    public List<Item> Bonus => LevelConfig.bonus.ConvertAll(ItemFactory.SpawnItem);

    /// <summary>The building one level up, to be shown; null at the highest level.</summary>
    public BuildingData? NextLevelIllusion => level >= MaxLevel
        ? null
        : new BuildingData { configId = configId, config = config, itemFactory = itemFactory, level = level + 1 };

    private BuildingConfigItem Config =>
        config ?? throw new InvalidOperationException($"Building {uid} of kind {configId} has no row");

    private ItemFactory ItemFactory =>
        itemFactory ?? throw new InvalidOperationException($"Building {uid} is not bound to the tables");

    /// <returns>False when the building table has no such kind; then no rule of the building can be asked.</returns>
    public bool Init(GameConfigCollection configs)
    {
        config = configs.GetBuildingConfig().Get(configId);
        itemFactory = configs.GetItemFactory();
        return config is not null;
    }

    public bool IsLocked() => state == BuildingDataState.LOCK;

    public bool IsWorking() => state == BuildingDataState.WORKING;

    public bool CanUse() => usable;

    /// <summary>Seconds that the running construction takes in all.</summary>
    public int CostTime()
    {
        if (!usable)
        {
            return LevelConfig.construct_time;
        }

        return level > MaxLevel || level >= Config.levels.Count ? 0 : Config.levels[level].construct_time;
    }

    /// <summary>Seconds left; negative once the time has run out.</summary>
    public int ConstructLeftTime(long serverTime) =>
        (int)Math.Clamp(CostTime() + construct_time - serverTime, int.MinValue, int.MaxValue);

    public bool InConstructing(long serverTime) =>
        state == BuildingDataState.CONSTRUCTING && ConstructLeftTime(serverTime) > 0;

    public bool InUpgrading(long serverTime) => usable && InConstructing(serverTime);

    public bool CanClaim(long serverTime) =>
        state == BuildingDataState.CONSTRUCTING && ConstructLeftTime(serverTime) < 1;

    public void StartConstruct(long actionTime)
    {
        state = BuildingDataState.CONSTRUCTING;
        construct_time = actionTime;
    }

    /// <returns>False at the highest level; then nothing has changed.</returns>
    public bool Upgrade(long actionTime)
    {
        if (level >= MaxLevel)
        {
            return false;
        }

        StartConstruct(actionTime);
        return true;
    }

    /// <summary>Whether the next claim raises the level.</summary>
    public bool WillLevelUp() => state == BuildingDataState.CONSTRUCTING && usable && level < MaxLevel;

    /// <summary>Ends a construction. The timer is not asked: callers ask <see cref="CanClaim"/> first.</summary>
    public void Claim()
    {
        if (usable && level < MaxLevel)
        {
            level++;
        }
        else
        {
            usable = true;
        }

        state = BuildingDataState.WORKING;
    }

    /// <summary>Starts a locked building's construction once the player has come far enough.</summary>
    public void CheckAndUnlockBuilding(int playerLevel, int unlockAreaProgress, long actionTime)
    {
        if (state == BuildingDataState.LOCK
            && playerLevel >= LevelConfig.unlock_level
            && unlockAreaProgress >= LevelConfig.unlock_area_id)
        {
            StartConstruct(actionTime);
        }
    }

    /// <param name="index">Counted from 0.</param>
    public BuildingLevelConfigItem? GetLevelDataByLevel(int index) =>
        index < 0 || index >= MaxLevel ? null : Config.levels[index];

    /// <summary>A tenth of the coins that construction and upgrades have cost, a running upgrade included.</summary>
    public Item GetSellPrice(long serverTime)
    {
        long paid = RootLevelConfig.cost is [{ id: ItemTypeConfig.Coin } first, ..] ? first.amount : 0;
        int levels = level + (InUpgrading(serverTime) ? 1 : 0);
        for (int i = 1; i < levels; i++)
        {
            paid += Config.levels[i].cost.Find(cost => cost.id == ItemTypeConfig.Coin)?.amount ?? 0;
        }

        return ItemFactory.SpawnItem(ItemTypeConfig.Coin, (long)(paid * SellRatio));
    }

    public bool CanSell() =>
        Config.type == (int)BuildingType.FACTORY || BuildingConfig.SellableBuildingIds.Contains(configId);

    public void SetPosition(GridPos cell) => pos = new BuildingPosition(cell);
}

public enum BuildingDataState
{
    /// <summary>Waits for its unlock conditions.</summary>
    LOCK = 0,

    /// <summary>A construction or an upgrade runs.</summary>
    CONSTRUCTING = 1,

    WORKING = 2,
}
