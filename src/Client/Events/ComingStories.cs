using Dorvane.BaseGame.Core;
using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Previews of the stories that live events and tournaments will put on the globe next.</summary>
public static class ComingStories
{
    /// <summary>The next one of the live events, then the next one of the tournaments, where there are any.</summary>
    public static IEnumerable<BaseEvent> Find()
    {
        long now = TimeUtil.ServerTime;
        BaseEvent? live = Soonest(now, LiveMapEventHelper.GetAllMapEventConfigs(DataManager.LiveEventData)
            .Where(item => item.WarmupTimestamp < now)
            .Select(static item => ((EventActivity)item.InternalData, (LiveMapEventHelper.GetStoryValue(item) ?? []).AsEnumerable<string?>())));
        BaseEvent? tournament = Soonest(now, (MapBoardEvent.Tournaments?.Configs ?? [])
            .Select(static config => ((EventActivity)config, (config.EventList ?? []).Select(static one => one.EventId))));
        return ((BaseEvent?[])[live, tournament]).OfType<BaseEvent>();
    }

    /// <summary>Of stories that begin together, the last one listed stands for all.</summary>
    private static MapBoardEvent? Soonest(long now, IEnumerable<(EventActivity Times, IEnumerable<string?> Stories)> sources)
    {
        (long Start, string? Story) best = (long.MaxValue, null);
        foreach ((EventActivity times, IEnumerable<string?> stories) in sources)
        {
            if (NextStart(times, now) is var start && start > now && start <= best.Start
                && stories.LastOrDefault(static story => CreateLiveStoryHelper.IsValidLiveStory(story, DataManager.PlayerData!, checkMutex: false)) is { } open)
            {
                best = (start, open);
            }
        }

        return DataManager.GameConfigCollection.GetMapEventFactory().CreateForUI(best.Start, best.Story) is { } preview
            ? new MapBoardEvent(MapEventInstanceFactory.Create(preview, DataManager.GameConfigCollection))
            : null;
    }

    /// <returns>A time in the past when it does not begin again.</returns>
    private static long NextStart(EventActivity times, long now) =>
        now >= times.EndTime ? 0
        : times.Activities is not { Count: > 0 } ? times.BeginTime
        : times.GetNextActivityDuration(now, out long start, out _, DataManager.PlayerTimeZone) ? start : 0;
}
