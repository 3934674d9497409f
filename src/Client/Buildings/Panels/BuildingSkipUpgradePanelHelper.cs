/*
 * Binds a price button and a countdown bar to one skip action for one building. Init creates the
 * action and hands callbacks to both widgets: the bar's updates refresh the price, its end closes
 * the page, and a click runs Skip. Time left, price and affordability are computed anew from that
 * action and the server time at each request, so none of them is stored here.
 */
using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Fills a page that finishes a construction or an upgrade at once: the time left, and a price that falls with it.</summary>
public sealed class BuildingSkipUpgradePanelHelper : Base
{
    private SkipBuildingTime skipBuildingTimeAction = new();
    private CostButtonController costButtonController = null!;

    /// <summary>Closes the page.</summary>
    [NotAuthored]
    public Action? CloseUI { get; set; }

    private int LeftTime => SkipBuildingTimeHelper.GetLeftTime(skipBuildingTimeAction, DataManager.PlayerData!, TimeUtil.ServerTime);

    private bool IsConstructing => DataManager.Buildings?.Get(skipBuildingTimeAction.buildingId) is { state: BuildingDataState.CONSTRUCTING };

    public void Init(string buildingId, CostButtonController costButton, CooldownTimeBar cooldownTimeBar)
    {
        costButtonController = costButton;
        // Has to come before the bar's Init, which takes the needed time from this action.
        skipBuildingTimeAction = new SkipBuildingTime { buildingId = buildingId };
        costButton.CheckCostEnough = () => SkipBuildingTimeHelper.CanSkip(
            skipBuildingTimeAction, DataManager.GameConfigCollection, DataManager.PlayerData!, ItemService.CreateItemActionContext(), TimeUtil.ServerTime);
        costButton.OnButtonClick = Skip;
        cooldownTimeBar.OnCooldownUpdated = _ => costButtonController.SetData(ComputeCost());
        cooldownTimeBar.OnCooldownFinished = () => CloseUI?.Invoke();
        // The callbacks are set before this call so that none raised during it is lost. A building
        // that is gone or no longer CONSTRUCTING counts as 0 time left.
        cooldownTimeBar.Init(() => IsConstructing ? LeftTime : 0, SkipBuildingTimeHelper.GetNeedTime(skipBuildingTimeAction, DataManager.PlayerData!));
    }

    private Item? ComputeCost() =>
        SkipBuildingTimeHelper.GetSkipCost(skipBuildingTimeAction, DataManager.GameConfigCollection, DataManager.PlayerData!, TimeUtil.ServerTime);

    private void Skip()
    {
        // The time can run out before the click; then no action is run. If the action fails, the
        // page stays open and no message goes out.
        if (LeftTime > 0 && GameActionManager.TryRunAction(skipBuildingTimeAction))
        {
            CloseUI?.Invoke();
            facade.TellBus(GameplayBusMVCCommand_Trigger.eTriggerType.BUILDING_CONSTRUCTED);
        }
    }
}
