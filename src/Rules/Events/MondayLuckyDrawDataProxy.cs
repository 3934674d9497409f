using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The player's part in the weekly draw: joined in the days before it, claimed on its day.</summary>
/// <remarks>All times are the player's wall clock, counted in seconds as if it were UTC.</remarks>
public sealed class MondayLuckyDrawDataProxy : RecordProxy<MondayLuckyDrawData>
{
    private const int DaysPerWeek = 7;

    /// <summary>What the player can do.</summary>
    public enum eState
    {
        IDLE = 0,
        WARM_UP_NOT_JOIN = 1,
        WARM_UP_JOINED = 2,
        ON_GOING_CAN_CLAIM = 3,
        ON_GOING_CANNOT_CLAIM = 4,
    }

    private MondayLuckyDrawSetting Settings => GameConfigCollection.GetMondayLuckyDrawConfig().Settings;

    public void SetLastJoinTime(long localTime) => Record.lastJoinTime = localTime;

    public void SetLastClaimTime(long localTime) => Record.lastClaimTime = localTime;

    public void SetLastPopupTime(long localTime) => Record.lastPopupTime = localTime;

    public long GetLastPopupTime() => Record.lastPopupTime;

    /// <summary>The draw that runs or comes next; null when the table names no weekdays.</summary>
    public MondayLuckyDrawInstance? GetCurrentOrNext(long localTime)
    {
        MondayLuckyDrawSetting days = Settings;
        if (new[] { days.warm_up_start_day, days.warm_up_end_day, days.start_day, days.end_day }
            .Any(day => day is < 1 or > DaysPerWeek))
        {
            return null;
        }

        DateTime today = TimeUtil.ConvertSecondsToDateTime(localTime).Date;

        // The next end is at most six days ahead; everything else lies at most a week before what follows it.
        int end = DaysUntil(days.end_day, WeekdayOf(today));
        int start = end - DaysUntil(days.end_day, days.start_day);
        return new MondayLuckyDrawInstance(
            WarmUpStartTime: At(start - DaysBetween(days.warm_up_start_day, days.start_day)),
            WarmUpEndTime: At(start - DaysBetween(days.warm_up_end_day, days.start_day) + 1),
            StartTime: At(start),
            EndTime: At(end + 1));

        long At(int day) => TimeUtil.ConvertDateTimeToSeconds(today.AddDays(day));
    }

    public eState GetState(MondayLuckyDrawInstance? draw, long localTime)
    {
        if (draw is null || localTime < draw.WarmUpStartTime || localTime > draw.EndTime)
        {
            return eState.IDLE;
        }

        bool isJoined = Record.lastJoinTime >= draw.WarmUpStartTime && Record.lastJoinTime <= draw.WarmUpEndTime;
        if (localTime < draw.WarmUpEndTime)
        {
            return isJoined ? eState.WARM_UP_JOINED : eState.WARM_UP_NOT_JOIN;
        }

        bool isClaimed = Record.lastClaimTime >= draw.StartTime && Record.lastClaimTime <= draw.EndTime;
        return isJoined && !isClaimed ? eState.ON_GOING_CAN_CLAIM : eState.ON_GOING_CANNOT_CLAIM;
    }

    /// <summary>What the player can do at a time.</summary>
    public eState GetState(long localTime) => GetState(GetCurrentOrNext(localTime), localTime);

    /// <summary>1 for Monday to 7 for Sunday.</summary>
    private static int WeekdayOf(DateTime date) => date.DayOfWeek == DayOfWeek.Sunday ? DaysPerWeek : (int)date.DayOfWeek;

    /// <summary>From 0, when both are one day, to 6.</summary>
    private static int DaysUntil(int day, int from) => (day - from + DaysPerWeek) % DaysPerWeek;

    /// <summary>From 1 to 7: a warm-up on the weekday of the draw lies a week before it.</summary>
    private static int DaysBetween(int earlier, int later) => DaysUntil(later - 1, earlier) + 1;
}

/// <summary>One week's draw and the days on which it can be joined.</summary>
public sealed record MondayLuckyDrawInstance(long WarmUpStartTime, long WarmUpEndTime, long StartTime, long EndTime);
