using Vantor;

namespace ZOLT;

/// <summary>What lies over the globe of the trials all the time: the ways to farms, to sharks and home.</summary>
public sealed class TrialMainPanel : PopupUIPanel
{
    public PressWidget bFarmList { get; set; } = null!;

    public PressWidget bMySharks { get; set; } = null!;

    /// <summary>Leads home. Elsewhere than at the trials the page stays.</summary>
    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (SceneSwitchManager.GetCurrentScene() == SceneType.Trial)
        {
            SceneSwitchManager.SwitchToScene(SceneType.VILLAGE);
        }
    }

    protected override void OnStart()
    {
        OrientationManager.SetOrientationLockPortrait(true);
        bFarmList.AddButtonClickEvent(() => Open(PageEnum.TRIAL_FARMLAND_LSIT));
        bMySharks.AddButtonClickEvent(() => Open(PageEnum.SHARK_LIST));
    }

    private void Open(PageEnum page)
    {
        AudioManager.Play("ZOLTUIHorizontalOpenOs");
        FeaturePages.PopUp(page, PageAnimationType.SHOW_FROM_RIGHT);
    }
}
