using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The goods in the player's storage.</summary>
[SerializableDataClass("StorageData")]
public sealed class StorageData : GameData
{
    public const int ConfigMigrationVersionMergeAllFood = 0;

    /// <summary>One entry for each item ever stored, by item id.</summary>
    [SerializableDataField("items")]
    public Dictionary<string, ItemDesc> items = [];

    [SerializableDataField("config_mver")]
    public int ConfigMigrationVersion;
}
