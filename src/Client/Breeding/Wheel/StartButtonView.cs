using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The button that spins the wheel, with its price and how much of that the player has.</summary>
public sealed class StartButtonView : View
{
    public CostButtonController costButton { get; set; } = null!;

    /// <summary>What a turn would cost without the running event.</summary>
    public ITextWidget originalPriceText { get; set; } = null!;

    public List<SceneObject> eventGroups { get; } = [];

    public HoldingCounter Holding { get; set; } = null!;

    public void Init(GamblingStep step, Action onCostButtonClicked)
    {
        costButton.OnButtonClick = onCostButtonClicked;
        costButton.ShowPrice = ShowPrice;
        ShowPrice();
        Holding.Show(costButton.Cost!.ItemId);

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
}
