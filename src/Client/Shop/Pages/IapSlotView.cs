using Dorvane.BaseGame.Shop;
using Vantor;

namespace ZOLT;

/// <summary>A place in a category of the shop.</summary>
/// <param name="nonePromotionOffer">The offer whose place a promotion has taken; null without one.</param>
public sealed record ShopSlot(SharkShopOffer offer, string? nonePromotionOffer = null);

/// <summary>An offer in the shop: an amount, its bonus and its price.</summary>
public sealed class IapSlotView : UIListItemView<ShopSlot>
{
    private ShopSlot data = null!;

    /// <summary>The picture of each offer by its id; others show their goods.</summary>
    public Dictionary<string, string> Icons { get; set; } = [];

    public IconView iIcon { get; set; } = null!;

    public Label tAmount { get; set; } = null!;

    /// <summary>The amount without the bonus, struck out.</summary>
    public Label tOriginAmount { get; set; } = null!;

    /// <summary>How often the store sells it.</summary>
    public Label tLimit { get; set; } = null!;

    /// <summary>Shown while there is more for the price than usual.</summary>
    public SceneObject oDiscount { get; set; } = null!;

    public Label tDiscount { get; set; } = null!;

    public SceneObject oPromotion { get; set; } = null!;

    public IapPriceView priceView { get; set; } = null!;

    public override void SetData(ShopSlot item)
    {
        data = item;
        SharkShopOffer offer = item.offer;
        Item goods = offer.Rewards()[0];
        iIcon.Icon = Icons.GetValueOrDefault(item.nonePromotionOffer ?? offer.offerId!) ?? ItemIcons.Of(goods);
        tAmount.SetRawText($"x{Amounts.Write(goods.Amount)}");
        oDiscount.Active = tOriginAmount.SceneObject.Active = offer.bonus > 0;
        tOriginAmount.SetRawText($"x{Amounts.Write(offer.UsualAmount())}");
        tDiscount.SetRawText($"{offer.BonusPercent()}%");
        oPromotion.Active = item.nonePromotionOffer is not null;
        string? limit = offer.tags.Select(static tag => $"IAP_LIMIT_{tag.ToUpperInvariant()}").FirstOrDefault(LumentaLocalization.HasKey);
        tLimit.SceneObject.Active = limit is not null && offer.bonus < 1;
        tLimit.SetRawText(limit is null ? "" : LumentaLocalization.TryGet(limit));
        priceView.Init(offer, offer.iapCost is null ? AskToPay : null);
    }

    private void AskToPay()
    {
        if (GameActionManager.MayRunAction(new SharkShopRedeemAction { offerId = data.offer.offerId }))
        {
            PageManager!.PopUpPage(PopUpLayer.ECONOMY, PageEnum.IAP_PURCHASE_COIN, PageAnimationType.SHOW_WITHOUT_ANIM, data, single: true);
        }
        else
        {
            facade.ShowHint("HINT_DIAMOND_NOTENOUGH");
        }
    }
}
