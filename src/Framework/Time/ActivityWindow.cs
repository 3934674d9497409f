using System.Globalization;
using NodaTime;

namespace Dorvane.BaseGame.Core.Activity;

/// <summary>The wall-clock times between which an activity runs, and how they follow from its texts.</summary>
/// <remarks>A text that can't be read gives no window: one bad entry must not stop a login or a handler.</remarks>
internal readonly record struct ActivityWindow(LocalDateTime Start, LocalDateTime End)
{
    private const int LastWeekday = 7;
    private const int LastMonthday = 31;

    /// <summary>Later starts than this don't exist in every month.</summary>
    private const int LastMonthlyStart = 27;

    /// <summary>The window of <paramref name="activity"/> that holds <paramref name="now"/>, or null.</summary>
    public static ActivityWindow? Current(ActivityDTO activity, LocalDateTime now) => activity.ActivityType switch
    {
        ActivityDTO.Daily => CurrentDaily(activity, now),
        ActivityDTO.Weekly => CurrentPeriod(activity, now, LastWeekday, (int)now.DayOfWeek),
        ActivityDTO.Monthly => CurrentPeriod(activity, now, LastMonthday, now.Day),
        ActivityDTO.Custom => CurrentCustom(activity, now),
        _ => null,
    };

    /// <summary>The first window of a recurring activity that starts after <paramref name="now"/>, or null.</summary>
    public static ActivityWindow? Next(ActivityDTO activity, LocalDateTime now) => activity.ActivityType switch
    {
        ActivityDTO.Daily => NextDaily(activity, now),
        ActivityDTO.Weekly => NextWeekly(activity, now),
        ActivityDTO.Monthly => NextMonthly(activity, now),
        _ => null,
    };

    private static ActivityWindow? CurrentDaily(ActivityDTO activity, LocalDateTime now)
    {
        if (Daily(activity, now.Date) is not { } window)
        {
            return null;
        }

        if (window.Start > now)
        {
            window = window.PlusDays(-1);
        }

        return now < window.End ? window : null;
    }

    private static ActivityWindow? NextDaily(ActivityDTO activity, LocalDateTime now) =>
        Daily(activity, now.Date) is not { } window ? null : window.Start > now ? window : window.PlusDays(1);

    /// <summary>The daily window that starts on a date; one that ends before it starts runs past midnight.</summary>
    private static ActivityWindow? Daily(ActivityDTO activity, LocalDate date) =>
        ReadTimes(activity) is not var (start, end) ? null : new(date + start, date.PlusDays(start > end ? 1 : 0) + end);

    /// <remarks>The last day counts up to and including its end time.</remarks>
    private static ActivityWindow? CurrentPeriod(ActivityDTO activity, LocalDateTime now, int lastDay, int today)
    {
        if (ReadTimes(activity) is not var (start, end)
            || activity.StartDay <= 0
            || activity.EndDay > lastDay
            || today < activity.StartDay
            || today > activity.EndDay
            || (today == activity.StartDay && now.TimeOfDay < start)
            || (today == activity.EndDay && now.TimeOfDay > end))
        {
            return null;
        }

        return new(
            now.Date.PlusDays(activity.StartDay - today) + start,
            now.Date.PlusDays(activity.EndDay - today) + end);
    }

    private static ActivityWindow? NextWeekly(ActivityDTO activity, LocalDateTime now)
    {
        if (ReadTimes(activity) is not var (start, end)
            || activity.StartDay < 1
            || activity.EndDay > LastWeekday
            || activity.StartDay > activity.EndDay)
        {
            return null;
        }

        LocalDate sunday = now.Date.PlusDays(-(int)now.DayOfWeek);
        ActivityWindow window = new(sunday.PlusDays(activity.StartDay) + start, sunday.PlusDays(activity.EndDay) + end);
        return window.Start > now ? window : window.PlusDays(LastWeekday);
    }

    private static ActivityWindow? NextMonthly(ActivityDTO activity, LocalDateTime now)
    {
        if (ReadTimes(activity) is not var (start, end)
            || activity.StartDay is < 1 or > LastMonthlyStart
            || activity.EndDay > LastMonthday
            || activity.StartDay > activity.EndDay)
        {
            return null;
        }

        YearMonth month = now.Date.ToYearMonth();
        if (month.OnDayOfMonth(activity.StartDay) + start <= now)
        {
            month = month.PlusMonths(1);
        }

        int lastDay = Math.Min(activity.EndDay, month.Calendar.GetDaysInMonth(month.Year, month.Month));
        return new(month.OnDayOfMonth(activity.StartDay) + start, month.OnDayOfMonth(lastDay) + end);
    }

    private static ActivityWindow? CurrentCustom(ActivityDTO activity, LocalDateTime now) =>
        ReadDate(activity.StartTime) is { } start && ReadDate(activity.EndTime) is { } end && start <= now && now <= end
            ? new(start, end)
            : null;

    private static (LocalTime Start, LocalTime End)? ReadTimes(ActivityDTO activity) =>
        ReadTime(activity.StartTime) is { } start && ReadTime(activity.EndTime) is { } end ? (start, end) : null;

    /// <remarks>Only hours and minutes count.</remarks>
    private static LocalTime? ReadTime(string? text) =>
        TimeSpan.TryParse(text, out TimeSpan time) && time >= TimeSpan.Zero
            ? new LocalTime(time.Hours, time.Minutes)
            : null;

    /// <remarks>A text with an offset gives its UTC value, so that the machine's own zone plays no part.</remarks>
    private static LocalDateTime? ReadDate(string? text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out DateTime date)
            ? LocalDateTime.FromDateTime(date)
            : null;

    private ActivityWindow PlusDays(int days) => new(Start.PlusDays(days), End.PlusDays(days));
}
