/*
 * Lists the items on sale in the clan shop and tests whether an item is among them. Rows carry
 * only an item id, so prices must come from elsewhere.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>What the clan shop sells.</summary>
[GameConfig("ClanShop")]
public class ClanShopConfig : GameConfigWithElement<ClanShopConfigItem>
{
    private readonly RowIndex<string, ClanShopConfigItem> byItemId = new(row => row.item_id);

    /// <summary>
    /// The table's own list; treat it as read-only.
    /// </summary>
    public List<ClanShopConfigItem> GetAll() => elements;

    public bool IsItemAvailableInClanShop(string? id) => byItemId.Find(elements, id) != null;
}

[SerializableDataClass]
public sealed class ClanShopConfigItem : SerializableDataBase
{
    [SerializableDataField("item_id")]
    public string item_id { get; init; } = "";
}
