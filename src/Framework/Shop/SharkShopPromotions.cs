/*
 * Describes limited-time additions to the shop: events that bring slots for a named category, and
 * lists of packs grouped by type. Both refer to offers by id, so the offers themselves have to be
 * looked up elsewhere, as in the catalogue. The serialized class name of the event is plural while
 * its type name is singular.
 */
using Dorvane.BaseGame.Core;
using Dorvane.BaseGame.SerializableData;
using Dorvane.BaseGame.Shop.Shared;

namespace Dorvane.BaseGame.Shop
{
    /// <summary>Extra slots of a category for a time.</summary>
    [SerializableDataClass("SharkShopPromotionEvents")]
    public sealed class SharkShopPromotionEvent : EventActivity
    {
        [SerializableDataField("event_name")]
        public string? eventName;

        [SerializableDataField("category_name")]
        public string? categoryName;

        /// <summary>
        /// Same shape as the slots of a SharkShopCategory, so one piece of code can handle both.
        /// </summary>
        [SerializableDataField("slots")]
        public Dictionary<string, SharkShopSlot> slots = [];
    }

    /// <summary>The packs that a promotion of one kind chooses from.</summary>
    [SerializableDataClass("SharkShopPromotionPacks")]
    public sealed class SharkShopPromotionPacks : SerializableDataBase
    {
        [SerializableDataField("type")]
        public string? Type { get; set; }

        [SerializableDataField("packs")]
        public List<BasePackSelection> Packs { get; set; } = [];
    }
}

namespace Dorvane.BaseGame.Shop.Shared
{
    /// <summary>One pack of a promotion.</summary>
    [SerializableDataClass("BasePackSelection")]
    public sealed class BasePackSelection : SerializableDataBase
    {
        [SerializableDataField("interval")]
        public int interval;

        [SerializableDataField("offer_id")]
        public string? offerId;

        [SerializableDataField("promotion_id")]
        public string? promotionId;
    }
}
