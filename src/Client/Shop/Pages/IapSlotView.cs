using Dorvane.BaseGame.Shop;
using Vantor;

namespace ZOLT;

/// <summary>A place in a category of the shop.</summary>
/// <param name="Size">From 0 for the category's smallest offer to 1 for its largest.</param>
/// <param name="IsPromoted">A promotion has put its offer here.</param>
public sealed record ShopSlot(SharkShopOffer Offer, float Size, bool IsPromoted);

/// <summary>An offer in the shop: an amount, its bonus and its price.</summary>
public sealed class IapSlotView : UIListItemView<ShopSlot>
{
    private const int Heaps = 3;

    public IconView iIcon { get; set; } = null!;

    public Label tAmount { get; set; } = null!;

    /// <summary>The amount without the bonus, struck out.</summary>
    public Label tOriginAmount { get; set; } = null!;

    /// <summary>Shown while there is more for the price than usual.</summary>
    public SceneObject oDiscount { get; set; } = null!;

    public Label tDiscount { get; set; } = null!;

    public SceneObject oPromotion { get; set; } = null!;

    public IapPriceView priceView { get; set; } = null!;

    public override void SetData(ShopSlot item)
    {
        Item goods = item.Offer.Rewards()[0];
        string icon = ItemIcons.Of(goods);
        string heap = $"{icon}-heap-{1 + (int)MathF.Round(item.Size * (Heaps - 1))}";
        iIcon.Icon = IconLibrary.Has(heap) ? heap : icon;
        tAmount.SetRawText(Amounts.Write(goods.Amount));
        oDiscount.Active = tOriginAmount.SceneObject.Active = item.Offer.bonus > 0;
        tOriginAmount.SetRawText(Amounts.Write(item.Offer.UsualAmount()));
        tDiscount.SetRawText($"+{item.Offer.BonusPercent()}%");
        oPromotion.Active = item.IsPromoted;
        priceView.Init(item.Offer);
    }
}
