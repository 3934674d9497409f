using Dorvane.BaseGame;
using Dorvane.BaseGame.Shop.Shared;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A promotion: what it brings, how long it stays, and its price.</summary>
public sealed class IapPackView : UIListItemView<IapShopPack>
{
    private BasePackSelection pack = null!;

    public UIList? Goods { get; set; }

    public Label? Title { get; set; }

    public Label? tRemainTime { get; set; }

    public Button? bPurchase { get; set; }

    /// <summary>Hears when the time is up.</summary>
    [NotAuthored]
    public Action? Ended { get; set; }

    public override void SetData(IapShopPack item)
    {
        pack = item.Pack;
        Title!.SetLocalization($"IAP_{item.Category}");
        Goods!.Fill(Gifts.Of(pack.GetOffer()!.reward!.items.Select(static goods => DataManager.ItemGenerator.SpawnItem(goods.itemId!, goods.itemAmount))));
        bPurchase!.Text = IapSlotView.PriceOf(pack.GetOffer()!);
        StartTimer(nameof(Count), 0, Count, 1);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        bPurchase.AddButtonClickEvent(() => IapSlotView.Purchase(this, pack.GetOffer()!));
    }

    private void Count()
    {
        if (pack.IsForPurchase())
        {
            tRemainTime.SetRawText($"[clock]{TimeManager.GetTimeStr((int)pack.GetLeftTimeBeforeOff(), "")}");
        }
        else
        {
            Ended?.Invoke();
        }
    }
}
