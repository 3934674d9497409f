using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Shop;

/// <summary>What an offer is paid with, or which pack it is.</summary>
public enum SharkShopOfferType
{
    /// <summary>Bought in the platform's store.</summary>
    IAP = 0,

    InGameItem = 1,
    SecondaryShopOffer = 1,
    LoserPack = 2,
    LevelPack = 3,
}

/// <summary>Something to buy: its price and what it gives.</summary>
[SerializableDataClass("SharkShopOffer")]
public sealed class SharkShopOffer : SerializableDataBase
{
    [SerializableDataField("offer_id")]
    public string? offerId;

    [SerializableDataField("offer_type", EnumSerializeMethod = SerializeMethod.AsInt)]
    public SharkShopOfferType offerType;

    [SerializableDataField("tags")]
    public List<string> tags = [];

    [SerializableDataField("iap_cost")]
    public SharkShopOfferIapCost? iapCost;

    [SerializableDataField("in_game_item_cost")]
    public SharkShopOfferInGameItemCost? inGameItemCost;

    [SerializableDataField("reward")]
    public SharkShopOfferReward? reward = new();

    [SerializableDataField("bonus")]
    public int bonus;
}

/// <summary>A price in the platform's store.</summary>
[SerializableDataClass("SharkShopOfferIapCost")]
public sealed class SharkShopOfferIapCost : SerializableDataBase
{
    /// <summary>The store's product id.</summary>
    [SerializableDataField("bundle_id")]
    public string? bundleId;
}

/// <summary>A price in the game's own goods.</summary>
[SerializableDataClass("SharkShopOfferInGameItemCost")]
public sealed class SharkShopOfferInGameItemCost : SerializableDataBase
{
    [SerializableDataField("items")]
    public List<SharkShopOfferInGameItem> items = [];
}

/// <summary>What the buyer gets.</summary>
[SerializableDataClass("SharkShopOfferReward")]
public sealed class SharkShopOfferReward : SerializableDataBase
{
    [SerializableDataField("items")]
    public List<SharkShopOfferInGameItem> items = [];
}

/// <summary>An amount of one item.</summary>
[SerializableDataClass("SharkShopOfferInGameItem")]
public sealed class SharkShopOfferInGameItem : SerializableDataBase
{
    [SerializableDataField("item_id")]
    public string? itemId;

    [SerializableDataField("item_amount")]
    public int itemAmount;
}
