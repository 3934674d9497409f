using Dorvane.BaseGame.Core;
using Dorvane.BaseGame.Core.Activity;
using Dorvane.BaseGame.Essential.LiveEvents;

namespace ZOLT;

public static class LiveEventExtensions
{
    /// <summary>The next of an event's daily windows, whether or not the event still runs then. An event that is always on has none.</summary>
    public static bool GetNextActivityDuration2(this LiveEventItem item, long serverTime, out long start, out long end, string? timeZoneId)
    {
        ActivityDTO[] activities = item.Activities ?? [];
        EventActivity daily = new()
        {
            EndTime = serverTime + (long)TimeSpan.FromDays(7).TotalSeconds,
            EnableLocalTime = item.EnableLocalTime,
            Activities = [.. activities.Where(static one => one is { ActivityType: ActivityDTO.Daily, StartTime.Length: > 0, EndTime.Length: > 0 })],
        };
        (start, end) = (0, 0);
        return daily.Activities.Count > 0 && !Array.Exists(activities, static one => one.ActivityType == ActivityDTO.Always)
            && daily.GetNextActivityDuration(serverTime, out start, out end, timeZoneId);
    }
}
