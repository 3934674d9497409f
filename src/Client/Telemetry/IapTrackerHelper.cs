using System.Globalization;
using Dorvane.BaseGame.Shop;
using Dorvane.BaseGame.Shop.Shared;
using Dorvane.ClientSDK;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells which offers a player saw and why purchases failed.</summary>
public static class IapTrackerHelper
{
    public static void TrackIapFail(IapFailTracker.eFailStatus status, string? transactionId, string? bundleId) =>
        ClientTracker.Send(new IapFailTracker { transction_id = transactionId, fail_status = $"{status}", bundle_id = bundleId });

    /// <param name="selection">The pack whose page has just opened.</param>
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
            item_id = int.TryParse(offer.reward?.items.FirstOrDefault()?.itemId, CultureInfo.InvariantCulture, out int item) ? item : 0,
            coin_holding = DataManager.Wallet!.GetCoins(),
            diamond_holding = DataManager.Wallet.GetDiamonds(),
            session_id = DataManager.SessionId,
            tier_level = DataManager.Arena!.Tier,
            food_holding = DataManager.Storage!.GetFoodHoldingCount(),
        });
    }
}
