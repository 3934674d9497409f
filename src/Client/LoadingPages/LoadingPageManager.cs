using Vantor;

namespace ZOLT;

/// <summary>Covers a change of scenes with the loading page.</summary>
public sealed class LoadingPageManager(GameEngine engine)
{
    public const string PagePath = "ui/LoadingPage.prefab";

    private LoadingPage? page;

    /// <summary>Lets a developer read the hints one after the other; null leaves them to chance.</summary>
    public int? NextOrderedHint { get; set; }

    /// <summary>The page that is shown, if any. One that goes in this frame is no longer part of its picture.</summary>
    public LoadingPage? Page => page.OrNull() is { Dying: false } shown ? shown : null;

    public static LoadingPageManager Of(GameEngine engine) => engine.Part<LoadingPageManager>();

    /// <summary>Shows the page; one that is there already stays.</summary>
    public LoadingPage? ShowLoadingPage(bool showHint = true)
    {
        if (Page is null && engine.Assets.Load<Template>(PagePath) is { } template)
        {
            page = template.Copy<LoadingPage>();
            page.SceneObject.SurvivesScenes = true;
            page.Hint?.Active = showHint;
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

    internal HintData? NextHint()
    {
        LoadingHintConfiguration? hints = GlobalAssetbundleReference.GetInstance().LoadingHints.GetResrouce<LoadingHintConfiguration>();
        return NextOrderedHint++ is { } turn ? hints?.OrderedHint(turn) : hints?.RandomHint(engine.Random);
    }
}
