/*
 * Fills a popup with the price, duration and requirements of a building's next level. SetArg finds
 * the building, attaches a helper that holds the upgrade rules, and derives one State from it;
 * prices, texts and the reported sub state all follow from that State. The main button then hands
 * over to the helper, whose callback closes the panel, or at the top level to a separate page.
 * Subclasses add their own content in Refresh, which runs once building and helper are set.
 */
using Vantor;
using ZOLT.Client;
using static ZOLT.GameplayBusGameplayState_UI;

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

    public ITextWidget titleText { get; set; } = null!;

    public CostButtonController upgradeButton { get; set; } = null!;

    /// <summary>The usual price, locked while the player is below the level for it.</summary>
    public CostButtonController nextUpdateButton { get; set; } = null!;

    public UpgradeCostListView costList { get; set; } = null!;

    /// <summary>How long the work takes.</summary>
    public ITextWidget costTimeText { get; set; } = null!;

    public ITextWidget unlockLevelText { get; set; } = null!;

    public IconView buildingIcon { get; set; } = null!;

    protected BuildingData buildingData { get; private set; } = null!;

    /// <summary>
    /// Null until SetArg has found a building; CheckState and the price methods depend on it.
    /// </summary>
    protected BuildingUpgradePanelHelper helper { get; private set; } = null!;

    public override void SetArg(object? argObj)
    {
        // An argument without an id, or an id that matches no building, ends here and leaves the
        // widgets untouched.
        if (argObj is not SimpleObject<string?> { val: { } uid } || DataManager.Buildings?.Get(uid) is not { } building)
        {
            return;
        }

        buildingData = building;
        helper = SceneObject.AddScript<BuildingUpgradePanelHelper>();
        // The helper needs its building before CheckState and ShowPrices can ask it anything.
        helper.Init(uid);
        helper.Callback = () => CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        State state = CheckState();
        ShowPrices(state);
        Show(state);
        Refresh();
        TellSubState(state switch
        {
            State.UNLOCKED => eUIPageSubState.BUILDING_UPGRADE_UNLOCK,
            State.LOCKED => eUIPageSubState.BUILDING_UPGRADE_LOCK,
            _ => eUIPageSubState.BUILDING_UPGRADE_MAXLEVEL,
        });
        facade.SendMessageCommand(NotiConst.BUILDING_UPGRADE_ENTER, building.LevelConfig.id);
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        base.CloseSelf(animType);
        facade.SendMessageCommand(NotiConst.BUILDING_UPGRADE_EXIT);
    }

    /// <summary>
    /// The top level is tested first, so the lock is only asked about when there is a next level.
    /// </summary>
    protected State CheckState() => helper.IsMaxLevel() ? State.MAX_LEVEL : helper.CanUpgrade() ? State.UNLOCKED : State.LOCKED;

    /// <summary>Shows what only one kind of building has.</summary>
    protected virtual void Refresh()
    {
    }

    /// <summary>
    /// The label follows the currency of the cost: diamonds read as upgrading now, anything else,
    /// including no cost at all, as a plain upgrade.
    /// </summary>
    private static void ShowPrice(CostButtonController button, Item? cost) =>
        button.SetData(cost, LumentaLocalization.TryGet(cost?.ItemId == ItemTypeConfig.Diamond ? "BUTTON_UPGRADE_NOW" : "BUTTON_UPGRADE"));

    private void ShowPrices(State state)
    {
        List<Item> costs = helper.GetCosts();
        // Only an unlocked upgrade lists its costs. The empty list given otherwise makes
        // UpgradeCostListView hide itself.
        costList.Init(state == State.UNLOCKED ? costs : []);
        if (state == State.MAX_LEVEL)
        {
            upgradeButton.SetData(null, LumentaLocalization.TryGet("GENERAL_LEVEL_MAX"));
            upgradeButton.SetButtonEnabled(false);
            // The button has no price and is disabled here, so the way to the top level page hangs
            // on its disabled callback, not on its click.
            upgradeButton.OnButtonDisabled = ShowTopLevel;
            return;
        }

        // The button leads to what is missing of the first cost, the helper to all the rest.
        upgradeButton.OnButtonClick = helper.UpgradeBuilding;
        ShowPrice(upgradeButton, costs.FirstOrDefault());
        nextUpdateButton.SceneObject.Active = state == State.LOCKED;
        // Two offers stand side by side here: the main button shows the dearer cost for going
        // ahead now, the second the cost after the player level is reached.
        if (state == State.LOCKED)
        {
            upgradeButton.SceneObject.GetScript<Button>()!.Skin = Skin.Violet;
            ShowPrice(nextUpdateButton, helper.GetNextCosts().FirstOrDefault());
            // RANK is the player level asked for, LEVEL the building level it would open: a
            // building at level 4 is announced with 5.
            nextUpdateButton.Lock(() => facade.ShowHint(
                "VILLAGE_BUILDING_MISS_UPGRADE_PLAYER_LEVEL_LIMIT", ("RANK", helper.GetUnlockLevel()), ("LEVEL", buildingData.Level + 1)));
        }
    }

    private void ShowTopLevel()
    {
        CloseSelf();
        // The id is wrapped in the SimpleObject that UpgradeMaxPanel.SetArg looks for; another
        // type would leave that page unfilled.
        PageManager?.transferToNewPage(PageEnum.BUILDING_UPGRADE_MAX, PageAnimationType.SHOW_FROM_BOTTOM, new SimpleObject<string?>(buildingData.Id));
    }

    private void Show(State state)
    {
        titleText.SetRawText($"{LumentaLocalization.TryGet(buildingData.Name)} · {LumentaLocalization.TryGet("HUD_LEVEL", ("LEVEL", buildingData.Level))}");
        // Shows the look the upgrade leads to. At the top level there is no next one, so the
        // present look is used.
        buildingIcon.Icon = BuildingPictures.Of(buildingData.NextLevelIllusion ?? buildingData);
        costTimeText.SetRawText(state == State.MAX_LEVEL ? "" : $"[clock]{TimeManager.GetTimeStr(buildingData.CostTime())}");
        unlockLevelText.SetRawText(state switch
        {
            State.MAX_LEVEL => LumentaLocalization.TryGet("VILLAGE_BUILDING_MAX_LEVEL"),
            State.LOCKED => LumentaLocalization.TryGet("BUILDING_UPGRADE_LEVEL", ("LEVEL", helper.GetUnlockLevel())),
            _ => LumentaLocalization.TryGet("BUILDING_UPGRADE_TEXT", ("LEVEL", buildingData.Level + 1)),
        });
    }
}
