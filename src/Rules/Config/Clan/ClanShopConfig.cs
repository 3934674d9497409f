using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>What the clan shop sells.</summary>
[GameConfig("ClanShop")]
public class ClanShopConfig : GameConfigWithElement<ClanShopConfigItem>
{
    public List<ClanShopConfigItem> GetAll() => elements;

    public bool IsItemAvailableInClanShop(string? id) => elements.Exists(row => row.item_id == id);
}

[SerializableDataClass]
public sealed class ClanShopConfigItem : SerializableDataBase
{
    [SerializableDataField("item_id")]
    public string item_id { get; init; } = "";
}
