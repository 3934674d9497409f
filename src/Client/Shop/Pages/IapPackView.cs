using Dorvane.BaseGame.Shop;
using Dorvane.BaseGame.Shop.Shared;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A promotion: what it brings, how long it stays, and its price.</summary>
public abstract class IapPackView : Base
{
    private BasePackSelection pack = null!;

    public Label Title { get; set; } = null!;

    public SceneObject oRemainTime { get; set; } = null!;

    public CooldownTimeBar tRemainTime { get; set; } = null!;

    public IapPriceView priceView { get; set; } = null!;

    /// <param name="debug">The pack is on trial: it has no time.</param>
    public void Init(IapShopViewCatagory category, BasePackSelection shown, bool debug = false)
    {
        pack = shown;
        SharkShopOffer offer = pack.GetOffer() ?? throw new ArgumentException("cannot find offer : " + pack.offerId, nameof(shown));
        Title.SetLocalization($"IAP_{category}");
        priceView.Init(offer);
        ShowGoods(offer);
        oRemainTime.Active = !debug;
        if (!debug)
        {
            // A pack can still be bought in its last second.
            tRemainTime.OnCooldownFinished = () => facade.SendMessageCommand(NotiConst.PACK_UPDATED);
            tRemainTime.Init(() => pack.IsForPurchase() ? Math.Max(1, pack.GetLeftTimeBeforeOff()) : 0);
        }
    }

    protected abstract void ShowGoods(SharkShopOffer offer);
}

/// <summary>A pack of goods. A login gift shows what it pays at once, and says what the days after bring.</summary>
public sealed class IapGoodsPackView : IapPackView
{
    public UIList Goods { get; set; } = null!;

    public Label Words { get; set; } = null!;

    protected override void ShowGoods(SharkShopOffer offer)
    {
        if (offer.Rewards() is [LoginGiftItem { Config: { } gift }, ..])
        {
            List<Item> now = gift.items.ConvertAll(DataManager.ItemGenerator.SpawnItem);
            IEnumerable<Item> later = gift.daily_item.Select(
                daily => DataManager.ItemGenerator.SpawnItem(daily.id, daily.amount * gift.duration_days));
            Goods.Fill(Gifts.Of(now));
            Words.SetRawText(LumentaLocalization.TryGet(
                "IAP_DAILY_GIFT_TEXT",
                ("TOTAL", QuestRewards.Words(Gifts.AddUp([.. now, .. later]))),
                ("REWARD", QuestRewards.Words(gift.daily_item.Select(DataManager.ItemGenerator.SpawnItem))),
                ("DAYS", gift.duration_days)));
        }
        else
        {
            Goods.Fill(Gifts.Of(offer.Rewards()));
            Words.SetLocalization("IAP_OFFER_TEXT");
        }
    }
}
