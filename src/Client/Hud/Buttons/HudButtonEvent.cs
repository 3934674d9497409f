using ZOLT.Client;

namespace ZOLT;

/// <summary>What happens on the globe today.</summary>
public sealed class HudButtonEvent : HudButtonBase
{
    protected override void OnStart() => Repeat(UpdateFeatureUnlock, 2.5f);

    protected override void OnClick()
    {
        base.OnClick();
        FeaturePages.PopUp(PageEnum.MAPEVENT_HUD_CONTAINER);
        AudioManager?.Play("ZOLT_UI_HUD_DailyEvents_Os");
    }
}
