/*
 * Shows a building under work with a countdown and a button to finish it. SetArg looks the
 * building up and attaches a BuildingSkipUpgradePanelHelper, which runs the button and the bar and
 * closes the panel through CloseUI.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Offers to finish the work on a building at once.</summary>
public class UpgradeSkipPanel : PopupUIPanel
{
    public CostButtonController costButtonController { get; set; } = null!;

    public CooldownTimeBar cooldownTimeBar { get; set; } = null!;

    public IconView buildingImage { get; set; } = null!;

    public ITextWidget titleText { get; set; } = null!;

    /// <summary>
    /// Stays null when SetArg gets no id or finds no building.
    /// </summary>
    protected BuildingData? buildingData { get; private set; }

    public override void SetArg(object? argObj)
    {
        if (argObj is not SimpleObject<string?> { val: { } uid } || DataManager.Buildings?.Get(uid) is not { } building)
        {
            return;
        }

        buildingData = building;
        BuildingSkipUpgradePanelHelper helper = SceneObject.AddScript<BuildingSkipUpgradePanelHelper>();
        // Set before Init, because the bar started there may finish and ask for the page to close.
        helper.CloseUI = () => CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        helper.Init(uid, costButtonController, cooldownTimeBar);
        buildingImage.Icon = BuildingPictures.Of(building);
        titleText.SetLocalization(building.Name);
        Refresh();
    }

    /// <summary>
    /// Runs last in SetArg, so an override can rely on buildingData and the filled widgets.
    /// </summary>
    protected virtual void Refresh()
    {
    }
}

/// <summary>The same for a building that is being built for the first time.</summary>
public sealed class BuildingSkipConstructingPanel : UpgradeSkipPanel;
