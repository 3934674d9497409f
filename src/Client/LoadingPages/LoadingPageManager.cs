using Vantor;

namespace ZOLT;

/// <summary>Covers a change of scenes with the loading page.</summary>
public sealed class LoadingPageManager(GameEngine engine)
{
    public const string PagePath = "ui/LoadingPage.prefab";

    private LoadingPage? page;

    /// <summary>The page that is shown, if any.</summary>
    public LoadingPage? Page => page.OrNull();

    public static LoadingPageManager Of(GameEngine engine) => engine.Part<LoadingPageManager>();

    /// <summary>Shows the page; one that is there already stays.</summary>
    public LoadingPage? ShowLoadingPage()
    {
        if (Page is null && engine.Assets.Load<Template>(PagePath) is { } template)
        {
            page = template.Copy<LoadingPage>();
            page.SceneObject.SurvivesScenes = true;
        }

        return Page;
    }

    /// <summary>Tells the page that it may go.</summary>
    public void SetSceneLoaded()
    {
        if (Page is { } shown)
        {
            shown.IsSceneLoaded = true;
        }
    }
}
