using Dorvane.BaseGame.Shop;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A shark on sale. A touch of its card tells more about it.</summary>
public sealed class FishShopItemView : UIListItemView<SharkShopOffer>
{
    private SharkShopOffer offer = null!;

    public SharkCardController card { get; set; } = null!;

    /// <summary>It shows the price; what the player lacks is the shop's own business.</summary>
    public CostButtonController price { get; set; } = null!;

    public Button button { get; set; } = null!;

    public override void SetData(SharkShopOffer item)
    {
        offer = item;
        FishItem shark = item.Shark()!;
        card.Init(shark.Preview());
        card.SetCallback(
            _ => PageManager!.PopUpPage(PopUpLayer.ECONOMY, PageEnum.IAP_SHARK_INFO, PageAnimationType.SHOW_WITHOUT_ANIM, shark, single: true), null);
        price.SetData(item.Cost());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        button.AddButtonClickEvent(Purchase);
    }

    private void Purchase()
    {
        if (Buy() is { } shark)
        {
            facade.SendMessageCommand(NotiConst.FISH_SHOP_BUY_SUC, shark);
            return;
        }

        facade.SendMessageCommand(NotiConst.ON_MISSING_ITEM, new MissingUIViewParam(
            ItemService.Missing(price.Cost!.ItemId, price.Cost.Amount) is { } missing ? [missing] : [],
            () => facade.SendMessageCommand(NotiConst.FISH_SHOP_BUY_SUC, Buy()))
        {
            FailAction = () => facade.SendMessageCommand(NotiConst.FISH_SHOP_BUY_FAIL),
        });
    }

    /// <returns>Null when the player lacks the price.</returns>
    private FishItem? Buy() => GameActionManager.TryRunAction(new SharkShopRedeemAction { offerId = offer.offerId }) ? offer.Shark() : null;
}
