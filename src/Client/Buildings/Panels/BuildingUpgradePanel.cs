using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Offers the next level of a building.</summary>
public class BuildingUpgradePanel : PopupUIPanel
{
    public enum State
    {
        UNLOCKED = 0,

        /// <summary>The player is below the level that it asks for; diamonds make good for that.</summary>
        LOCKED = 1,

        MAX_LEVEL = 2,
    }

    public ITextWidget? titleText { get; set; }

    public CostButtonController? upgradeButton { get; set; }

    /// <summary>How long the work takes.</summary>
    public ITextWidget? costTimeText { get; set; }

    public ITextWidget? unlockLevelText { get; set; }

    public IconView? buildingIcon { get; set; }

    protected BuildingData buildingData { get; private set; } = null!;

    protected BuildingUpgradePanelHelper helper { get; private set; } = null!;

    public override void SetArg(object? argObj)
    {
        if (argObj is not SimpleObject<string?> { val: { } uid } || DataManager.Buildings?.Get(uid) is not { } building)
        {
            return;
        }

        buildingData = building;
        helper = SceneObject.AddScript<BuildingUpgradePanelHelper>();
        helper.Init(uid);
        helper.Callback = () => CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        State state = CheckState();
        if (state != State.MAX_LEVEL)
        {
            Item? cost = helper.GetCosts().FirstOrDefault();
            upgradeButton!.OnButtonClick = helper.UpgradeBuilding;
            upgradeButton.CheckCostEnough = () => helper.Affordable(ItemService.CreateItemActionContext());
            upgradeButton.SetData(
                cost, LumentaLocalization.TryGet(cost?.ItemId == ItemTypeConfig.Diamond ? "BUTTON_UPGRADE_NOW" : "BUTTON_UPGRADE"));
        }

        Show(state);
        Refresh();
        facade.SendMessageCommand("BuildingUpgradeEnter", building.LevelConfig.id);
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        base.CloseSelf(animType);
        facade.SendMessageCommand("BuildingUpgradeExit");
    }

    protected State CheckState() => helper.IsMaxLevel() ? State.MAX_LEVEL : helper.CanUpgrade() ? State.UNLOCKED : State.LOCKED;

    /// <summary>Shows what only one kind of building has.</summary>
    protected virtual void Refresh()
    {
    }

    private void Show(State state)
    {
        titleText.SetRawText($"{LumentaLocalization.TryGet(buildingData.Name)} · {LumentaLocalization.TryGet("HUD_LEVEL", ("LEVEL", buildingData.Level))}");
        buildingIcon!.Icon = BuildingPictures.Of(buildingData.NextLevelIllusion ?? buildingData);
        upgradeButton!.SetButtonEnabled(state != State.MAX_LEVEL);
        costTimeText.SetRawText(state == State.MAX_LEVEL ? "" : $"[clock]{TimeManager.GetTimeStr(buildingData.CostTime(), "")}");
        unlockLevelText.SetRawText(state switch
        {
            State.MAX_LEVEL => LumentaLocalization.TryGet("VILLAGE_BUILDING_MAX_LEVEL"),
            State.LOCKED => LumentaLocalization.TryGet("BUILDING_UPGRADE_LEVEL", ("LEVEL", helper.GetUnlockLevel())),
            _ => LumentaLocalization.TryGet("BUILDING_UPGRADE_TEXT", ("LEVEL", buildingData.Level + 1)),
        });
    }
}
