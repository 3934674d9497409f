using Dorvane.BaseGame;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.Shop;
using Dorvane.BaseGame.Shop.Shared;
using Dorvane.ClientSDK;
using ZOLT.Client;
using ZOLT.GameAction.Shop;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT;

/// <summary>The shop's offers for money: their prices, how they are bought, and the pages that present them.</summary>
[ManagerKey(ManagerName.Iap)]
public sealed class IapManager : Manager
{
    private IReadOnlyList<StoreProduct>? products;

    /// <summary>Where players pay.</summary>
    [NotAuthored]
    public IPlatformStore Store { get; set; } = new FreeStore();

    /// <summary>The store has told its prices.</summary>
    public bool Inited => products is not null;

    public override void Restart() => products = null;

    /// <summary>Asks the store for the prices of a new catalogue.</summary>
    public void LoadProducts(SharkShop shop) => Store.FindProducts(
        [.. shop.data.offers.Values.Select(static offer => offer.iapCost?.bundleId).OfType<string>().Distinct()],
        found => products = found);

    public StoreProduct? GetProduct(string? bundleId) => products?.FirstOrDefault(product => product.Id == bundleId);

    /// <summary>Lets the player pay for an offer, and fetches what was paid.</summary>
    public void PurchaseOffer(string offerId)
    {
        if (DataManager.SharkShopConfig?.GetOffer(offerId)?.iapCost?.bundleId is not { } bundleId || GetProduct(bundleId) is not { } product)
        {
            IapTrackerHelper.TrackIapFail(IapFailTracker.eFailStatus.ERROR_PRODUCT_NOT_FOUND, null, offerId);
            ShowError(LumentaLocalization.TryGet("ERROR_IAP_SOLD_OUT"));
            return;
        }

        Store.Purchase(product, error =>
        {
            if (error is null)
            {
                Deliver(offerId, product);
            }
            else
            {
                IapTrackerHelper.TrackIapFail(IapFailTracker.eFailStatus.ERROR_PAYMENT, null, bundleId);
                ShowError(error);
            }
        });
    }

    public void ShowError(string error) => PageManager?.PopUpPage(
        PopUpLayer.SYSTEM, PageEnum.BASIC_ERROR_HANDLING, PageAnimationType.SHOW_WITHOUT_ANIM,
        new ErrorHandlingUIViewParam(LumentaLocalization.TryGet("GENERAL_ERROR"), error));

    /// <summary>Opens the shop, if the player has reached it.</summary>
    /// <param name="category">What shows first.</param>
    /// <param name="uiSrouce">Tells the services where the player came from.</param>
    /// <returns>Whether it opens.</returns>
    public bool ShowIapShop(IapShopViewCatagory category = IapShopViewCatagory.NULL, string uiSrouce = "")
    {
        int level = FeatureUnlockSpecification.GetUnlockLevel(DataManager.GameConfigCollection, eFeature.IAP);
        if (DataManager.PlayerStatus!.Level < level)
        {
            facade.SendMessageCommand("ShowHint", LumentaLocalization.TryGet("ERROR_IAP_LOCK", ("LEVEL", level)));
            return false;
        }

        PageManager!.PopUpPage(PopUpLayer.ECONOMY, PageEnum.IAP_SHOP, PageAnimationType.SHOW_FROM_BOTTOM, category, single: true);
        IapTrackerHelper.TrackStoreVisit(uiSrouce);
        return true;
    }

    /// <summary>Presents a pack as soon as the player is free.</summary>
    public void ShowPack(PageEnum page, BasePackSelection pack) => facade.SendMessageCommand("AddGameplayBusRequest", new GameplayBusRequestOrder
    {
        ProfileId = GamePlayBusId.IapPopUp,
        Log = $"show {page}",
        Action = () =>
        {
            PageManager?.PopUpPage(PopUpLayer.ECONOMY, page, PageAnimationType.SHOW_WITHOUT_ANIM, pack, single: true);
            IapTrackerHelper.TrackPackVisit(page);
            IapTrackerHelper.TrackIapSegmentShow(pack);
        },
    });

    private void Deliver(string offerId, StoreProduct product) => GameActionManager!.RunActionBlockUI<object>(new DeliverStorePurchase { offer_id = offerId }, answer =>
    {
        if (answer.HasError || answer.ActionResult is not PlayerMessage goods)
        {
            ShowError(LumentaLocalization.TryGet("ERROR_IAP_SOLD_OUT"));
            return;
        }

        IapTrackerHelper.TrackPurchase(product, goods.msgId ?? "");
        if (!DataManager.Shop!.HasPurchased)
        {
            GameActionManager!.TryRunAction(new RecordFirstPurchase { offer_id = offerId });
        }

        if (RemoteManager!.RemoteService.GetActionClient<PlayerMessageActionClient>()!.AddNewPendingPlayerMessage(goods))
        {
            facade.GetManager<PlayerMessageManager>(ManagerName.PlayerMessage)!.UpdateMessage(goods);
        }
    });
}

/// <summary>Puts a new catalogue to use.</summary>
[MessageCommand(RemoteServiceMessageCommandConst.NewShopConfig)]
public sealed class NewShopConfigCommand : ControllerCommand
{
    public override void Execute(IMessage message)
    {
        if (Facade.GetManager<RemoteManager>(ManagerName.Remote)!.RemoteService.GetActionClient<SharkShopActionClient>()!.Shop is { } shop)
        {
            DataManager.DataContext!.GameWorld!.UpdateShop(shop);
            Facade.GetManager<IapManager>(ManagerName.Iap)?.LoadProducts(shop);
        }
    }
}
