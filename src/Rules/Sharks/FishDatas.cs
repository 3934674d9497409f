using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Every creature of a player, in the order in which it arrived.</summary>
[SerializableDataClass("FishDatas")]
public sealed class FishDatas : GameData
{
    public const int ConfigMigrationVersionResyncFoodFactoryCollectionUnlock = 0;

    [SerializableDataField("fishes")]
    public List<FishData> fishes = [];

    [SerializableDataField("animals")]
    public List<SeaAnimalData> seaAnimals = [];

    [SerializableDataField("config_mver")]
    public int ConfigMigrationVersion;
}
