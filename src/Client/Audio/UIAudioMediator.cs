/*
 * Turns the interface's show and hide triggers into one sound each, by the side the page moves
 * from or to. A page change instead asks the page manager whether any page is showing and moves
 * the music only when that answer flips.
 */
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
            case NotiConst.UI_SHOW_FROM_BOTTOM:
                PlaySound("ZOLTUIVerticalOpenOs");
                break;
            case NotiConst.UI_SHOW_FROM_RIGHT:
                PlaySound("ZOLTUIHorizontalOpenOs");
                break;
            case NotiConst.UI_HIDE_FROM_BOTTOM:
                PlaySound("ZOLTUIVerticalCloseOs");
                break;
            case NotiConst.UI_HIDE_FROM_LEFT:
                PlaySound("ZOLTUIHorizontalCloseOs");
                break;
            case NotiConst.UI_PAGE_CHANGED:
                // Without a page manager, no page counts as open.
                FollowPages(Audio.PageManager?.IsAnyPageShowed() ?? false);
                break;
        }
    }

    private void FollowPages(bool any)
    {
        // Opening a second page over the first leaves the answer true, so the mix moves once for a
        // whole stack of pages.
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
