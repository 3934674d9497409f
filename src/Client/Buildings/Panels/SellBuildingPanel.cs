/*
 * Shows what a building would bring and sells it on confirmation. SetArg computes the price and
 * keeps it; the ok button, wired in OnCreated, leads to Sell, which leaves the sale itself to
 * PutBuilding and then reports the gain from the kept price.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Asks whether the building in the player's hand shall be sold, and says what it brings.</summary>
public sealed class SellBuildingPanel : PopupUIPanel
{
    /// <summary>
    /// Null until SetArg receives a building, and its amount may be 0; Sell checks for both.
    /// </summary>
    private Item? price;

    public PressWidget ok { get; set; } = null!;

    public IconView buildingIcon { get; set; } = null!;

    public ITextWidget amount { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        if (argObj is SimpleObject<BuildingData> { val: { } building })
        {
            price = SellBuildingHelper.Price(
                new SellBuilding { buildingId = building.Id }, DataManager.PlayerData!, TimeUtil.ServerTime);
            amount.SetRawText(price.Amount > 0
                ? $"+{ItemService.AmountString(price)}[{ItemIcons.Of(price.ItemId)}]"
                : $"<size=36><color=second>{LumentaLocalization.TryGet("BUILDING_SELL_NOTHING")}</color></size>");
            // The picture comes from a fresh illusion made from the ConfigId, not from the
            // building being sold.
            buildingIcon.Icon = BuildingPictures.Of(DataManager.Buildings!.NewBuildingIllusion(building.ConfigId, 1));
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ok.AddButtonClickEvent(Sell);
    }

    private void Sell()
    {
        if (IsValid)
        {
            AudioManager.Play("ZOLTUIDonateButtonOs");
            // The gain is announced only after a successful sale that brings something, starting
            // from the icon's place on screen. The panel closes whatever the outcome.
            if (PutBuilding?.SellBuild() == true && price is { Amount: > 0 })
            {
                facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(price, buildingIcon.Placement.ScreenMiddle));
            }

            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        }
    }
}
