using Dorvane.BaseGame.Shop.Shared;
using Dorvane.ClientSDK;
using Vantor;
using ZOLT.Client;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT;

/// <summary>The shop's offers for money: their prices, how they are bought, and the pages that present them.</summary>
[ManagerKey(ManagerName.Iap)]
public sealed class IapManager : Manager
{
    private const float FirstRetry = 5;
    private const float LongestRetry = 300;
    private const float SecondsBetweenFetches = 60;

    private IReadOnlyList<StoreProduct>? products;
    private Routine? fetching;
    private float retryAfter = FirstRetry;
    private StorePurchase? purchase;
    private HashSet<string> soldOut = [];

    /// <summary>Where players pay.</summary>
    [NotAuthored]
    public IPlatformStore Store
    {
        get => field ??= Engine.Part<FreeStore>();
        set;
    }

    /// <summary>The store has told its prices.</summary>
    public bool Inited => products is not null;

    /// <summary>The catalogue is on its way, or has come.</summary>
    public bool InitLaunched { get; private set; }

    internal PaidOrders PaidOrders => field ??= new PaidOrders(Engine.Preferences);

    /// <summary>Fetches the products and asks the store for their prices; after a failure again, ever more seldom.</summary>
    public override void Init()
    {
        if (InitLaunched || Engine.Part<AppConfig>().Offline)
        {
            return;
        }

        IapLog("Initialization..");
        InitLaunched = true;
        VarnixHelper backend = Engine.Part<VarnixHelper>();
        backend.SetIsDevelopment(Engine.Part<AppConfig>().Data.UseIapDebug);
        fetching = StartRoutine(backend.GetVarnixProduct(VarnixProductCallback));
    }

    /// <remarks>The next server may sell other things.</remarks>
    public override void Restart()
    {
        products = null;
        purchase = null;
        InitLaunched = false;
        retryAfter = FirstRetry;
        soldOut = [];
        fetching?.Stop();
        StopTimer(nameof(Init));
        StopTimer(nameof(FetchPaid));
    }

    public StoreProduct? GetProduct(string? bundleId) => products?.FirstOrDefault(product => product.id == bundleId);

    /// <summary>Whether the player has had an offer, and cannot have it again for now.</summary>
    public bool IsSoldOut(string offerId) => soldOut.Contains(offerId);

    public void SetSoldOut(IEnumerable<BasePackSelection> offers) => soldOut = [.. offers.Select(static offer => offer.offerId!)];

    /// <summary>Lets the player pay for an offer, and fetches what was paid. One purchase runs at a time.</summary>
    public void PurchaseOffer(string offerId)
    {
        IapLog("PurchaseOffer offerId = " + offerId);
        string? bundleId = DataManager.SharkShopConfig?.GetOffer(offerId)?.iapCost?.bundleId;
        if (bundleId is null)
        {
            Engine.Log.Error("[IAP] PurchaseOffer offer is error, offerId = " + offerId);
            ShowError(LumentaLocalization.TryGet("ERROR_IAP_SOLD_OUT"));
        }
        else if (!Inited)
        {
            ShowError(LumentaLocalization.TryGet("ERROR_IAP_INITIALIZE"));
        }
        else if (GetProduct(bundleId) is not { } product)
        {
            IapTrackerHelper.TrackIapFail(IapFailTracker.eFailStatus.ERROR_PRODUCT_NOT_FOUND, null, bundleId);
            ShowError(LumentaLocalization.TryGet("ERROR_IAP_SOLD_OUT"));
        }
        else if (purchase is not { IsRunning: true })
        {
            purchase = new StorePurchase(this, offerId, product);
            purchase.Begin();
        }
    }

    public void ShowError(string error) => PageManager?.PopUpPage(
        PopUpLayer.SYSTEM, PageEnum.BASIC_ERROR_HANDLING, PageAnimationType.SHOW_WITHOUT_ANIM,
        new ErrorHandlingUIViewParam(LumentaLocalization.TryGet("GENERAL_ERROR"), error));

    /// <summary>Opens the shop, if the player has arrived in the village and reached its level.</summary>
    /// <param name="uiSrouce">Where the player comes from, for the records of play.</param>
    /// <param name="scheduled">It opens when the player is free, whatever the level.</param>
    /// <returns>Whether it opens.</returns>
    public bool ShowIapShop(IapShopViewCatagory category = IapShopViewCatagory.NULL, string uiSrouce = "", bool scheduled = false)
    {
        if (!scheduled && !CameraManager.IntroFinish && SceneSwitchManager.GetCurrentScene() == SceneType.VILLAGE)
        {
            IapLog("waiting for camera intro finish.");
            return false;
        }

        int level = FeatureUnlockSpecification.GetUnlockLevel(DataManager.GameConfigCollection, eFeature.IAP);
        if (!scheduled && DataManager.PlayerStatus!.Level < level)
        {
            IapLog("iap feature is locked.");
            facade.ShowHint("ERROR_IAP_LOCK", ("LEVEL", level));
            return false;
        }

        IapTrackerHelper.TrackStoreVisit(uiSrouce);
        Show(scheduled, "show iap shop", () => PopUp(PageEnum.IAP_SHOP, category));
        return true;
    }

    /// <summary>Presents a pack on its page, if it is still on sale then.</summary>
    /// <param name="hint">Words above it, in the player's language.</param>
    /// <param name="scheduled">It waits until the player is free.</param>
    public void ShowIapSharkPackPanel(BasePackSelection pack, string? hint, bool scheduled) =>
        ShowPack(PageEnum.IAP_SHARKPACK_PANEL, new(pack, hint), scheduled, "show iap shark pack");

    /// <inheritdoc cref="ShowIapSharkPackPanel"/>
    public void ShowIapStarterPanel(BasePackSelection pack, string? hint, bool scheduled) =>
        ShowPack(PageEnum.IAP_STARTERPACK_PANEL, new(pack, hint), scheduled, "show iap starter pack");

    /// <inheritdoc cref="ShowIapSharkPackPanel"/>
    public void ShowIapDailyGiftPackPanel(BasePackSelection pack, string? hint, bool scheduled) =>
        ShowPack(PageEnum.IAP_DAILYGIFTPACK_PANEL, new(pack, hint), scheduled, "show iap daily gift pack");

    /// <summary>Tries again for what was paid, until the server answers.</summary>
    internal void FetchPaidLater() => StartTimer(nameof(FetchPaid), SecondsBetweenFetches, FetchPaid);

    private void FetchPaid()
    {
        foreach (PaidOrder order in PaidOrders.All)
        {
            new StorePurchase(this, order.Offer, GetProduct(order.Product) ?? new StoreProduct { id = order.Product }).FetchAgain(order);
        }
    }

    private void ShowPack(PageEnum page, IapPackPanelParam param, bool scheduled, string log)
    {
        void Open()
        {
            if (RuleFacade.ShouldShowPackPage(param.Pack, forShark: page == PageEnum.IAP_SHARKPACK_PANEL))
            {
                PopUp(page, param);
            }
        }

        Show(scheduled, log, Open);
        Engine.Guard.Run(this, () => IapTrackerHelper.TrackIapSegmentShow(param.Pack));
        IapTrackerHelper.TrackPackVisit(page);
    }

    private void Show(bool scheduled, string log, Action open)
    {
        if (scheduled)
        {
            facade.AskBus(GamePlayBusId.IapPopUp, log, open);
        }
        else
        {
            open();
        }
    }

    private void PopUp(PageEnum page, object arg) => PageManager?.PopUpPage(PopUpLayer.ECONOMY, page, PageAnimationType.SHOW_WITHOUT_ANIM, arg, single: true);

    private void IapLog(string text) => Engine.Log.Debug($"[IAP] {text}");

    private void VarnixProductCallback(string jsonResult)
    {
        if (jsonResult.StartsWith(VarnixHelper.Failure, StringComparison.Ordinal) || jsonResult.Contains("error", StringComparison.Ordinal))
        {
            FailInit(jsonResult);
        }
        else if (StoreProduct.FromVarnixJson(jsonResult) is { } listed)
        {
            Store.FindProducts(listed, InitCallback, FailInit);
        }
        else
        {
            FailInit($"VarnixProductCallback can't read products from [{jsonResult}]");
        }
    }

    private void InitCallback(IReadOnlyList<StoreProduct> items)
    {
        products = items;
        IapLog("...Initialized.");
        facade.SendMessageCommand(NotiConst.IAP_INIT_RETRY_FINISH);
        FetchPaid();
    }

    private void FailInit(string error)
    {
        Engine.Log.Warning($"[IAP] Error during init : {error}");
        IapTrackerHelper.TrackIapFail(IapFailTracker.eFailStatus.ERROR_INIT, null, null);
        InitLaunched = false;
        StartTimer(nameof(Init), retryAfter, Init);
        retryAfter = Math.Min(2 * retryAfter, LongestRetry);
    }
}

/// <summary>Puts a new catalogue to use.</summary>
[MessageCommand(NotiConst.NEW_SHOP_CONFIG)]
public sealed class RefreshShopConfigCommand : ControllerCommand
{
    public override void Execute(IMessage message)
    {
        if (Facade.RequireManager<RemoteManager>(ManagerName.Remote).RemoteService.GetActionClient<SharkShopActionClient>()!.Shop is { } shop)
        {
            DataManager.DataContext!.GameWorld!.UpdateShop(shop);
        }
    }
}
