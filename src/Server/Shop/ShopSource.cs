using Dorvane.BaseGame.Shop;

namespace ZOLT.Server;

/// <summary>The shop as it is authored.</summary>
internal sealed record ShopSource
{
    public Dictionary<string, List<string>> Categories { get; init; } = [];

    public List<PromotionSource> Promotions { get; init; } = [];

    public LoserPackSource LoserPacks { get; init; } = new();

    public Dictionary<string, OfferSource> Offers { get; init; } = [];

    /// <param name="begin">Unix seconds from which promotions count.</param>
    public SharkShopData ToRecord(long begin) => new()
    {
        categories = Categories.ToDictionary(
            category => category.Key,
            category => new SharkShopCategory { categoryName = category.Key, slots = Slots(category.Key, category.Value) }),
        promotionEvents = Promotions.ConvertAll(promotion => new SharkShopPromotionEvent
        {
            eventName = promotion.Name,
            categoryName = promotion.Category,
            slots = Slots(promotion.Category, promotion.Offers),
            BeginTime = begin,
            EndTime = ActivityText.EndOf(begin),
            EnableLocalTime = true,
            Activities = promotion.Windows.ConvertAll(ActivityText.Read),
        }),
        offers = Offers.ToDictionary(offer => offer.Key, offer => offer.Value.ToRecord(offer.Key)),
    };

    /// <remarks>A promotion's offers take the category's places in their order, so both name the places alike.</remarks>
    private Dictionary<string, SharkShopSlot> Slots(string category, List<string> offers) => offers
        .Select((offer, place) => new SharkShopSlot
        {
            slotId = $"{category}-{place + 1}",
            offerId = Offers.ContainsKey(offer) ? offer : throw new InvalidDataException($"The shop has no offer {offer}"),
        })
        .ToDictionary(slot => slot.slotId!);
}

/// <summary>What is offered after a lost duel.</summary>
internal sealed record LoserPackSource
{
    /// <summary>The species on offer have so many.</summary>
    public int Stars { get; init; }

    /// <summary>How long an offer stays open.</summary>
    public int Seconds { get; init; }
}

/// <summary>Other offers in a category for a time.</summary>
internal sealed record PromotionSource
{
    public string Name { get; init; } = "";

    public string Category { get; init; } = "";

    public List<string> Windows { get; init; } = [];

    public List<string> Offers { get; init; } = [];
}

/// <summary>Something to buy: item ids and amounts.</summary>
internal sealed record OfferSource
{
    public Dictionary<string, int>? Price { get; init; }

    public Dictionary<string, int> Gives { get; init; } = [];

    /// <summary>How much of the first item's amount comes on top of the usual, to be shown.</summary>
    public int Bonus { get; init; }

    /// <summary>How often one player can have what the store sells.</summary>
    public StoreLimit Limit { get; init; }

    public SharkShopOffer ToRecord(string id) => new()
    {
        offerId = id,
        offerType = Price is null ? SharkShopOfferType.IAP : SharkShopOfferType.InGameItem,
        iapCost = Price is null ? new() { bundleId = id } : null,
        inGameItemCost = Price is null ? null : new() { items = Items(Price) },
        reward = new() { items = Items(Gives) },
        bonus = Bonus,
        tags = Price is null ? [Limit.ToString()] : [],
    };

    private static List<SharkShopOfferInGameItem> Items(Dictionary<string, int> items) =>
        [.. items.Select(item => new SharkShopOfferInGameItem { itemId = item.Key, itemAmount = item.Value })];
}

/// <summary>How often one player can have an offer of the store.</summary>
internal enum StoreLimit
{
    Daily,
    Weekly,
    Once,
}
