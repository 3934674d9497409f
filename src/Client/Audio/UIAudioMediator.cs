namespace ZOLT;

/// <summary>Gives pages their sounds when they come and go, and lowers the music while any is open.</summary>
public sealed class UIAudioMediator : AudioMediator
{
    private const float MixTime = .1f;

    private bool pageShowed;

    protected override Type Rank => Type.UI;

    public override void Trigger(string trigger)
    {
        switch (trigger)
        {
            case "UIShowFromBottom":
                PlaySound("ZOLTUIVerticalOpenOs");
                break;
            case "UIShowFromRight":
                PlaySound("ZOLTUIHorizontalOpenOs");
                break;
            case "UIHideFromBottom":
                PlaySound("ZOLTUIVerticalCloseOs");
                break;
            case "UIHideFromLeft":
                PlaySound("ZOLTUIHorizontalCloseOs");
                break;
            case "UIPageChanged":
                FollowPages(Audio.PageManager?.IsAnyPageShowed() ?? false);
                break;
        }
    }

    private void FollowPages(bool any)
    {
        if (any == pageShowed)
        {
            return;
        }

        pageShowed = any;
        if (any)
        {
            TurnUpBGM("SS_UI_OPEN", MixTime);
        }
        else
        {
            TurnDownBGM("SS_UI_CLOSE", MixTime);
        }
    }
}
