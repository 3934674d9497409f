using Dorvane.BaseGame.Shop;
using Vantor;

namespace ZOLT;

/// <summary>Asks before the player pays for an offer with their own goods.</summary>
public sealed class IapPurchaseCoinPanel : PopupUIPanel
{
    private SharkShopOffer offer = null!;

    public GiftCard Goods { get; set; } = null!;

    public Button bPurchase { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        offer = argObj as SharkShopOffer ?? throw new ArgumentException("The page needs an offer", nameof(argObj));
        Goods.SetData(Gifts.Of(offer.Rewards()[0]));
        bPurchase.Detail = ItemIcons.Price(offer.Cost()!);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        bPurchase.AddButtonClickEvent(() =>
        {
            if (!IsValid)
            {
                return;
            }

            if (!GameActionManager!.TryRunAction(new SharkShopRedeemAction { offerId = offer.offerId }))
            {
                facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("HINT_DIAMOND_NOTENOUGH"));
                return;
            }

            facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY,
                new CurrencyGainData([.. offer.Rewards()], Goods.SceneObject.GetScript<Placement>()!.ScreenMiddle, orderinlayer: 100));
            IapTrackerHelper.TrackRedeem(offer);
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        });
    }
}
