using Dorvane.BaseGame.Core.Actions;
using ZOLT.Client;
using ZOLT.GameAction.DailyLogin;

namespace ZOLT.UI.DailyLogin;

/// <summary>Claims the gifts of the day.</summary>
/// <remarks>It reads the clock at each claim: the server refuses a time at which a page was opened long ago.</remarks>
public static class LoginRewardActionHelper
{
    public static bool CanClaimBase => DataManager.DailyLogin!.CanClaimBaseReward(PlayerDay.LocalTime);

    public static bool CanClaimVip => DataManager.DailyLogin!.CanClaimVipReward(PlayerDay.LocalTime);

    /// <summary>The first of the things that a login gift brings every day.</summary>
    public static Item VipReward => DataManager.ItemGenerator.SpawnItem(DataManager.DailyLogin!.GetVipDailyReward()[0]);

    /// <summary>All that a login gift brings every day, in words.</summary>
    public static string VipRewardText =>
        string.Join(' ', DataManager.DailyLogin!.GetVipDailyReward().Select(static reward => ItemIcons.Price(DataManager.ItemGenerator.SpawnItem(reward))));

    /// <returns>False when there was none to claim.</returns>
    public static bool ClaimBaseReward(Base call) =>
        CanClaimBase && Run(call, new ClaimDailyLoginReward { localTimestamp = PlayerDay.LocalTime }, NotiConst.LOGIN_REWARD_CLAIMED);

    /// <inheritdoc cref="ClaimBaseReward"/>
    public static bool ClaimVipReward(Base call) =>
        CanClaimVip && Run(call, new ClaimVipDailyLoginReward { localTimestamp = PlayerDay.LocalTime }, NotiConst.VIP_LOGIN_REWARD_CLAIMED);

    /// <summary>The calendar's gift comes before that of a login gift.</summary>
    public static bool ClaimNext(Base call) => ClaimBaseReward(call) || ClaimVipReward(call);

    private static bool Run(Base call, ReplayAction claim, string message)
    {
        bool isClaimed = call.GameActionManager.TryRunAction(claim);
        if (isClaimed)
        {
            call.facade.SendMessageCommand(message);
        }

        return isClaimed;
    }
}
