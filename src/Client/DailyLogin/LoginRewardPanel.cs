/*
 * Hands out today's login gifts one ClaimNext call at a time, by the button or while the page
 * closes. CloseSelf closes at once when nothing is claimable, warns on the first try otherwise,
 * and on the next starts ClaimAndClose. Messages about claims and the pack update the button and
 * renew the warning.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using static ZOLT.UI.DailyLogin.LoginRewardActionHelper;

namespace ZOLT.UI.DailyLogin;

/// <summary>The calendar of gifts for coming back. Who leaves without today's gift is reminded, and the next time gets it anyway.</summary>
public sealed class LoginRewardPanel : PopupUIPanel
{
    private const float ClaimTime = 1;

    /// <summary>
    /// While true, closing with a gift left only shows the hint. OnMessage raises it again, so a
    /// player who takes one gift and leaves another is warned once more.
    /// </summary>
    private bool shouldShowHintBeforeClose = true;
    private bool isClosing;

    public LoginRewardListView RewardList { get; set; } = null!;

    public Button CollectButton { get; set; } = null!;

    public CanvasGroup Group { get; set; } = null!;

    public SceneObject Cross { get; set; } = null!;

    public static bool CanClaim => CanClaimBase || CanClaimVip;

    /// <summary>The page has been shown on this day, since the game started, or must not be offered.</summary>
    public static bool IsPopUp
    {
        // A time is kept instead of a flag, so the answer turns false by itself when the local
        // date changes.
        get => TimeUtil.IsSameDate(GameEngine.Current.Part<VillageMemory>().LoginRewardOfferedAt, PlayerDay.LocalTime);
        set => GameEngine.Current.Part<VillageMemory>().LoginRewardOfferedAt = value ? PlayerDay.LocalTime : 0;
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (!IsValid || isClosing)
        {
            return;
        }

        if (!CanClaim)
        {
            base.CloseSelf(animType);
        }
        else if (shouldShowHintBeforeClose)
        {
            shouldShowHintBeforeClose = false;
            facade.ShowHint("LOGIN_REWARD_NOT_CLAIMED_HINT");
            facade.SendMessageCommand(NotiConst.LEAVE_LOGIN_REWARD_UNCLAIMED);
        }
        else
        {
            (isClosing, Group.TakesTouches, Cross.Active) = (true, false, false);
            StartRoutine(ClaimAndClose());
        }
    }

    public override void OnMessage(IMessage message)
    {
        shouldShowHintBeforeClose = true;
        RefreshButton();
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.LOGIN_REWARD_CLAIMED, NotiConst.VIP_LOGIN_REWARD_CLAIMED, NotiConst.PACK_UPDATED]);
        base.OnCreated();
        IsPopUp = true;
    }

    protected override void OnStart()
    {
        base.OnStart();
        CollectButton.AddButtonClickEvent(() =>
        {
            if (!ClaimNext(this))
            {
                CloseSelf();
            }
        });
        StartTimer(nameof(RefreshButton), 0, RefreshButton, 1);
    }

    private void RefreshButton()
    {
        // The VIP text appears when the VIP gift alone is left; with both gifts open the plain
        // collect text wins.
        CollectButton.SetRawText(CanClaimVip && !CanClaimBase
            ? LumentaLocalization.TryGet("LOGIN_REWARD_COLLECT_VIP", ("REWARD", VipRewardText))
            : LumentaLocalization.TryGet(CanClaimBase ? "LOGIN_REWARD_COLLECT" : "LOGIN_REWARD_TOMORROW"));
        CollectButton.Skin = CanClaim ? Skin.Kelp : Skin.Pearl;
    }

    private IEnumerator<Wait?> ClaimAndClose()
    {
        // If ClaimNext succeeds twice, the page closes after two seconds, on the third call.
        while (ClaimNext(this))
        {
            yield return Wait.Seconds(ClaimTime);
        }

        // The override would return here, because isClosing is already set.
        base.CloseSelf();
    }
}
