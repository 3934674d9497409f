using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The sharks that fight for one side.</summary>
[SerializableDataClass("BattleFishList")]
public sealed class BattleFishList : SerializableDataBase
{
    [SerializableDataField("fishes")]
    public List<FishData> battleFishes = new(3);

    public BattleFishList()
    {
    }

    /// <summary>Keeps the list itself.</summary>
    public BattleFishList(List<FishData> battleFishes) => this.battleFishes = battleFishes;

    public BattleFishList(FishData[] battleFishes) => this.battleFishes = [.. battleFishes];
}
