using Vantor;
using ZOLT.Client;

namespace ZOLT.UI.DailyLogin;

/// <summary>How many days of a login gift have been taken, and what it brings in all. It shows only while there are days left.</summary>
public sealed class LoginRewardVipBar : View
{
    public ProgressBarWithText VipProgress { get; set; } = null!;

    public IconView Icon { get; set; } = null!;

    /// <summary>What each day brings, and all days together.</summary>
    public Label Words { get; set; } = null!;

    public override void OnMessage(IMessage message) => Refresh();

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.LOGIN_REWARD_CLAIMED, NotiConst.VIP_LOGIN_REWARD_CLAIMED, NotiConst.PACK_UPDATED]);
        base.OnCreated();
    }

    protected override void OnStart() => Refresh();

    private void Refresh()
    {
        DailyLoginProxy login = DataManager.DailyLogin!;
        SceneObject.Active = login.IsVip();
        if (login.IsVip())
        {
            int total = DataManager.ConfigLoginRewardBonus.Get(login.GetVipItemId()!)!.GetTotalAmount();
            Icon.Icon = ItemIcons.Of(LoginRewardActionHelper.VipReward);
            VipProgress.SetProgress(login.GetVipTotalDateCount() - login.GetVipRemainDateCount(), login.GetVipTotalDateCount());
            Words.SetRawText(LumentaLocalization.TryGet(
                "LOGIN_REWARD_VIP", ("REWARD", LoginRewardActionHelper.VipRewardText), ("TOTAL", $"[{Icon.Icon}]{Amounts.Write(total)}")));
        }
    }
}
