using Dorvane.BaseGame.Essential.LiveEvents;
using Dorvane.BaseGame.Tournament;

namespace ZOLT;

/// <summary>Live events that put stories on the globe, each for the length of its periods.</summary>
public static class LiveMapEventHelper
{
    public const string EventTypeKey = "StoryLine";
    public const string StoryIdParamKey = "StoryId";

    public static List<LiveEventItem> GetAllMapEventConfigs(LiveEventCollection liveEvents) =>
        liveEvents.GetEventsWithType(EventTypeKey);

    public static LiveEventItem? GetConfigByLiveEventId(LiveEventCollection liveEvents, string? liveEventId) =>
        GetAllMapEventConfigs(liveEvents).Find(liveEvent => liveEvent.EventId == liveEventId);

    /// <summary>The first live event that lists a story.</summary>
    public static LiveEventItem? GetConfigByStoryId(LiveEventCollection liveEvents, string storyId) =>
        GetAllMapEventConfigs(liveEvents).Find(liveEvent => GetStoryValue(liveEvent)?.Contains(storyId) == true);

    /// <summary>The ids of a live event's stories; null when it lists none.</summary>
    public static string[]? GetStoryValue(LiveEventItem? liveEvent) =>
        liveEvent?.EventParams.GetValueOrDefault(StoryIdParamKey)?.Split(',');

    public static bool IsActiveMapEvent(LiveEventItem? liveEvent, string? timeZone, long time) =>
        liveEvent?.IsActive(time, timeZone) == true;

    /// <summary>When the live event's present period ends; 0 when none runs.</summary>
    public static long GetMapEventPeriodEndTime(LiveEventItem? liveEvent, string? timeZone, long time)
    {
        if (!IsActiveMapEvent(liveEvent, timeZone, time))
        {
            return 0;
        }

        if (liveEvent!.Activities is not { Length: > 0 })
        {
            return liveEvent.EndTimestamp;
        }

        return liveEvent.GetCurrentActivityDuration(time, out _, out long end, timeZone) ? end : 0;
    }

    /// <summary>Names the live event's present period; null when none runs.</summary>
    public static string? GetStoryPeriodId(LiveEventItem? liveEvent, string? timeZone, long time) =>
        GetMapEventPeriodEndTime(liveEvent, timeZone, time) is > 0 and long end
            ? end.ToString()
            : null;

    /// <summary>Whether the period in which a story began still runs.</summary>
    public static bool IsActiveLiveMapEvent(LiveEventItem? liveEvent, string? periodId, string? timeZone, long time) =>
        GetStoryPeriodId(liveEvent, timeZone, time) is { } period && period == periodId;

    /// <inheritdoc cref="IsActiveLiveMapEvent"/>
    public static bool IsMapLiveEventActive(
        LiveEventCollection liveEvents, string? liveEventId, string? periodId, string? timeZone, long time) =>
        IsActiveLiveMapEvent(GetConfigByLiveEventId(liveEvents, liveEventId), periodId, timeZone, time);

    /// <summary>An ordinary story shows while the first live event that lists it runs.</summary>
    public static bool IsMapOfflineEventActive(LiveEventCollection liveEvents, string storyId, string? timeZone, long time) =>
        IsActiveMapEvent(GetConfigByStoryId(liveEvents, storyId), timeZone, time);

    /// <summary>Whether an event may still be shown and played.</summary>
    public static bool IsMapEventInstanceActive(
        LiveEventCollection liveEvents, MapEventInstance instance, string? timeZone, long time)
    {
        if (!instance.ShouldCheckLiveEvent())
        {
            return true;
        }

        return instance.IsLiveEventStory()
            ? IsMapLiveEventActive(liveEvents, instance.LiveEventInstanceId, instance.LiveEventPeriodId, timeZone, time)
            : IsMapOfflineEventActive(liveEvents, instance.StoryId, timeZone, time);
    }

    /// <summary>Seconds that an event has left; the highest number for one that does not end.</summary>
    /// <param name="liveEvents">Those that put stories on the globe.</param>
    public static int GetMapEventExipireTime(
        List<LiveEventItem> liveEvents,
        TournamentConfigCollection? tournaments,
        MapEventInstance instance,
        string? timeZone,
        long time)
    {
        if (instance.IsLiveStory())
        {
            long end = instance.IsTournamentStory()
                ? TournamentHelper.GetMapEventPeriodEndTime(
                    TournamentHelper.GetConfigByTournamentId(tournaments, instance.TournamentId), timeZone, time)
                : GetMapEventPeriodEndTime(liveEvents.Find(liveEvent => liveEvent.EventId == instance.LiveEventInstanceId), timeZone, time);
            return (int)Math.Clamp(end - time, 0, int.MaxValue);
        }

        return instance.GetExpireTime(time);
    }
}
