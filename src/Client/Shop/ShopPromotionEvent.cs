using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Shop;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A promotion of the shop on the board of events.</summary>
/// <param name="isComing">It stands for the next window instead of the open one.</param>
public sealed class ShopPromotionEvent(SharkShopPromotionEvent promotion, bool isComing = false) : BaseEvent
{
    /// <remarks>Zeros when there is none. It stays the same, so that the window's card goes when its time has come.</remarks>
    private readonly (long Start, long End) window =
        (isComing
            ? Now < promotion.EndTime && promotion.GetNextActivityDuration(Now, out long start, out long end, DataManager.PlayerTimeZone)
            : promotion.GetCurrentActivityDuration(Now, out start, out end, DataManager.PlayerTimeZone)) ? (start, end) : default;

    public override BaseEventType EventType => BaseEventType.ShopPromotion;

    public override string EventInstanceID => $"{DataManager.ProfileId}_{EventTypeID}_{window.Start}";

    public override string NameLoc => "SHOP_PROMOTION";

    public override string DescLoc => "SHOP_PROMOTION_DESC";

    public override (string Name, object? Value)[] LocParameter => [("PERCENT", Percent)];

    /// <summary>The largest bonus among the offers that take the place of others.</summary>
    public int Percent => DataManager.SharkShopConfig is { } shop
        ? promotion.slots.Where(slot => !IsUsual(slot.Key, slot.Value.offerId))
            .Max(slot => shop.GetOffer(slot.Value.offerId)?.BonusPercent()) ?? 0
        : 0;

    public override string Icon => "shop";

    public override bool IsStarted => !isComing && promotion.IsActive(Now, DataManager.PlayerTimeZone);

    private static long Now => TimeUtil.ServerTime;

    public override long GetWaitSeconds() => Math.Max(0, window.Start - Now);

    public override long GetLeftSeconds() => IsStarted ? window.End - Now : 0;

    public override void Go() => AppFacade.Instance.RequireManager<IapManager>(ManagerName.Iap).ShowIapShop(
        string.Equals(promotion.categoryName, IapShopPanel.CoinCategory, StringComparison.OrdinalIgnoreCase)
            ? IapShopViewCatagory.COIN
            : IapShopViewCatagory.DIAMOND,
        "shop_promotion_event");

    private bool IsUsual(string slot, string? offerId) =>
        DataManager.SharkShopConfig!.GetCategory(promotion.categoryName)?.slots.GetValueOrDefault(slot)?.offerId == offerId;
}
