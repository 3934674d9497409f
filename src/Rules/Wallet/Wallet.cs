using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The player's currencies and privilege coupons.</summary>
[SerializableDataClass("Wallet")]
public sealed class Wallet : GameData
{
    /// <summary>Amount by currency item id; a missing entry means 0.</summary>
    [SerializableDataField("currency_list")]
    public Dictionary<string, int> currencyList = [];

    /// <summary>One entry for each coupon held; an id may stand here several times.</summary>
    [SerializableDataField("privilege_items")]
    public List<string> privilege_items = [];
}
