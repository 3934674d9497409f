using Vantor;

namespace ZOLT;

/// <summary>What goes on now and what comes next. Who has looked at it needs no mark any more.</summary>
public sealed class DailyEventView : PopupUIPanel
{
    public Template eventBaseBoardPrefab { get; set; } = null!;

    public Template eventRecommendPrefab { get; set; } = null!;

    public SceneObject listRoot { get; set; } = null!;

    public SceneObject Empty { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        RefreshUI();
        DailyEventManager.Note(NewDailyHintState.READ);
    }

    /// <summary>Cards go by themselves when their time has run out.</summary>
    protected override void OnUpdate() => Empty.Active = listRoot.Children.Count == 0;

    private void RefreshUI()
    {
        List<BaseEvent> events = EventBoardHelper.GetAllActiveEvents();
        if (EventBoardHelper.GetNextEvent() is { } next)
        {
            events.Add(next);
        }

        string? recommended = EventBoardHelper.GetRecommendEvent()?.EventInstanceID;
        foreach (BaseEvent one in events)
        {
            bool isRecommended = one.IsStarted && one.EventInstanceID == recommended;
            SceneObject card = (isRecommended ? eventRecommendPrefab : eventBaseBoardPrefab).Copy(listRoot);
            card.Name = (isRecommended ? "recommend_" : "") + one.EventTypeID;
            card.GetScript<BaseEventView>()!.Init(one);
        }
    }
}
