using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>What a new player starts with.</summary>
[GameConfig("InitData")]
public class InitDataConfig : GameConfigWithElement<InitDataConfigItem>
{
    [GameConfigItem("buildings")]
    protected List<InitBuildingConfigItem> buildings = [];

    public List<InitBuildingConfigItem> Buildings => buildings;
}

[SerializableDataClass]
public sealed class InitDataConfigItem : SerializableDataBase
{
    /// <summary>Tells the rows apart for whoever writes them; nothing reads it.</summary>
    [SerializableDataField("name")]
    public string name { get; init; } = "";

    [SerializableDataField("item_desc")]
    public ItemDesc item_desc { get; init; } = new();
}

/// <summary>A building that stands at the start, with its cell.</summary>
[SerializableDataClass]
public sealed class InitBuildingConfigItem : SerializableDataBase
{
    [SerializableDataField("building_id")]
    public string building_id { get; init; } = "";

    [SerializableDataField("building_level")]
    public int building_level { get; init; }

    [SerializableDataField("pos_x")]
    public int pos_x { get; init; }

    [SerializableDataField("pos_y")]
    public int pos_y { get; init; }
}
