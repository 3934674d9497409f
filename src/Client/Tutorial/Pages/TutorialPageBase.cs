using Vantor;

namespace ZOLT;

/// <summary>A content of the tutorial's page: someone says something, or a place to touch is left free in a veil.</summary>
public class TutorialPageBase : View
{
    private const string Sound = "ZOLT_UI_TutorialHint";

    /// <summary>Shows the text whose key is the page's name.</summary>
    public ITextWidget? text { get; set; }

    public PressWidget?[] closeBtns { get; set; } = [];

    public TutorialHotArea?[] hotAreas { get; set; } = [];

    public bool bPlaySfx { get; set; } = true;

    /// <summary>Seconds after which the page closes by itself; 0 for never.</summary>
    public float autoCloseDelay { get; set; }

    /// <summary>Touches of hot areas leave the page open.</summary>
    public bool blockButtonClose { get; set; }

    /// <summary>The page goes without a touch as soon as its conditions for closing hold.</summary>
    public bool closesWhenDone { get; set; }

    /// <summary>The page that holds this content.</summary>
    protected TutorialRoot Context { get; private set; } = null!;

    public void Init(TutorialRoot root)
    {
        Context = root;
        foreach (PressWidget? button in closeBtns)
        {
            button.AddButtonClickEvent(root.Close);
        }

        foreach (TutorialHotArea area in hotAreas.OfType<TutorialHotArea>())
        {
            area.Touched += blockButtonClose ? null : root.Close;
        }

        if (autoCloseDelay > 0)
        {
            StartTimer(nameof(root.Close), autoCloseDelay, root.Close);
        }

        RefreshUI();
    }

    public override void OnMessage(IMessage message)
    {
        // A page that was to show a film has nothing to say without it.
        if (message.Name == NotiConst.FAILED_TO_PLAY_LOCAL_VIDEO && SceneObject.GetScriptInTree<GlobalVideoPlayer>() is not null)
        {
            Context.Close();
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.FAILED_TO_PLAY_LOCAL_VIDEO);
        base.OnCreated();
    }

    protected virtual void RefreshUI()
    {
        text?.SetLocalization(Context.TutorialPage.ToString());
        if (bPlaySfx)
        {
            AudioManager.Play(Sound);
        }

        foreach (TutoriaPageUIButtonAction entry in Context.Param.buttonActions)
        {
            if (entry.Action is { } action && SceneObject.FindChild(entry.ButtonGOName)?.GetScript<PressWidget>() is { } button)
            {
                button.AddButtonClickEvent(() => Run(action));
            }
        }
    }

    private void Run(TutorialActionData action)
    {
        TutorialManager tutorial = TutorialManager;
        if (!tutorial.IsSkipped(action) && action.Conditions.TrueForAll(tutorial.IsConditionPass))
        {
            action.Excute(tutorial.ConsoleInfo, tutorial);
        }
    }
}
