using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>A kind of building.</summary>
[SerializableDataClass]
public sealed class BuildingConfigItem : SerializableDataBase
{
    [SerializableDataField("id")]
    public string id { get; init; } = "";

    /// <summary>Tells the rows apart for whoever writes them; nothing reads it.</summary>
    [SerializableDataField("name")]
    public string name { get; init; } = "";

    /// <summary>A <see cref="BuildingType"/>.</summary>
    [SerializableDataField("type")]
    public int type { get; init; }

    /// <summary>Level n at index n − 1.</summary>
    [SerializableDataField("levels")]
    public List<BuildingLevelConfigItem> levels { get; init; } = [];

    /// <summary>Player levels at which the shop allows one more.</summary>
    [SerializableDataField("cap_level")]
    public List<int>? cap_level { get; init; } = [];

    /// <summary>The level that the shop sells.</summary>
    public BuildingLevelConfigItem GetShopItem() => levels[0];

    public BuildingLevelConfigItem GetLevelConfig(int level) => levels[level - 1];

    public ItemDesc[] GetCosts(int buildingLevel) => [.. GetLevelConfig(buildingLevel).cost];

    /// <summary>Whether reaching <paramref name="playerLevel"/> opens this level of the building.</summary>
    public bool PlayerUnlockLevel(int playerLevel, int buildingLevel) =>
        GetLevelConfig(buildingLevel).unlock_level == playerLevel;

    /// <summary>Whether reaching <paramref name="playerLevel"/> allows one more of this kind.</summary>
    public bool PlayerUnlockNextOne(int playerLevel) => cap_level?.Contains(playerLevel) == true;
}

/// <summary>One level of a kind of building.</summary>
[SerializableDataClass]
public sealed class BuildingLevelConfigItem : SerializableDataBase
{
    [SerializableDataField("id")]
    public string id { get; init; } = "";

    [SerializableDataField("loc_name")]
    public string loc_name { get; init; } = "";

    /// <summary>Tells the rows apart for whoever writes them; nothing reads it.</summary>
    [SerializableDataField("building_id")]
    public string building_id { get; init; } = "";

    [SerializableDataField("building_level")]
    public int building_level { get; init; }

    /// <summary>Player level needed.</summary>
    [SerializableDataField("unlock_level")]
    public int unlock_level { get; init; }

    /// <summary>Village area that must be open.</summary>
    [SerializableDataField("unlock_area_id")]
    public int unlock_area_id { get; init; }

    [SerializableDataField("display_order")]
    public int display_order { get; init; }

    /// <summary>1: bought in the shop.</summary>
    [SerializableDataField("from")]
    public int from { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("is_fixed")]
    public bool is_fixed { get; init; }

    /// <summary>Seconds.</summary>
    [SerializableDataField("construct_time")]
    public int construct_time { get; init; }

    [SerializableDataField("cost")]
    public List<ItemDesc> cost { get; init; } = [];

    /// <summary>Price of this level while the building is still locked.</summary>
    [SerializableDataField("unlock_cost")]
    public List<ItemDesc> unlock_cost { get; init; } = [];

    [SerializableDataField("unlock_rewards")]
    public List<ItemDesc> unlock_rewards { get; init; } = [];

    /// <summary>Model, icon and grid shape.</summary>
    [SerializableDataField("visual_id")]
    public string visual_id { get; init; } = "";

    /// <summary>False ends the ladder of levels.</summary>
    [SerializableDataField("enable")]
    public bool enable { get; init; }

    /// <summary>Given when the construction is finished.</summary>
    [SerializableDataField("bonus")]
    public List<ItemDesc> bonus { get; init; } = [];

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("prosperity_point")]
    public int prosperity_point { get; init; }

    public bool FromShop() => from == 1;

    public bool IsRemoved() => !enable;
}
