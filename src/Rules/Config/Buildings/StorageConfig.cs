using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>How much each level of a storage building holds.</summary>
[GameConfig("Storage")]
public class StorageConfig : GameConfigWithElement<StorageConfigItem>
{
    /// <summary>Kinds of stock that are stored apart.</summary>
    public enum StockType
    {
        DEFAULT = 0,
        GIANT_FOOD = 1,
    }

    private readonly RowIndex<string, StorageConfigItem> byLevelId = new(row => row.building_level_id);

    public StorageConfigItem? Get(string? buildingLevelId) => byLevelId.Find(elements, buildingLevelId);
}

[SerializableDataClass]
public sealed class StorageConfigItem : SerializableDataBase
{
    [SerializableDataField("building_level_id")]
    public string building_level_id { get; init; } = "";

    /// <summary>0 or less: no limit.</summary>
    [SerializableDataField("capacity")]
    public int capacity { get; init; }
}
