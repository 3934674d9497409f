/*
 * Holds the table of village areas and finds one by its id, through an index that is handed the
 * rows anew with each call. The table only describes level, prices and rewards; choosing and
 * charging a price is left to the caller.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The areas of the village, which open one after the other.</summary>
[GameConfig("Area")]
public class AreaConfig : GameConfigWithElement<AreaConfigItem>
{
    private readonly RowIndex<int, AreaConfigItem> byId = new(row => row.areaId);

    public AreaConfigItem? Get(int areaId) => byId.Find(elements, areaId);
}

[SerializableDataClass]
public sealed class AreaConfigItem : SerializableDataBase
{
    /// <summary>Counted from 1.</summary>
    [SerializableDataField("areaId")]
    public int areaId { get; init; }

    [SerializableDataField("playerLevel")]
    public int playerLevel { get; init; }

    /// <summary>
    /// The price once playerLevel is reached; below that level forceCost applies instead.
    /// </summary>
    [SerializableDataField("cost")]
    public ItemDesc cost { get; init; } = new();

    /// <summary>Price below the needed level.</summary>
    [SerializableDataField("forceCost")]
    public ItemDesc forceCost { get; init; } = new();

    [SerializableDataField("unlock_rewards")]
    public List<ItemDesc> unlock_rewards { get; init; } = [];
}
