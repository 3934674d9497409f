/*
 * Fixes when a live event is open and which window is the current or the next one. Tables of cases
 * pair a list of windows with a moment and the expected answer, and one theory per table runs them
 * through IsActive, GetCurrentActivityDuration or GetNextActivityDuration. Times are written as
 * UTC text and turned into Unix seconds by Seconds. Separate tests cover the outer span of the
 * event and the change of clocks in a local zone.
 */
using Dorvane.BaseGame.Core;
using Dorvane.BaseGame.Core.Activity;

namespace Dorvane.BaseGame.Tests.Time;

/// <summary>The windows of live events decide on both sides whether an action is allowed.</summary>
public sealed class EventActivityTests
{
    /// <summary>
    /// The default kind has no times and is open whenever the event itself is.
    /// </summary>
    private static readonly ActivityDTO Always = new();
    /// <summary>
    /// No known kind has the number 9. Alone it leaves the event open, but behind a closed window
    /// it does not open it.
    /// </summary>
    private static readonly ActivityDTO Unknown = new() { ActivityType = 9 };
    private static readonly ActivityDTO Morning = Window(ActivityDTO.Daily, "10:00", "12:00");
    /// <summary>
    /// The end lies before the start, so the window runs past midnight into the next day. The 30
    /// seconds are dropped and it opens at 22:00:00.
    /// </summary>
    private static readonly ActivityDTO Night = Window(ActivityDTO.Daily, "22:00:30", "02:00");
    /// <summary>
    /// Runs in one piece from Monday 09:00 to Friday 18:00, nights included; the times do not apply
    /// to each single day.
    /// </summary>
    private static readonly ActivityDTO WorkingWeek = Window(ActivityDTO.Weekly, "09:00", "18:00", 1, 5);
    /// <summary>
    /// In June the end day 31 is not reached, so June 30 at 23:00 is still inside. In July the
    /// window closes on the 31st at 20:00.
    /// </summary>
    private static readonly ActivityDTO WholeMonth = Window(ActivityDTO.Monthly, "06:00", "20:00", 1, 31);
    private static readonly ActivityDTO OneDay = Window(ActivityDTO.Custom, "2026-06-01 10:00", "2026-06-02 10:00");

    /// <summary>June 1 of 2026 is a Monday.</summary>
    public static TheoryData<string, ActivityDTO[], string, bool> ActiveCases => new()
    {
        { "no windows", [], "2026-06-01 00:00", true },
        { "morning: before", [Morning], "2026-06-01 09:00", false },
        { "morning: first second", [Morning], "2026-06-01 10:00", true },
        { "morning: last second", [Morning], "2026-06-01 11:59:59", true },
        { "morning: after", [Morning], "2026-06-01 12:00", false },
        { "night: first second, its seconds don't count", [Night], "2026-06-01 22:00", true },
        { "night: after midnight", [Night], "2026-06-02 01:00", true },
        { "night: over", [Night], "2026-06-02 02:00", false },
        { "empty day", [Window(ActivityDTO.Daily, "10:00", "10:00")], "2026-06-01 10:00", false },
        { "week: Monday early", [WorkingWeek], "2026-06-01 08:59", false },
        { "week: Monday", [WorkingWeek], "2026-06-01 09:00", true },
        { "week: Wednesday night", [WorkingWeek], "2026-06-03 03:00", true },
        { "week: Friday's end counts", [WorkingWeek], "2026-06-05 18:00", true },
        { "week: Friday late", [WorkingWeek], "2026-06-05 18:00:01", false },
        { "week: Saturday", [WorkingWeek], "2026-06-06 12:00", false },
        { "week without start day", [Window(ActivityDTO.Weekly, "00:00", "23:59", 0, 7)], "2026-06-01 12:00", false },
        { "week of eight days", [Window(ActivityDTO.Weekly, "00:00", "23:59", 1, 8)], "2026-06-01 12:00", false },
        { "week backwards", [Window(ActivityDTO.Weekly, "00:00", "23:59", 5, 1)], "2026-06-03 12:00", false },
        { "month: the 1st, early", [WholeMonth], "2026-06-01 05:59", false },
        { "month: the 30th, late", [WholeMonth], "2026-06-30 23:00", true },
        { "month: the 31st, late", [WholeMonth], "2026-07-31 20:01", false },
        { "dates: last second", [OneDay], "2026-06-02 10:00", true },
        { "dates: after", [OneDay], "2026-06-02 10:00:01", false },
        { "always after a closed one", [Morning, Always], "2026-06-01 09:00", true },
        { "unknown kind alone", [Unknown], "2026-06-01 09:00", true },
        { "unknown kind after a closed one", [Morning, Unknown], "2026-06-01 09:00", false },
        { "unreadable times", [Window(ActivityDTO.Daily, "ten", "12:00")], "2026-06-01 11:00", false },
        { "no times", [Window(ActivityDTO.Daily, null, "")], "2026-06-01 11:00", false },
    };

    /// <summary>
    /// The ends differ by kind: a daily window is over at its end second, while weekly windows and
    /// dates still include it, so Friday 18:00:00 counts and 18:00:01 does not. Weekdays run from 1
    /// to 7, and a week with day 0, day 8 or its days reversed stays closed. One open window in the
    /// list is enough. The zone Tokyo has no effect, because EnableLocalTime is not set.
    /// </summary>
    [Theory]
    [MemberData(nameof(ActiveCases))]
    public void KnowsWhetherItIsActive(string name, ActivityDTO[] activities, string now, bool active) =>
        Assert.True(Event(activities).IsActive(Seconds(now), "Asia/Tokyo") == active, name);

    /// <summary>
    /// A null start means that no window is reported. That holds for the kind without times as
    /// well, which is open but has no bounds to give. After midnight the night window still starts
    /// on the day before.
    /// </summary>
    public static TheoryData<string, ActivityDTO[], string, string?, string?> CurrentCases => new()
    {
        { "always", [Always], "2026-06-01 11:00", null, null },
        { "morning", [Morning], "2026-06-01 11:00", "2026-06-01 10:00", "2026-06-01 12:00" },
        { "night, after midnight", [Night], "2026-06-02 01:00", "2026-06-01 22:00", "2026-06-02 02:00" },
        { "week", [Morning, WorkingWeek], "2026-06-03 03:00", "2026-06-01 09:00", "2026-06-05 18:00" },
        { "dates", [OneDay], "2026-06-01 12:00", "2026-06-01 10:00", "2026-06-02 10:00" },
        { "closed", [Morning], "2026-06-01 13:00", null, null },
    };

    [Theory]
    [MemberData(nameof(CurrentCases))]
    public void KnowsItsCurrentWindow(string name, ActivityDTO[] activities, string now, string? start, string? end)
    {
        // Seconds turns null into 0, so a search that finds nothing must also leave both results
        // at 0.
        bool found = Event(activities).GetCurrentActivityDuration(Seconds(now), out long from, out long to, "UTC");
        Assert.Equal((name, start != null, Seconds(start), Seconds(end)), (name, found, from, to));
    }

    /// <summary>
    /// The next window starts strictly after now, and the earliest start wins. A window without
    /// times or one with fixed dates anywhere in the list gives no answer, even if a daily one is
    /// due. From Friday, June 5, the days 3 to 4 lead to Wednesday, June 10. In February the end
    /// day 31 is drawn back to the 28th.
    /// </summary>
    public static TheoryData<string, ActivityDTO[], string, string?, string?> NextCases => new()
    {
        { "today", [Morning], "2026-06-01 09:00", "2026-06-01 10:00", "2026-06-01 12:00" },
        { "one that starts now is not the next", [Morning], "2026-06-01 10:00", "2026-06-02 10:00", "2026-06-02 12:00" },
        {
            "the earlier of two", [Morning, Window(ActivityDTO.Daily, "08:00", "09:00")], "2026-06-01 09:30",
            "2026-06-01 10:00", "2026-06-01 12:00"
        },
        { "always", [Morning, Always], "2026-06-01 09:00", null, null },
        { "dates", [Morning, OneDay], "2026-06-01 09:00", null, null },
        { "this week", [Window(ActivityDTO.Weekly, "08:00", "20:00", 3, 4)], "2026-06-01 12:00", "2026-06-03 08:00", "2026-06-04 20:00" },
        { "later today", [Window(ActivityDTO.Weekly, "08:00", "20:00", 3, 4)], "2026-06-03 07:00", "2026-06-03 08:00", "2026-06-04 20:00" },
        { "next week", [Window(ActivityDTO.Weekly, "08:00", "20:00", 3, 4)], "2026-06-05 12:00", "2026-06-10 08:00", "2026-06-11 20:00" },
        { "next month", [Window(ActivityDTO.Monthly, "08:00", "20:00", 1, 5)], "2026-06-20 12:00", "2026-07-01 08:00", "2026-07-05 20:00" },
        { "short month", [Window(ActivityDTO.Monthly, "08:00", "20:00", 10, 31)], "2026-02-05 12:00", "2026-02-10 08:00", "2026-02-28 20:00" },
    };

    [Theory]
    [MemberData(nameof(NextCases))]
    public void KnowsItsNextWindow(string name, ActivityDTO[] activities, string now, string? start, string? end)
    {
        // The name is part of the compared tuple so that a failure shows which case it was.
        bool found = Event(activities).GetNextActivityDuration(Seconds(now), out long from, out long to, "UTC");
        Assert.Equal((name, start != null, Seconds(start), Seconds(end)), (name, found, from, to));
    }

    [Fact]
    public void TheOuterSpanCutsADailyWindow()
    {
        EventActivity activity = Event(Morning);
        // The morning window would last until 12:00; the event ends at 11:30 and cuts it there.
        // That second itself is already closed, the one before it still open.
        activity.EndTime = Seconds("2026-06-01 11:30");
        Assert.True(activity.GetCurrentActivityDuration(Seconds("2026-06-01 11:00"), out _, out long end, "UTC"));
        Assert.Equal(activity.EndTime, end);
        Assert.False(activity.IsActive(activity.EndTime, "UTC"));
        Assert.True(activity.IsActive(activity.EndTime - 1, "UTC"));
    }

    /// <summary>Berlin skips 02:00 to 03:00 on March 29 and lives 02:00 to 03:00 twice on October 25.</summary>
    [Theory]
    [InlineData("02:30", "04:00", "2026-03-28 12:00", "2026-03-29 01:30", "2026-03-29 02:00")]
    [InlineData("02:30", "04:00", "2026-10-24 12:00", "2026-10-25 00:30", "2026-10-25 03:00")]
    [InlineData("09:00", "10:00", "2026-06-01 00:00", "2026-06-01 07:00", "2026-06-01 08:00")]
    public void FollowsThePlayersClockThroughItsChanges(string start, string end, string now, string from, string to)
    {
        // On March 29 the time 02:30 does not exist and becomes 01:30 UTC, while 04:00 is 02:00
        // UTC in summer time: half an hour remains. On October 25 the first of the two 02:30
        // counts, 00:30 UTC, and 04:00 is 03:00 UTC in winter time, so the window lasts two and a
        // half hours.
        EventActivity activity = Event(Window(ActivityDTO.Daily, start, end));
        // Without this the times would be read as UTC and the zone argument would not matter.
        activity.EnableLocalTime = true;
        Assert.True(activity.GetNextActivityDuration(Seconds(now), out long first, out long last, "Europe/Berlin"));
        Assert.Equal((Seconds(from), Seconds(to)), (first, last));
        // The reported bounds must agree with IsActive: open at the first second, closed at the
        // last.
        Assert.True(activity.IsActive(first, "Europe/Berlin"));
        Assert.False(activity.IsActive(last, "Europe/Berlin"));
    }

    [Fact]
    public void TellsItsWindowsAlsoWhenOneIsMissing()
    {
        // The missing entry is counted and printed as null, so a list with a gap can still be
        // shown.
        Assert.Equal($"Activities:2,[{Morning};null]", Event(Morning, null!).ActivitiesToString());
        Assert.Equal("Activities: null", new EventActivity { Activities = null }.ActivitiesToString());
    }

    /// <summary>
    /// The end is the largest number of seconds that can be multiplied by 1000 within a long, so
    /// the outer span does not cut the windows under test.
    /// </summary>
    private static EventActivity Event(params ActivityDTO[] activities) =>
        new() { EndTime = long.MaxValue / 1000, Activities = [.. activities] };

    /// <summary>
    /// The days matter to weekly and monthly windows; daily ones and dates leave them at 0.
    /// </summary>
    private static ActivityDTO Window(byte kind, string? start, string? end, int startDay = 0, int endDay = 0) =>
        new() { ActivityType = kind, StartTime = start, EndTime = end, StartDay = startDay, EndDay = endDay };

    /// <summary>
    /// The parsed time carries no zone, and the zero offset makes it UTC. Without it the zone of
    /// the machine would shift the expected values.
    /// </summary>
    private static long Seconds(string? utc) =>
        utc is null
            ? 0
            : new DateTimeOffset(DateTime.Parse(utc), TimeSpan.Zero).ToUnixTimeSeconds();
}
