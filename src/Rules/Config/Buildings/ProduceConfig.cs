/*
 * Lists the products of building levels and finds them by level, by level and product number, or
 * by item. There is no index: each lookup walks the rows from the start, so its cost grows with
 * the table. The single lookup gives null when nothing fits, the list lookups an empty list.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>What each level of a producing building makes.</summary>
[GameConfig("Produce")]
public class ProduceConfig : GameConfigWithElement<ProduceConfigItem>
{
    /// <summary>
    /// Both parts of the key must match, since serial_id starts again at 0 for each level. If a
    /// level has products 0, 1 and 2, asking for 3 gives null.
    /// </summary>
    public ProduceConfigItem? GetByBuildingLevelId(string? building_level_id, int serial_id)
    {
        foreach (ProduceConfigItem row in elements)
        {
            if (row.serial_id == serial_id && row.building_level_id == building_level_id)
            {
                return row;
            }
        }

        return null;
    }

    /// <summary>
    /// FindAll builds a new list in table order, so callers may sort or trim it without changing
    /// the table; the rows in it are shared.
    /// </summary>
    public List<ProduceConfigItem> GetAllByBuildingLevelId(string? building_level_id) =>
        elements.FindAll(row => row.building_level_id == building_level_id);

    /// <summary>
    /// Goes from a product back to the levels that make it, so the result can span several
    /// buildings.
    /// </summary>
    public List<ProduceConfigItem> GetByItemID(string? item_id) => elements.FindAll(row => row.item_id == item_id);
}

/// <remarks>Times are in milliseconds.</remarks>
[SerializableDataClass]
public sealed class ProduceConfigItem : SerializableDataBase
{
    [SerializableDataField("building_level_id")]
    public string building_level_id { get; init; } = "";

    /// <summary>Number of the product within the building level, from 0.</summary>
    [SerializableDataField("serial_id")]
    public int serial_id { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("order_limit")]
    public int order_limit { get; init; }

    [SerializableDataField("item_id")]
    public string item_id { get; init; } = "";

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("produce_name")]
    public string produce_name { get; init; } = "";

    /// <summary>Time for one unit.</summary>
    [SerializableDataField("generate_rate")]
    public double generate_rate { get; init; }

    /// <summary>Length of one run.</summary>
    [SerializableDataField("generate_duration")]
    public int generate_duration { get; init; }

    [SerializableDataField("uncollectible_duration")]
    public int uncollectible_duration { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("capacity")]
    public long capacity { get; init; }

    [SerializableDataField("ads_extra_amount")]
    public int ads_extra_amount { get; init; }
}
