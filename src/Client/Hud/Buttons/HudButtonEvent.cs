using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>What happens on the globe today.</summary>
public sealed class HudButtonEvent : HudButtonBase
{
    protected override void OnStart() => Repeat(Check, 2.5f);

    protected override void OnClick()
    {
        base.OnClick();
        FeaturePages.PopUp(PageEnum.MAPEVENT_HUD_CONTAINER);
        AudioManager.Play("ZOLT_UI_HUD_DailyEvents_Os");
    }

    /// <summary>Calls the player to events that are new today. The event's own page notes that it has been read.</summary>
    private void Check()
    {
        if (CheckFeatureLocked())
        {
            return;
        }

        long now = TimeManager.ServerTime;
        List<string> hints = [.. DailyEventManager.StartedEventKeys.Select(static key => $"{NewHintType.DAILY_EVENT}_{key}")];
        Dictionary<string, NewDailyHintState> first = hints.Where(hint => DataManager.NewHint!.GetDaily(hint, now) == NewDailyHintState.NULL)
            .ToDictionary(static hint => hint, static _ => NewDailyHintState.NEW);
        if (first.Count > 0)
        {
            GameActionManager.TryRunAction(new NewDailyHint { updates = first });
        }

        SetIsNew(hints.Exists(hint => DataManager.NewHint!.GetDaily(hint, now) == NewDailyHintState.NEW));
    }
}
