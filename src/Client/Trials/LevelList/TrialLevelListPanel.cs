using Vantor;

namespace ZOLT;

/// <summary>The long row of all trials. It opens over the village.</summary>
public sealed class TrialLevelListPanel : PopupUIPanel
{
    public PressWidget?[] _bBackToVillage { get; set; } = [];

    protected override void OnStart()
    {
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
        if (SceneSwitchManager?.GetCurrentScene() == SceneType.VILLAGE)
        {
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        }
        else
        {
            SceneSwitchManager?.SwitchToScene(SceneType.VILLAGE);
        }
    }
}
