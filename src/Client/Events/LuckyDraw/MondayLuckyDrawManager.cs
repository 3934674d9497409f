using ZOLT.Client;
using static ZOLT.MondayLuckyDrawDataProxy;

namespace ZOLT;

/// <summary>Knows where this week's lucky draw stands.</summary>
[ManagerKey(ManagerName.MondayLuckyDraw)]
public sealed class MondayLuckyDrawManager : Manager
{
    private MondayLuckyDrawInstance? week;

    public override void Restart() => week = null;

    public eState GetState()
    {
        long now = PlayerDay.LocalTime;
        if (week is null || now >= week.EndTime)
        {
            week = DataManager.MondayLuckyDraw!.GetCurrentOrNext(now);
        }

        return DataManager.MondayLuckyDraw!.GetState(week, now);
    }

    /// <summary>Seconds until the draw begins.</summary>
    public int GetWarmUpCoolDown() => LeftUntil(week?.WarmUpEndTime);

    /// <summary>Seconds until the last moment to claim.</summary>
    public int GetClaimCoolDown() => LeftUntil(week?.EndTime);

    private static int LeftUntil(long? time) => time is { } end ? (int)Math.Max(0, end - PlayerDay.LocalTime) : 0;
}
