using Vantor;

namespace ZOLT;

/// <summary>The village's scene also holds the place of the trials: shows the one that the player is in.</summary>
public sealed class VillageInternalSceneSwitcher : View
{
    private static readonly PageEnum[] TrialPages = [PageEnum.TRIAL_MAIN, PageEnum.TRIAL_FARM_ENTRY, PageEnum.TRIAL_LEVEL_ENTRY];

    /// <summary>All that only the village shows.</summary>
    public List<SceneObject> VillageScene { get; } = [];

    public SceneObject TrialScene { get; set; } = null!;

    public override void OnMessage(IMessage message) => Switch();

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.SCENE_LOADED);
        base.OnCreated();
    }

    protected override void OnStart() => Switch();

    private void Switch()
    {
        switch (SceneSwitchManager.GetCurrentScene())
        {
            case SceneType.Trial:
                Show(village: false);
                break;
            case SceneType.VILLAGE:
                // What greets the player at home looks for a place without pages.
                foreach (PageEnum page in TrialPages)
                {
                    PageManager?.RemovePopupPage(page, PageAnimationType.NULL);
                }

                Show(village: true);
                break;
        }
    }

    private void Show(bool village)
    {
        VillageScene.ForEach(part => part.Active = village);
        if (TrialScene.Alive())
        {
            TrialScene.Active = !village;
        }
    }
}
