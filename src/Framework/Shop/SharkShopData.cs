/*
 * Holds the shop's catalogue as records that are serialized under the names in their attributes.
 * Slots refer to offers by id only: to show a page, code takes a category, walks its slots and
 * resolves each slot's offerId through GetOffer, which may give null. Enumerating the catalogue
 * yields its categories, and enumerating a category yields its slots.
 */
using System.Collections;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Shop;

/// <summary>The shop's catalogue: what is offered, and where on the pages it stands.</summary>
[SerializableDataClass("SharkShopData")]
public sealed class SharkShopData : SerializableDataBase, IEnumerable<SharkShopCategory>
{
    [SerializableDataField("categories")]
    public Dictionary<string, SharkShopCategory> categories = [];

    [SerializableDataField("offers")]
    public Dictionary<string, SharkShopOffer> offers = [];

    [SerializableDataField("promotion_events")]
    public List<SharkShopPromotionEvent> promotionEvents = [];

    /// <summary>
    /// Null and empty ids are answered before the dictionary is asked, because a null key would
    /// make the lookup throw.
    /// </summary>
    public SharkShopOffer? GetOffer(string? offerId) =>
        string.IsNullOrEmpty(offerId) ? null : offers.GetValueOrDefault(offerId);

    /// <summary>
    /// Walks the live dictionary, so adding a category inside the loop makes the next step throw.
    /// </summary>
    public IEnumerator<SharkShopCategory> GetEnumerator() => categories.Values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>A page of the shop with its slots in their order.</summary>
[SerializableDataClass("SharkShopCategory")]
public sealed class SharkShopCategory : SerializableDataBase, IEnumerable<SharkShopSlot>
{
    [SerializableDataField("category_name")]
    public string? categoryName;

    [SerializableDataField("slots")]
    public Dictionary<string, SharkShopSlot> slots = [];

    public SharkShopSlot? GetSlot(string? slotId) =>
        string.IsNullOrEmpty(slotId) ? null : slots.GetValueOrDefault(slotId);

    public IEnumerator<SharkShopSlot> GetEnumerator() => slots.Values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>A place on a page that shows one offer.</summary>
[SerializableDataClass("SharkShopSlot")]
public sealed class SharkShopSlot : SerializableDataBase
{
    [SerializableDataField("slot_id")]
    public string? slotId;

    [SerializableDataField("offer_id")]
    public string? offerId;
}
