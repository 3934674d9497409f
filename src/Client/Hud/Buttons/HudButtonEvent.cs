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
        if (!CheckFeatureLocked())
        {
            DailyEventManager.Note(NewDailyHintState.NEW);
            SetIsNew(DailyEventManager.HasNews);
        }
    }
}
