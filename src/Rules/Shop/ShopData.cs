using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The player's first purchase and the promotions offered.</summary>
[SerializableDataClass("ShopData")]
public sealed class ShopData : GameData
{
    /// <summary>The version before promotions moved into the shared rules.</summary>
    public const int MigratePromotionPackLogicToSharedCode = 0;

    [SerializableDataField("version")]
    public int version;

    /// <summary>The offer of the first purchase: one entry at most.</summary>
    [SerializableDataField("first_purchase")]
    public List<string> firstPurchase = [];

    /// <summary>Promotions that the player has seen.</summary>
    [SerializableDataField("promotion_packages")]
    public List<PromotionPackageData> promoitionPackages = [];

    /// <summary>Promotions that the rules offer now.</summary>
    [SerializableDataField("pending_promotion_packs")]
    public PendingPromotionPacks pendingPromoitionPacks = new();

    /// <summary>The player has paid at least once.</summary>
    public bool IsPaied() => firstPurchase.Count > 0;

    /// <summary>Whether an offer was the first purchase.</summary>
    public bool IsPurchased(string offerId) => firstPurchase.Contains(offerId);
}

/// <summary>A promotion that was shown to the player, one for each promotion id.</summary>
[SerializableDataClass("PromotionPackageData")]
public sealed class PromotionPackageData : SerializableDataBase
{
    [SerializableDataField("offer_id")]
    public string? offer_id;

    [SerializableDataField("promotion_id")]
    public string? promotion_id;

    /// <summary>Length of the offer in seconds.</summary>
    [SerializableDataField("interval")]
    public int interval;

    /// <summary>The promotion's category by name.</summary>
    [SerializableDataField("type")]
    public string? type;

    /// <summary>Server seconds at which the offer last opened.</summary>
    [SerializableDataField("timestamp")]
    public long timestamp;

    [SerializableDataField("purchased")]
    public bool purchased;
}
