/*
 * Compares one upgrade cost with what the player holds and offers to buy the difference. SetData
 * stores the cost, and Refresh derives text, tick and button from it and the current holdings;
 * currency and food messages and a successful purchase run Refresh again.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>One cost of an upgrade: how much of it the player has, and a button that buys the rest for diamonds.</summary>
public sealed class UpgradeItemView : UIListItemView<Item>
{
    private Item cost = null!;

    public IconView icon { get; set; } = null!;

    public Label amountText { get; set; } = null!;

    public SceneObject enoughImage { get; set; } = null!;

    public CostButtonController buyButton { get; set; } = null!;

    private long Owned => ItemService.Holding(cost.ItemId);

    /// <summary>
    /// Built anew at each read, so it follows the holdings. A cost of 500 with 320 owned gives 180;
    /// with 700 owned the difference is held at 0.
    /// </summary>
    private Shortfall Missing => new([DataManager.ItemGenerator.SpawnItem(cost.ItemId, Math.Max(0, cost.Amount - Owned))]);

    public override void SetData(Item item)
    {
        cost = item;
        icon.Icon = ItemIcons.Of(item);
        Refresh();
    }

    public override void OnMessage(IMessage message) => Refresh();

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.CURRENCY_CHANGE, PlayerDataUpdateEventConst.FOOD_CHANGE]);
        base.OnCreated();
        buyButton.OnButtonClick = Buy;
    }

    private void Refresh()
    {
        bool isEnough = Owned >= cost.Amount;
        string owned = Amounts.Write(Owned);
        amountText.SetRawText($"{(isEnough ? owned : $"<color=#902407>{owned}</color>")}/{Amounts.Write(cost.Amount)}");
        enoughImage.Active = isEnough;
        // The button shows only while something is missing that can be bought, and the price is
        // asked for only then.
        buyButton.SceneObject.Active = !isEnough && Missing.IsForSale;
        if (buyButton.SceneObject.Active)
        {
            buyButton.SetData(Missing.Price);
        }
    }

    private void Buy()
    {
        // Holdings may have changed since the last refresh, so the need is checked again before
        // buying.
        if (Owned < cost.Amount && Missing.TryBuy(GameActionManager))
        {
            facade.SendMessageCommand(NotiConst.EXCHANGE_UPGRADING_BUILDING_RESOURCE);
            Refresh();
        }
    }
}
