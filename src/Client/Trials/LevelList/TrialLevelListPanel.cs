using Vantor;

namespace ZOLT;

/// <summary>The long row of all trials. It opens over the village.</summary>
public sealed class TrialLevelListPanel : PopupUIPanel
{
    public PressWidget?[] _bBackToVillage { get; set; } = [];

    public PressWidget? bFarmList { get; set; }

    public void ShowFarmLandList()
    {
        PageManager?.PopUpPage(PageEnum.TRIAL_FARMLAND_LSIT, PageAnimationType.SHOW_FROM_RIGHT, single: true);
        PageManager?.RemovePopupPage(PageEnum.TRIAL_LEVEL_LIST);
    }

    protected override void OnStart()
    {
        bFarmList?.AddButtonClickEvent(ShowFarmLandList);
        foreach (PressWidget? button in _bBackToVillage)
        {
            button.AddButtonClickEvent(BackToVillage);
        }
    }

    /// <summary>What goes on in the list may have been cut off by its end.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        TrialLevelListView.TellWalk(facade, isWalking: false);
    }

    private void BackToVillage()
    {
        if (SceneSwitchManager.GetCurrentScene() == SceneType.VILLAGE)
        {
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        }
        else
        {
            LoadingPageManager.Of(Engine).ShowLoadingPage(showHint: false);
            SceneSwitchManager.SwitchToScene(SceneType.VILLAGE);
        }
    }
}
