/*
 * Holds normal and giant foods in one table, indexed both by their own id and by the normal food
 * they derive from. A filled base_item_id is what makes a food giant.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>What sharks eat.</summary>
[GameConfig("Food")]
public class FoodConfig : GameConfigWithElement<FoodConfigItem>
{
    private readonly RowIndex<string, FoodConfigItem> byId = new(row => row.id);
    private readonly RowIndex<string, FoodConfigItem> byBase = new(row => row.base_item_id);

    public FoodConfigItem? Get(string? id) => byId.Find(elements, id);

    /// <summary>
    /// This is the table's own list, not a copy; changing it would change later lookups.
    /// </summary>
    public List<FoodConfigItem> GetAll() => elements;

    /// <summary>
    /// An unknown id also gives false, so false does not prove a normal food.
    /// </summary>
    public bool IsGiantFood(string? id) => !string.IsNullOrEmpty(Get(id)?.base_item_id);

    public FoodConfigItem? GetGiantFoodByNormalFoodId(string? normalFoodId) => byBase.Find(elements, normalFoodId);
}

[SerializableDataClass]
public sealed class FoodConfigItem : SerializableDataBase
{
    [SerializableDataField("id")]
    public string id { get; init; } = "";

    /// <summary>Experience that one unit gives.</summary>
    [SerializableDataField("exp")]
    public int exp { get; init; }

    /// <summary>For a giant food, its normal food.</summary>
    [SerializableDataField("base_item_id")]
    public string base_item_id { get; init; } = "";
}
