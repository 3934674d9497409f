/*
 * Shows the sharks of a finished exploration with their price, and ends the exploration when the
 * button is pressed. SetArg takes the area's id and needs a status with sharks in it; Sell runs
 * the action, reports the gain and closes the page.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;
using ZOLT.GameAction.LandMarkExploration;

namespace ZOLT;

/// <summary>An exploration is over. Its sharks stay where they are, and the player is paid for them.</summary>
public sealed class LMExploreEndingPanel : PopupUIPanel
{
    private LandMarkExplorationStatus statusData = null!;

    /// <summary>Bears the price.</summary>
    public Button sellShark { get; set; } = null!;

    public UIList sharkList { get; set; } = null!;

    public static IEnumerable<SharkCardData> CardsOf(LandMarkExplorationStatus status) =>
        status.Fishes!.Select(static shark => new SharkCardData(shark) { AutoClickTrigger = false });

    public override void SetArg(object? argObj)
    {
        statusData = DataManager.LandMarkExploration!.GetStatusData(Need<int>(argObj))!;
        sharkList.Fill(CardsOf(statusData));
        sellShark.Detail = "+" + ItemIcons.Price(GetSellPrice());
        sellShark.AddButtonClickEvent(Sell);
    }

    /// <summary>
    /// Only the first item of the price is shown and reported.
    /// </summary>
    private Item GetSellPrice() => EndExploreHelper.SellPrice(DataManager.GameConfigCollection, statusData.Fishes!)[0];

    private void Sell()
    {
        if (!IsValid)
        {
            return;
        }

        // Worked out before the action, because it depends on the sharks of the exploration that
        // the action ends.
        Item price = GetSellPrice();
        if (LMExploreActionHelper.RunEndExploreAction(statusData.AreaId))
        {
            facade.SendMessageCommand(
                NotiConst.COLLECT_CURRENCY, new CurrencyGainData(price, sellShark.Placement.ScreenMiddle, flyingToHud: false, orderinlayer: 1));
        }

        // Closes after a refusal too, but then no gain is reported.
        CloseSelf();
    }
}
