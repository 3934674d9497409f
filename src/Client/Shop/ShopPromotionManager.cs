using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Shop;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Knows which offers take the places of others for a time.</summary>
[ManagerKey(ManagerName.ShopPromotion)]
public sealed class ShopPromotionManager : Manager, IBoardEvents
{
    /// <summary>The promotion that runs, and the next window of each.</summary>
    /// <remarks>Of several that run together the shop applies the first, so the board shows no other.</remarks>
    public IEnumerable<BaseEvent> BoardEvents
    {
        get
        {
            if (DataManager.SharkShopConfig is not { } shop || !DataManager.IsOpen(FeatureUnlockConfigItem.eFeature.IAP))
            {
                yield break;
            }

            if (GetActiveEvent() is { } running)
            {
                yield return new ShopPromotionEvent(running);
            }

            foreach (SharkShopPromotionEvent promotion in shop.data.promotionEvents)
            {
                yield return new ShopPromotionEvent(promotion, isComing: true);
            }
        }
    }

    /// <summary>The promotion that runs now in the player's own time; null for none.</summary>
    public static SharkShopPromotionEvent? GetActiveEvent() =>
        DataManager.SharkShopConfig?.data.promotionEvents.Find(static promotion => promotion.IsActive(TimeUtil.ServerTime, DataManager.PlayerTimeZone));

    /// <summary>The promotion whose slots stand in the place of a category's own now; null for none.</summary>
    public static SharkShopPromotionEvent? PromotionOf(SharkShopCategory category) =>
        GetActiveEvent() is { } promotion && string.Equals(promotion.categoryName, category.categoryName, StringComparison.OrdinalIgnoreCase)
            ? promotion
            : null;
}
