using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Shop;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Knows which offers take the places of others for a time.</summary>
[ManagerKey(ManagerName.ShopPromotion)]
public sealed class ShopPromotionManager : Manager, IBoardEvents
{
    /// <summary>Of promotions that run together, the shop applies the first, and so the board shows no other.</summary>
    public IEnumerable<BaseEvent> BoardEvents =>
        DataManager.SharkShopConfig is { } shop
        && DataManager.IsOpen(FeatureUnlockConfigItem.eFeature.IAP)
            ? shop.data.promotionEvents.Where(
                static promotion => promotion == GetActiveEvent() || !promotion.IsActive(TimeUtil.ServerTime, DataManager.PlayerTimeZone))
                .Select(static promotion => new ShopPromotionEvent(promotion))
            : [];

    /// <summary>The promotion that runs now in the player's own time; null for none.</summary>
    public static SharkShopPromotionEvent? GetActiveEvent() =>
        DataManager.SharkShopConfig?.data.promotionEvents.Find(static promotion => promotion.IsActive(TimeUtil.ServerTime, DataManager.PlayerTimeZone));

    /// <summary>The promotion whose slots stand in the place of a category's own now; null for none.</summary>
    public static SharkShopPromotionEvent? PromotionOf(SharkShopCategory category) =>
        GetActiveEvent() is { } promotion && string.Equals(promotion.categoryName, category.categoryName, StringComparison.OrdinalIgnoreCase)
            ? promotion
            : null;
}
