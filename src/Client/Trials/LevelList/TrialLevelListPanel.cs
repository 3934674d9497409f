using Vantor;

namespace ZOLT;

/// <summary>The long row of all trials. It opens over the village.</summary>
public sealed class TrialLevelListPanel : PopupUIPanel
{
    public PressWidget? bFarmList { get; set; }

    public void ShowFarmLandList()
    {
        PageManager?.PopUpPage(PageEnum.TRIAL_FARMLAND_LSIT, PageAnimationType.SHOW_FROM_RIGHT, single: true);
        PageManager?.RemovePopupPage(PageEnum.TRIAL_LEVEL_LIST);
    }

    /// <summary>Leads back to the village, from wherever the list was opened.</summary>
    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (SceneSwitchManager.GetCurrentScene() == SceneType.VILLAGE)
        {
            base.CloseSelf(animType);
        }
        else if (IsValid)
        {
            ArenaWays.GoToVillage(this);
        }
    }

    protected override void OnStart() => bFarmList?.AddButtonClickEvent(ShowFarmLandList);

    /// <summary>What goes on in the list may have been cut off by its end.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        TrialLevelListView.TellWalk(facade, isWalking: false);
    }
}
