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
    private const float FirstRetry = 5;
    private const float LongestRetry = 300;

    private IReadOnlyList<StoreProduct>? products;
    private bool isPurchasing;

    /// <summary>Where players pay.</summary>
    [NotAuthored]
    public IPlatformStore Store
    {
        get => field ??= Engine.Part<FreeStore>();
        set;
    }

    /// <summary>The store has told its prices.</summary>
    public bool Inited => products is not null;

    public override void Restart()
    {
        (products, isPurchasing) = (null, false);
        StopTimer(nameof(LoadProducts));
    }

    /// <summary>Asks the store for the prices of a catalogue, and after a failure again, ever more seldom.</summary>
    public void LoadProducts(SharkShop shop, float retryAfter = FirstRetry)
    {
        StopTimer(nameof(LoadProducts));
        Store.FindProducts(
            [.. shop.data.offers.Values.Select(static offer => offer.iapCost?.bundleId).OfType<string>().Distinct()],
            found =>
            {
                products = found;
                facade.SendMessageCommand(NotiConst.IAP_INIT_RETRY_FINISH);
            },
            error =>
            {
                Engine.Log.Warning($"[IAP] Error during init : {error}");
                IapTrackerHelper.TrackIapFail(IapFailTracker.eFailStatus.ERROR_INIT, null, null);
                StartTimer(nameof(LoadProducts), retryAfter, () => LoadProducts(shop, Math.Min(2 * retryAfter, LongestRetry)));
            });
    }

    public StoreProduct? GetProduct(string? bundleId) => products?.FirstOrDefault(product => product.Id == bundleId);

    /// <summary>Lets the player pay for an offer, and fetches what was paid. One purchase runs at a time.</summary>
    public void PurchaseOffer(string offerId)
    {
        string? bundleId = DataManager.SharkShopConfig?.GetOffer(offerId)?.iapCost?.bundleId;
        if (!Inited)
        {
            ShowError(LumentaLocalization.TryGet("ERROR_IAP_INITIALIZE"));
        }
        else if (GetProduct(bundleId) is not { } product)
        {
            IapTrackerHelper.TrackIapFail(IapFailTracker.eFailStatus.ERROR_PRODUCT_NOT_FOUND, null, bundleId);
            ShowError(LumentaLocalization.TryGet("ERROR_IAP_SOLD_OUT"));
        }
        else if (!isPurchasing)
        {
            Purchase(offerId, product);
        }
    }

    public void ShowError(string error) => PageManager?.PopUpPage(
        PopUpLayer.SYSTEM, PageEnum.BASIC_ERROR_HANDLING, PageAnimationType.SHOW_WITHOUT_ANIM,
        new ErrorHandlingUIViewParam(LumentaLocalization.TryGet("GENERAL_ERROR"), error));

    /// <summary>Opens the shop, if the player has reached it.</summary>
    /// <param name="uiSrouce">Where the player comes from, for the records of play.</param>
    /// <returns>Whether it opens.</returns>
    public bool ShowIapShop(IapShopViewCatagory category = IapShopViewCatagory.NULL, string uiSrouce = "")
    {
        int level = FeatureUnlockSpecification.GetUnlockLevel(DataManager.GameConfigCollection, eFeature.IAP);
        if (DataManager.PlayerStatus!.Level < level)
        {
            facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("ERROR_IAP_LOCK", ("LEVEL", level)));
            return false;
        }

        IapTrackerHelper.TrackStoreVisit(uiSrouce);
        PageManager!.PopUpPage(PopUpLayer.ECONOMY, PageEnum.IAP_SHOP, PageAnimationType.SHOW_FROM_BOTTOM, category, single: true);
        return true;
    }

    /// <summary>Presents a pack as soon as the player is free, if it is still on sale then.</summary>
    public void ShowPack(PageEnum page, BasePackSelection pack) => facade.SendMessageCommand(NotiConst.ADD_GAMEPLAYBUS_REQUEST, new GameplayBusRequestOrder
    {
        ProfileId = GamePlayBusId.IapPopUp,
        Log = $"show {page}",
        Action = () =>
        {
            if (RuleFacade.ShouldShowPackInShop(pack))
            {
                PageManager?.PopUpPage(PopUpLayer.ECONOMY, page, PageAnimationType.SHOW_WITHOUT_ANIM, pack, single: true);
                IapTrackerHelper.TrackIapSegmentShow(pack);
                IapTrackerHelper.TrackPackVisit(page);
            }
        },
    });

    private void Purchase(string offerId, StoreProduct product)
    {
        WaitingPage waiting = new(facade);
        isPurchasing = true;
        waiting.Open();
        Store.Purchase(product, outcome =>
        {
            waiting.Close();
            isPurchasing = outcome.IsPaid;
            if (outcome.IsPaid)
            {
                Deliver(offerId, product);
            }
            else if (outcome.Error is { } error)
            {
                IapTrackerHelper.TrackIapFail(IapFailTracker.eFailStatus.ERROR_PAYMENT, null, product.Id);
                ShowError(Vantor.TextMarkup.Plain(error));
            }
        });
    }

    private void Deliver(string offerId, StoreProduct product) =>
        GameActionManager!.RunActionBlockUI<object>(new DeliverStorePurchase { offer_id = offerId }, answer =>
    {
        isPurchasing = false;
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
[MessageCommand(NotiConst.NEW_SHOP_CONFIG)]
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
