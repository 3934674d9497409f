using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Prices by the sum of the parents' stars.</summary>
[GameConfig("BreedCost")]
public class BreedCostConfig : GameConfigWithElement<BreedCostConfigItem>
{
    private readonly RowIndex<int, BreedCostConfigItem> bySum = new(row => row.sum_rarity);

    public BreedCostConfigItem? Get(int sumRarity) => bySum.Find(elements, sumRarity);
}

[SerializableDataClass]
public sealed class BreedCostConfigItem : SerializableDataBase
{
    [SerializableDataField("sum_rarity")]
    public int sum_rarity { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("breeding_costs")]
    public List<ItemDesc> breeding_costs { get; init; } = [];

    /// <summary>The first entry counts. Nothing reads it.</summary>
    [SerializableDataField("retry_costs")]
    public List<ItemDesc> retry_costs { get; init; } = [];

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("world_breeding_costs")]
    public List<ItemDesc> world_breeding_costs { get; init; } = [];
}
