using Dorvane.BaseGame.Shop;
using Dorvane.BaseGame.Shop.Shared;
using Dorvane.ClientSDK;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells which offers a player saw, which were bought, and why purchases failed.</summary>
public static class IapTrackerHelper
{
    private static readonly Dictionary<PageEnum, string> PackEntrances = new()
    {
        [PageEnum.IAP_SHARKPACK_PANEL] = "SharkPack",
        [PageEnum.IAP_STARTERPACK_PANEL] = "StartPack",
        [PageEnum.IAP_DAILYGIFTPACK_PANEL] = "DailyGiftPack",
    };

    public static void TrackIapFail(IapFailTracker.eFailStatus status, string? transactionId, string? bundleId) =>
        ClientTracker.Send(new IapFailTracker { transction_id = transactionId, fail_status = $"{status}", bundle_id = bundleId });

    public static void TrackStoreVisit(string entrance) => Qeltra.PushCustomStoreVisitEnter(
        Qeltra.IapPage.Shop, DataManager.Wallet!.GetCoins(), DataManager.Wallet.GetDiamonds(), entrance, DataManager.PlayerStatus!.Level);

    /// <summary>The pages of most packs count as visits of the store.</summary>
    public static void TrackPackVisit(PageEnum page)
    {
        if (PackEntrances.TryGetValue(page, out string? entrance))
        {
            TrackStoreVisit(entrance);
        }
    }

    /// <param name="product">What has been paid with money.</param>
    /// <param name="order">The store's id for it.</param>
    /// <param name="delivery">The server's id for it.</param>
    public static void TrackPurchase(StoreProduct product, string order, string delivery)
    {
        Qeltra.PushCustomPlayerIAPEvent(order, delivery, product.id ?? "", product.currency_iso ?? "", product.price);
        PluginManager.TrackPurchase(product.price, product.currency_iso ?? "");
    }

    /// <summary>An offer has been paid with the player's own goods.</summary>
    public static void TrackRedeem(SharkShopOffer offer)
    {
        if (offer is { reward.items: [{ } goods, ..], inGameItemCost.items: [{ } cost, ..] })
        {
            Qeltra.PushCustomPlayerIAPSecondaryStoreEvent(
                offer.offerId ?? "", (int)goods.itemAmount, $"{ItemTypeConfig.TypeOf(cost.itemId!)}", (int)cost.itemAmount);
        }
    }

    /// <param name="selection">The pack that is presented now, or when the player is free.</param>
    /// <exception cref="InvalidOperationException">The shop is not here, or has no such offer.</exception>
    public static void TrackIapSegmentShow(BasePackSelection selection)
    {
        SharkShop shop = AppFacade.Instance.GetManager<RemoteManager>(ManagerName.Remote)?.RemoteService.GetActionClient<SharkShopActionClient>()?.Shop
            ?? throw new InvalidOperationException("Can't get Shop Instance");
        SharkShopOffer offer = shop.GetOffer(selection.offerId) ?? throw new InvalidOperationException($"Can't offer: {selection.offerId}");
        ClientTracker.Send(new IapSegmentShowTracker
        {
            bundle_id = offer.iapCost?.bundleId,
            offer_id = selection.offerId,
            item_id = int.TryParse(offer.reward?.items.FirstOrDefault()?.itemId, out int item) ? item : 0,
            coin_holding = DataManager.Wallet!.GetCoins(),
            diamond_holding = DataManager.Wallet.GetDiamonds(),
            session_id = DataManager.SessionId,
            tier_level = DataManager.Arena!.Tier,
            food_holding = DataManager.Storage!.GetFoodHoldingCount(),
        });
    }
}
