using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The food factories a player may build.</summary>
[SerializableDataClass("FoodFactoryCollection")]
public sealed class FoodFactoryCollection : GameData
{
    /// <summary>Building ids in the order in which they were unlocked.</summary>
    [SerializableDataField("collections")]
    public List<string> collections = [];

    /// <summary>One entry for each sold factory that is being rebuilt.</summary>
    [SerializableDataField("sold_collections")]
    public List<FoodFactorySoldStatus> soldCollections = [];
}

[SerializableDataClass("FoodFactorySoldStatus")]
public sealed class FoodFactorySoldStatus : SerializableDataBase
{
    [SerializableDataField("level")]
    public int currentLevel;

    [SerializableDataField("max_level")]
    public int maxLevel;
}
