/*
 * Tells whether a time falls in an outer span of Unix seconds and in a recurring window within it,
 * and finds the window that is open now or opens next. Overloads that take a zone id resolve it
 * and call those that take a zone. These turn the server time into wall clock time and ask
 * ActivityWindow about the entries in list order; the duration queries then turn its answer back
 * into Unix seconds. IsActive checks the outer span first, while the duration queries only clamp
 * daily windows to it.
 */
using Dorvane.BaseGame.Core.Activity;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.SerializableData;
using NodaTime;

namespace Dorvane.BaseGame.Core;

/// <summary>When something applies: an outer span of Unix seconds, narrowed by recurring windows.</summary>
/// <remarks>Handlers ask at the action's time, so client and server must answer alike to the second.</remarks>
[SerializableDataClass("EventActivity")]
public class EventActivity : SerializableDataBase
{
    [SerializableDataField("begin_time")]
    public long BeginTime { get; set; }

    /// <summary>The first second after the span.</summary>
    [SerializableDataField("end_time")]
    public long EndTime { get; set; }

    /// <summary>The windows follow the player's own clock instead of UTC.</summary>
    [SerializableDataField("enable_local_time")]
    public bool EnableLocalTime { get; set; }

    [SerializableDataField("activities")]
    public List<ActivityDTO>? Activities { get; set; } = [];

    /// <summary>
    /// With a span of 100 to 200, second 100 is live and second 200 is not.
    /// </summary>
    public bool IsLive(long serverTime) => BeginTime <= serverTime && serverTime < EndTime;

    /// <summary>The zone that the windows follow for a player of the given zone.</summary>
    public DateTimeZone GetEffectiveDateTimeZone(string? timeZoneId) =>
        EnableLocalTime ? TimeUtil.GetDateTimeZone(timeZoneId) : DateTimeZone.Utc;

    public bool IsActive(long serverTime, string? timeZoneId) =>
        IsActive(serverTime, GetEffectiveDateTimeZone(timeZoneId));

    public bool IsActive(long serverTime, DateTimeZone zone)
    {
        if (!IsLive(serverTime))
        {
            return false;
        }

        // Without entries nothing narrows the span, so null and an empty list both mean active
        // throughout.
        if (Activities is not { Count: > 0 })
        {
            return true;
        }

        LocalDateTime now = Now(serverTime, EffectiveZone(zone));
        bool onlyUnknownKinds = true;
        foreach (ActivityDTO activity in Activities)
        {
            // A kind above Custom counts as unknown. An unknown first entry answers true at once;
            // after a known entry the flag stays false, and an unknown one then needs an open
            // window like the rest.
            bool known = activity.ActivityType <= ActivityDTO.Custom;
            onlyUnknownKinds &= !known;
            if (activity.ActivityType == ActivityDTO.Always
                || onlyUnknownKinds
                || ActivityWindow.Current(activity, now) is not null)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The window that is open now, in Unix seconds; false when none bounds the present.</summary>
    public bool GetCurrentActivityDuration(long serverTime, out long start, out long end, string? timeZoneId) =>
        GetCurrentActivityDuration(serverTime, out start, out end, GetEffectiveDateTimeZone(timeZoneId));

    /// <summary>
    /// The first entry with an open window decides. An Always entry ahead of it gives false,
    /// because nothing bounds the present then. On false both results stay 0.
    /// </summary>
    public bool GetCurrentActivityDuration(long serverTime, out long start, out long end, DateTimeZone zone)
    {
        start = end = 0;
        zone = EffectiveZone(zone);
        LocalDateTime now = Now(serverTime, zone);
        foreach (ActivityDTO activity in Activities ?? [])
        {
            if (activity.ActivityType == ActivityDTO.Always)
            {
                return false;
            }

            if (ActivityWindow.Current(activity, now) is not { } window)
            {
                continue;
            }

            (long Start, long End) found = ToSeconds(window, zone);
            if (activity.ActivityType == ActivityDTO.Daily)
            {
                found = (CapTime(found.Start), CapTime(found.End));
                // Clamping can push the window off the present. In UTC, with BeginTime 36000, a
                // window of 28800 to 43200 becomes 36000 to 43200, so at 32400 nothing is open
                // yet.
                if (now < Now(found.Start, zone) || now >= Now(found.End, zone))
                {
                    return false;
                }
            }

            // A clock change can shrink a window to nothing: when 02:00 jumps to 03:00, a window
            // of 02:30 to 03:30 starts and ends at the same instant.
            if (found.Start >= found.End)
            {
                return false;
            }

            (start, end) = found;
            return true;
        }

        return false;
    }

    /// <summary>The next window that opens, in Unix seconds.</summary>
    public bool GetNextActivityDuration(long serverTime, out long start, out long end, string? timeZoneId) =>
        GetNextActivityDuration(serverTime, out start, out end, GetEffectiveDateTimeZone(timeZoneId));

    public bool GetNextActivityDuration(long serverTime, out long start, out long end, DateTimeZone zone)
    {
        start = end = 0;
        zone = EffectiveZone(zone);
        LocalDateTime now = Now(serverTime, zone);
        (long Start, long End)? next = null;
        foreach (ActivityDTO activity in Activities ?? [])
        {
            // Either kind ends the search with false wherever it stands in the list, even if an
            // earlier entry has already supplied a window.
            if (activity.ActivityType is ActivityDTO.Always or ActivityDTO.Custom)
            {
                return false;
            }

            if (ActivityWindow.Next(activity, now) is not { } window)
            {
                continue;
            }

            (long Start, long End) found = ToSeconds(window, zone);
            // A kind other than daily replaces the candidate without a comparison, whereas a daily
            // one must start earlier than it, so the order of the entries counts.
            if (activity.ActivityType != ActivityDTO.Daily)
            {
                next = found;
                continue;
            }

            found = (CapTime(found.Start), CapTime(found.End));
            if (next is null || found.Start < next.Value.Start)
            {
                next = found;
            }
        }

        (start, end) = next ?? (0, 0);
        return next is not null;
    }

    /// <summary>The nearest second within the outer span.</summary>
    public long CapTime(long seconds) => Math.Min(Math.Max(seconds, BeginTime), EndTime);

    public string ActivitiesToString() =>
        Activities is null
            ? "Activities: null"
            : $"Activities:{Activities.Count},[{string.Join(';', Activities.Select(activity => activity?.ToString() ?? "null"))}]";

    private static LocalDateTime Now(long serverTime, DateTimeZone zone) =>
        TimeUtil.ConvertUnixTimestampToLocalDateTime(serverTime, zone);

    /// <remarks>A time that a clock change repeats is the earlier one; one that it skips moves on by the gap.</remarks>
    private static (long Start, long End) ToSeconds(ActivityWindow window, DateTimeZone zone) =>
        (zone.AtLeniently(window.Start).ToInstant().ToUnixTimeSeconds(),
            zone.AtLeniently(window.End).ToInstant().ToUnixTimeSeconds());

    /// <summary>
    /// The zone overloads are public and may be given any zone, so the flag is applied here again;
    /// for a zone that is already resolved this changes nothing.
    /// </summary>
    private DateTimeZone EffectiveZone(DateTimeZone zone) => EnableLocalTime ? zone : DateTimeZone.Utc;
}
