/*
 * Offers the first stored farm product with an amount above zero, once as it is or doubled for a
 * video. OnStart picks the product and wires both buttons to Harvest, which runs the collecting
 * action and only then sends the goods flying and closes. With nothing stored, the panel closes at
 * once.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.FamilyFarm;

namespace ZOLT;

/// <summary>Gives the player what the farms have made while the game was closed.</summary>
public sealed class TrialFarmlandHarvestPanel : PopupUIPanel
{
    private Item? product;

    public ITextWidget amountText { get; set; } = null!;

    /// <summary>Says what the video brings.</summary>
    public Button doubleAmountText { get; set; } = null!;

    public PressWidget harvest { get; set; } = null!;

    /// <summary>Twice as much for a video.</summary>
    public AdsButton adsButton { get; set; } = null!;

    /// <summary>From here the harvest flies to its counter.</summary>
    public IconView rewardAnchor { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        product = ProduceManager.GetOfflineProduct().Find(static item => item.Amount > 0);
        // Returning here leaves the buttons unwired, so Harvest can rely on a product.
        if (product is null)
        {
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
            return;
        }

        amountText.SetRawText(ItemService.AmountString(product));
        doubleAmountText.Detail = $"[{ItemIcons.Of(product.ItemId)}]{ItemService.FormatFoodAmount(product.Amount * 2)}";
        rewardAnchor.Icon = ItemIcons.Of(product.ItemId);
        harvest.AddButtonClickEvent(() => Harvest(isDouble: false));
        adsButton.Initialize(() => Harvest(isDouble: true));
    }

    private void Harvest(bool isDouble)
    {
        // If the action is refused, the panel stays open and the amount is untouched.
        if (IsValid && GameActionManager.TryRunAction(new CollectStoredProduct { isAdsDouble = isDouble }))
        {
            // Brings the shown gain in line with the action: 150 stored fly as 300 after a video.
            // It changes the item itself, so it must come before the message that carries it.
            product!.Amount *= isDouble ? 2 : 1;
            facade.SendMessageCommand(NotiConst.TRIAL_FARM_LEVEL_PROGRESS_UPDATE);
            facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(product, rewardAnchor.Placement.ScreenMiddle));
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        }
    }
}
