using Vantor;
using ZOLT.Client;

namespace ZOLT.UI.DailyLogin;

/// <summary>The days around today, with their gifts. Sits beside a <see cref="CellList"/>.</summary>
public sealed class LoginRewardListView : View
{
    private const int DaysInRow = 4;
    private const int RowsBefore = 2;
    private const int RowsAfter = 8;
    private const float RowHeight = 291;

    /// <summary>The share of a row that stays free above the one before today's, where the list fades.</summary>
    private const float Headroom = 0.12f;

    private int firstDay;

    public Template ItemPrefab { get; set; } = null!;

    /// <summary>The day whose gift can be taken today, or was.</summary>
    public int Day { get; private set; }

    public LoginRewardItemView? Today => List.CellOf(Day - firstDay) as LoginRewardItemView;

    private static int DayNow => Math.Max(1, DataManager.DailyLogin!.GetLoginDateCount() + (LoginRewardActionHelper.CanClaimBase ? 1 : 0));

    private CellList List => SceneObject.GetScript<CellList>()!;

    public override void OnMessage(IMessage message)
    {
        // Midnight may have passed, and today may have been scrolled out of sight.
        if (Day != DayNow || Today is null)
        {
            RefreshAll();
        }

        if (message.Name == NotiConst.LEAVE_LOGIN_REWARD_UNCLAIMED)
        {
            Today?.Jump();
        }
        else
        {
            Today?.ShowClaim(isVip: message.Name == NotiConst.VIP_LOGIN_REWARD_CLAIMED);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.LOGIN_REWARD_CLAIMED, NotiConst.VIP_LOGIN_REWARD_CLAIMED, NotiConst.LEAVE_LOGIN_REWARD_UNCLAIMED]);
        base.OnCreated();
    }

    protected override void OnStart() => RefreshAll();

    private void RefreshAll()
    {
        Day = DayNow;
        firstDay = (Math.Max(0, ((Day - 1) / DaysInRow) - RowsBefore) * DaysInRow) + 1;
        int lastDay = (((Day - 1) / DaysInRow) + RowsAfter) * DaysInRow;
        List.Show(
            [.. Enumerable.Range(firstDay, lastDay + 1 - firstDay)],
            static _ => RowHeight,
            day => List.Take<LoginRewardItemView>(ItemPrefab, cell => cell.Init(day, this)));
        List.JumpTo(Math.Max(0, Day - firstDay - DaysInRow), cellShare: -Headroom);
    }
}
