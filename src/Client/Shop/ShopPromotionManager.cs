using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Shop;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Knows which offers take the places of others for a time.</summary>
[ManagerKey(ManagerName.ShopPromotion)]
public sealed class ShopPromotionManager : Manager
{
    /// <summary>The promotion that runs now in the player's own time; null for none.</summary>
    public static SharkShopPromotionEvent? GetActiveEvent() =>
        DataManager.SharkShopConfig?.data.promotionEvents.Find(static promotion => promotion.IsActive(TimeUtil.ServerTime, DataManager.PlayerTimeZone));

    /// <summary>The slots of a category, with the present promotion's in their places.</summary>
    public static IEnumerable<SharkShopSlot> SlotsOf(SharkShopCategory category) =>
        GetActiveEvent() is { } promotion && string.Equals(promotion.categoryName, category.categoryName, StringComparison.OrdinalIgnoreCase)
            ? promotion.slots.Values
            : category.slots.Values;
}
