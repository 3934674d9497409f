using Dorvane.BaseGame.Shop;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Asks before the player pays for an offer with his own goods.</summary>
public sealed class IapPurchaseCoinPanel : PopupUIPanel
{
    private SharkShopOffer offer = null!;

    public GiftCard? Goods { get; set; }

    public Button? bPurchase { get; set; }

    private Item[] Reward => [.. offer.reward!.items.Select(static item => DataManager.ItemGenerator.SpawnItem(item.itemId!, item.itemAmount))];

    public override void SetArg(object? argObj)
    {
        offer = argObj as SharkShopOffer ?? throw new ArgumentException("The page needs an offer", nameof(argObj));
        Goods!.SetData(Gifts.Of(Reward[0]));
        bPurchase!.Detail = IapSlotView.PriceOf(offer);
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
                facade.SendMessageCommand("ShowHint", LumentaLocalization.TryGet("HINT_DIAMOND_NOTENOUGH"));
                return;
            }

            IapTrackerHelper.TrackRedeem(offer);
            facade.SendMessageCommand("CollectCurrency", new CurrencyGainData(Reward, Goods!.SceneObject.GetScript<Placement>()!.ScreenMiddle, orderinlayer: 100));
            CloseSelf();
        });
    }
}
