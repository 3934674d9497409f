using Vantor;

namespace ZOLT;

/// <summary>Asks whether an exchange shall be made before it is forgotten.</summary>
public sealed class FoodExchangeUnfinishedView : PopupUIPanel
{
    private UnfinishedData data = null!;

    /// <summary>An exchange that the player has set up and not made, and what the player wanted to do instead.</summary>
    public sealed record UnfinishedData(long exchangeAmount, string sourceFoodID, string targetFoodID, FoodExchangePanel exchangePanel, Action? onPanelExit);

    public FoodExchangeDealView Deal { get; set; } = null!;

    public PressWidget m_ExchangeButton { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        data = Need<UnfinishedData>(argObj);
        Deal.Show(data.exchangeAmount, data.sourceFoodID, data.targetFoodID);
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            base.CloseSelf(animType);
            data.onPanelExit?.Invoke();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_ExchangeButton.AddButtonClickEvent(() =>
        {
            if (IsValid)
            {
                data.exchangePanel.DoExchange(data.exchangeAmount, data.sourceFoodID, data.targetFoodID);
                CloseSelf();
            }
        });
    }
}
