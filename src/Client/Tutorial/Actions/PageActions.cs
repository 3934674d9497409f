namespace ZOLT;

/// <summary>A step that opens or closes pages, now or when a request profile allows it.</summary>
public abstract class TutorialPageActionData : TutorialActionData
{
    public eOperation Operation;

    /// <summary>Null for now.</summary>
    public GameplayBusRequestProfile? GameplayBusRequestProfile;

    public enum eOperation
    {
        ADD = 0,
        REMOVE = 1,
        CLEAR_ALL = 2,
    }

    /// <summary>What the step is about, for whoever looks into the queue.</summary>
    protected abstract string Log { get; }

    /// <summary>The player has something to do here. Once the lesson has gone on, the step is no longer shown.</summary>
    protected virtual bool AsksForSomething => false;

    public sealed override void Excute(IGameplayInfo info, Base call)
    {
        if (GameplayBusRequestProfile is null)
        {
            Operate(call);
            return;
        }

        TutorialManager tutorial = call.TutorialManager;
        int progress = tutorial.Progress;
        call.facade.AskBus(GameplayBusRequestProfile.Id, Log, () =>
        {
            bool isDone = AsksForSomething && tutorial.Progress > progress;
            if (!isDone && !tutorial.IsSkipped(this))
            {
                Operate(call);
            }
        });
    }

    /// <param name="call">Reaches the game's managers.</param>
    protected abstract void Operate(Base call);
}

/// <summary>Opens or closes pages of the game.</summary>
public sealed class TutorialActionData_GameplayPageUI : TutorialPageActionData
{
    public PageEnum Page;
    public PopUpLayer Layer = PopUpLayer.NORMAL;
    public PageAnimationType AnimationType = PageAnimationType.HIDE_FROM_BOTTOM;

    protected override string Log => $"From Gameplay Page UI action {Page}";

    protected override void Operate(Base call)
    {
        switch (Operation)
        {
            case eOperation.ADD when Page is PageEnum.TUTORIAL or PageEnum.TUTORIAL_VILLAGE_BLOCKER:
                call.PageManager?.PopUpPageImmediately(Layer, Page, AnimationType);
                break;
            case eOperation.ADD:
                call.PageManager?.PopUpPage(Layer, Page, AnimationType, single: true);
                break;
            case eOperation.REMOVE:
                call.PageManager?.RemovePopupPage(Page);
                break;
            case eOperation.CLEAR_ALL:
                call.PageManager?.DestroyAllPages(PageAnimationType.HIDE_FROM_BOTTOM);
                break;
        }
    }
}

/// <summary>Opens or closes pages of the tutorial.</summary>
public sealed class TutorialActionData_TutoriaPageUI : TutorialPageActionData
{
    public TutorialPageEnum Page;

    /// <summary>Must hold before a tap closes the page.</summary>
    public List<GameplayBusConditionData> CloseConditions = [];

    public List<TutoriaPageUIButtonAction> ButtonActions = [];

    protected override string Log => $"From Tutorial Page UI action {Page}";

    protected override bool AsksForSomething => CloseConditions.Count > 0;

    protected override void Operate(Base call)
    {
        switch (Operation)
        {
            case eOperation.ADD:
                TutorialPanelParam.Open(call, new TutorialPanelParam { page = Page, closeConditions = CloseConditions, buttonActions = ButtonActions });
                break;
            case eOperation.REMOVE:
                call.PageManager?.RemoveTutorialPage(Page);
                break;
            case eOperation.CLEAR_ALL:
                call.PageManager?.RemoveAllTutorialPages();
                break;
        }
    }
}

/// <summary>A step that a button of a tutorial page runs.</summary>
[Authored]
public sealed class TutoriaPageUIButtonAction
{
    /// <summary>Path of the button within the page's content.</summary>
    public string ButtonGOName = "";

    public TutorialActionData? Action;
}
