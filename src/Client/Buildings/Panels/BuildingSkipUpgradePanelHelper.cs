using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Fills a page that finishes a construction or an upgrade at once: the time left, and a price that falls with it.</summary>
public sealed class BuildingSkipUpgradePanelHelper : Base
{
    private SkipBuildingTime skipBuildingTimeAction = new();
    private CostButtonController costButtonController = null!;
    private WaterBar cooldownTimeBar = null!;

    /// <summary>Closes the page.</summary>
    [NotAuthored]
    public Action? CloseUI { get; set; }

    private int LeftTime => SkipBuildingTimeHelper.GetLeftTime(skipBuildingTimeAction, DataManager.PlayerData!, TimeManager!.ServerTime);

    public void Init(string buildingId, CostButtonController costButton, WaterBar timeBar)
    {
        (costButtonController, cooldownTimeBar) = (costButton, timeBar);
        skipBuildingTimeAction = new SkipBuildingTime { buildingId = buildingId };
        costButton.CheckCostEnough = () => SkipBuildingTimeHelper.CanSkip(
            skipBuildingTimeAction, DataManager.GameConfigCollection, DataManager.PlayerData!, ItemService.CreateItemActionContext(), TimeManager!.ServerTime);
        costButton.OnButtonClick = Skip;
        StartTimer(nameof(CheckCooldown), 0, CheckCooldown, 1);
    }

    private void Skip()
    {
        if (LeftTime > 0 && GameActionManager!.TryRunAction(skipBuildingTimeAction))
        {
            CloseUI?.Invoke();
        }
    }

    private void CheckCooldown()
    {
        int left = LeftTime;
        if (left < 1 || DataManager.Buildings?.Get(skipBuildingTimeAction.buildingId) is not { state: BuildingDataState.CONSTRUCTING })
        {
            StopTimer(nameof(CheckCooldown));
            CloseUI?.Invoke();
            return;
        }

        costButtonController.SetData(SkipBuildingTimeHelper.GetSkipCost(
            skipBuildingTimeAction, DataManager.GameConfigCollection, DataManager.PlayerData!, TimeManager!.ServerTime));
        cooldownTimeBar.Text = TimeManager.GetTimeStr(left, "");
        cooldownTimeBar.Level = 1 - (left / (float)Math.Max(1, SkipBuildingTimeHelper.GetNeedTime(skipBuildingTimeAction, DataManager.PlayerData!)));
    }
}
