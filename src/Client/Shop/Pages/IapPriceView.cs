using Dorvane.BaseGame.Shop;
using Vantor;

namespace ZOLT;

/// <summary>Writes an offer's price on the button beside it, which buys it.</summary>
public sealed class IapPriceView : View
{
    private SharkShopOffer? offer;
    private Action? purchase;

    /// <summary>By how much the layout says that the store's price is reduced; below 100.</summary>
    public int iDiscountPercent { get; set; }

    /// <summary>The price before that; hidden without a discount, and for what is free.</summary>
    public Label? tOriginPrice { get; set; }

    private Button Button => SceneObject.GetScript<Button>()!;

    /// <summary>What a product would cost without a discount, ending in 99 cents, behind the sign that the store puts first.</summary>
    public static string OriginPrice(StoreProduct product, int discountPercent)
    {
        string written = product.formattedPrice ?? "";
        string sign = written[..Math.Max(0, written.AsSpan().IndexOfAnyInRange('0', '9'))];
        decimal price = Math.Ceiling((decimal)product.price * 100 / (100 - discountPercent)) - 0.01m;
        return sign + price.ToString("F2");
    }

    /// <param name="buy">What the button does, when it is not to ask the store.</param>
    public void Init(SharkShopOffer sold, Action? buy = null)
    {
        (offer, purchase) = (sold, buy);
        StoreProduct? product = IapManager.GetProduct(sold.iapCost?.bundleId);
        Button.Disabled = IapManager.IsSoldOut(sold.offerId!);
        Button.Text = sold.Cost() is { } cost ? ItemIcons.Price(cost)
            : Button.Disabled ? LumentaLocalization.TryGet("IAP_SOLD_OUT")
            : TextMarkup.Plain(product?.formattedPrice ?? LumentaLocalization.TryGet("IAP_NO_PRICE"));
        if (tOriginPrice is not null && (tOriginPrice.SceneObject.Active = iDiscountPercent > 0 && product?.price > 0))
        {
            tOriginPrice.SetRawText(LumentaLocalization.TryGet(
                "IAP_DISCOUNT", ("PERCENT", iDiscountPercent), ("PRICE", TextMarkup.Plain(OriginPrice(product!, iDiscountPercent)))));
        }
    }

    public override void OnMessage(IMessage message)
    {
        if (offer is not null)
        {
            Init(offer, purchase);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.IAP_INIT_RETRY_FINISH, NotiConst.PACK_UPDATED]);
        base.OnCreated();
        Button.AddButtonClickEvent(Purchase);
        Button.Refused += () => facade.ShowHint("ERROR_IAP_SOLD_OUT");
    }

    private void Purchase()
    {
        if (purchase is null)
        {
            IapManager.PurchaseOffer(offer!.offerId!);
        }
        else
        {
            purchase();
        }
    }
}
