using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The button that spins the wheel, with its price and how much of that the player has.</summary>
public sealed class StartButtonView : View
{
    private const string Spin = "BREEDING_SPIN";

    public CostButtonController costButton { get; set; } = null!;

    /// <summary>What a turn would cost without the running event.</summary>
    public ITextWidget originalPriceText { get; set; } = null!;

    public List<SceneObject> eventGroups { get; } = [];

    public HoldingCounter Holding { get; set; } = null!;

    /// <summary>Says what a press would do. Who lacks fish reads so here: the hint that a press shows is gone in a moment. Hearts can be bought.</summary>
    public ITextWidget Word { get; set; } = null!;

    public void Init(GamblingStep step, Action onCostButtonClicked)
    {
        costButton.OnButtonClick = onCostButtonClicked;
        costButton.ShowPrice = ShowPrice;
        ShowPrice();
        Holding.Show(costButton.Cost!.ItemId);
        Word.SetLocalization(costButton.Enough() || costButton.Cost.ItemId != ItemTypeConfig.CurrencyFood ? Spin : "BREEDING_SPIN_LACK");

        void ShowPrice()
        {
            costButton.SetData(step.ComputePrice(Step.ComputeDiscount()));
            Item usual = step.ComputePrice(0);
            originalPriceText.SetRawText(usual.Amount > 0
                ? LumentaLocalization.TryGet("BREEDING_PRICE_BEFORE", ("PRICE", ItemIcons.Price(usual)))
                : LumentaLocalization.TryGet("BREEDING_FREE_BEFORE"));
            eventGroups.ForEach(static group => group.Active = Step.GetEventID() is not null);
        }
    }

    /// <remarks>What a turn has taken is told only when the wheel is ready for the next one.</remarks>
    public override void OnMessage(IMessage message)
    {
        if (costButton.Cost is not null && costButton.Enough())
        {
            Word.SetLocalization(Spin);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.CURRENCY_CHANGE, PlayerDataUpdateEventConst.FOOD_CHANGE]);
        base.OnCreated();
    }
}
