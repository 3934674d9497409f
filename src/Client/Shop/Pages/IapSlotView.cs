using Dorvane.BaseGame.Shop;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>An offer in the shop: an amount, its bonus and its price.</summary>
public sealed class IapSlotView : UIListItemView<SharkShopOffer>
{
    private SharkShopOffer offer = null!;

    public IconView? iIcon { get; set; }

    public Label? tAmount { get; set; }

    /// <summary>Shown while there is more for the price than usual.</summary>
    public SceneObject? oDiscount { get; set; }

    public Label? tDiscount { get; set; }

    public Button? bPurchase { get; set; }

    /// <summary>Buys an offer: at once in the store, after a question with the player's own goods.</summary>
    public static void Purchase(Base page, SharkShopOffer offer)
    {
        if (offer.iapCost is not null)
        {
            page.facade.GetManager<IapManager>(ManagerName.Iap)!.PurchaseOffer(offer.offerId!);
        }
        else if (page.GameActionManager!.MayRunAction(new SharkShopRedeemAction { offerId = offer.offerId }))
        {
            page.PageManager!.PopUpPage(PopUpLayer.ECONOMY, PageEnum.IAP_PURCHASE_COIN, PageAnimationType.SHOW_WITHOUT_ANIM, offer, single: true);
        }
        else
        {
            page.facade.SendMessageCommand("ShowHint", LumentaLocalization.TryGet("HINT_DIAMOND_NOTENOUGH"));
        }
    }

    /// <summary>The price as buttons show it.</summary>
    public static string PriceOf(SharkShopOffer offer) => offer switch
    {
        { iapCost.bundleId: { } product } =>
            AppFacade.Instance.GetManager<IapManager>(ManagerName.Iap)?.GetProduct(product)?.FormattedPrice ?? LumentaLocalization.TryGet("IAP_NO_PRICE"),
        { inGameItemCost.items: [{ } cost, ..] } => ItemIcons.Price(DataManager.ItemGenerator.SpawnItem(cost.itemId!, cost.itemAmount)),
        _ => "",
    };

    public override void SetData(SharkShopOffer item)
    {
        offer = item;
        SharkShopOfferInGameItem goods = offer.reward!.items[0];
        iIcon!.Icon = ItemIcons.Of(goods.itemId!);
        tAmount.SetRawText(ItemService.AmountString(DataManager.ItemGenerator.SpawnItem(goods.itemId!, goods.itemAmount)));
        oDiscount!.Active = offer.bonus > 0;
        tDiscount.SetRawText($"+{offer.bonus}%");
        bPurchase!.Text = PriceOf(offer);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        bPurchase.AddButtonClickEvent(() => Purchase(this, offer));
    }
}
