using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Every item that a player can own, gain or spend.</summary>
[GameConfig("Item")]
public class ItemConfig : GameConfigWithElement<ItemConfigItem>
{
    private readonly RowIndex<string, ItemConfigItem> byId = new(row => row.id);

    public ItemConfigItem? Get(string itemId) => byId.Find(elements, itemId);
}

[SerializableDataClass("ItemConfigItem")]
public sealed class ItemConfigItem : SerializableDataBase
{
    [SerializableDataField("id")]
    public string id { get; init; } = "";

    /// <summary>The item's internal name; sharks are also shown by it.</summary>
    [SerializableDataField("name")]
    public string name { get; init; } = "";

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("type_id")]
    public string type_id { get; init; } = "";

    /// <summary>What the item stands for, read by type: a pack, a building, a breed, a portrait frame.</summary>
    [SerializableDataField("type_obj")]
    public string type_obj { get; init; } = "";

    /// <summary>A number read by type: a boost's rate, a time in seconds, a shark's level.</summary>
    [SerializableDataField("type_para")]
    public string type_para { get; init; } = "";

    [SerializableDataField("icon")]
    public string icon { get; init; } = "";

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("quality")]
    public string quality { get; init; } = "";

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("level_type")]
    public string level_type { get; init; } = "";

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("required_level")]
    public int required_level { get; init; }

    /// <summary>The prices of 1000 units by <see cref="Price"/>; an item that is not for sale has one entry.</summary>
    [SerializableDataField("price")]
    public List<ItemDesc> price { get; init; } = [];

    /// <summary>The places in <see cref="price"/>.</summary>
    public enum Price
    {
        SC = 0,
        HC = 1,
        SELL = 2,
    }
}
