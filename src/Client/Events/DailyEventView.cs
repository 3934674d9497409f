using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>What goes on now and what comes next. Who has looked at it needs no mark any more.</summary>
public sealed class DailyEventView : PopupUIPanel
{
    private const float Period = 5;

    private string shown = "";

    public UIList Events { get; set; } = null!;

    public SceneObject Empty { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        StartTimer(nameof(RefreshUI), 0, RefreshUI, Period);
        long now = TimeManager!.ServerTime;
        Dictionary<string, NewDailyHintState> read = (facade.GetManager<DailyEventManager>(ManagerName.DailyEvent)?.StartedEventKeys ?? [])
            .Select(static key => $"{NewHintType.DAILY_EVENT}_{key}")
            .Where(hint => DataManager.NewHint!.GetDaily(hint, now) != NewDailyHintState.READ)
            .ToDictionary(static hint => hint, static _ => NewDailyHintState.READ);
        if (read.Count > 0)
        {
            GameActionManager!.TryRunAction(new NewDailyHint { updates = read });
        }
    }

    private void RefreshUI()
    {
        List<BaseEvent> events = EventBoardHelper.GetAllActiveEvents();
        if (EventBoardHelper.GetNextEvent() is { } next)
        {
            events.Add(next);
        }

        string now = string.Join(',', events.Select(static one => one.EventInstanceID + one.IsStarted));
        if (now != shown)
        {
            shown = now;
            Events.Fill(events);
        }

        Empty.Active = events.Count == 0;
    }
}
