/*
 * Shows one offer again through SetArg and, on a click of bPurchase, runs SharkShopRedeemAction
 * for it. Only when that action succeeds are the rewards announced, the redemption tracked and the
 * panel closed.
 */
using Dorvane.BaseGame.Shop;
using Vantor;

namespace ZOLT;

/// <summary>Asks before the player pays for an offer with their own goods.</summary>
public sealed class IapPurchaseCoinPanel : PopupUIPanel
{
    private SharkShopOffer offer = null!;

    public IapSlotView slotView { get; set; } = null!;

    public Button bPurchase { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        ShopSlot data = Need<ShopSlot>(argObj);
        offer = data.offer;
        slotView.SetData(data);
        // The offer needs an in-game cost, since Cost gives null for one that the store sells.
        bPurchase.Detail = ItemIcons.Price(offer.Cost()!);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        bPurchase.AddButtonClickEvent(() =>
        {
            // A click that comes after the panel has gone must not pay again.
            if (!IsValid)
            {
                return;
            }

            if (!GameActionManager.TryRunAction(new SharkShopRedeemAction { offerId = offer.offerId }))
            {
                facade.ShowHint("HINT_DIAMOND_NOTENOUGH");
                return;
            }

            facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY,
                new CurrencyGainData([.. offer.Rewards()], slotView.SceneObject.GetScript<Placement>()!.ScreenMiddle));
            IapTrackerHelper.TrackRedeem(offer);
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        });
    }
}
