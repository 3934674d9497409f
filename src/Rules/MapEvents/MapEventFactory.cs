/*
 * Builds event records from the story tables. CreateEvent, CreateLiveStoryEvent and
 * CreateNewLimitedStoryLine settle on an event and its place and then meet in Create, which draws
 * an id and hands the common fields to Build; Build picks the record class by event type.
 * CreateForUI goes straight to Build, so a preview uses up no id of a player and gets no point.
 * The finished record is only returned, not added to the player's events, though the player's id
 * counter has moved by then.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Makes the records of new events, and chooses the story that comes next.</summary>
[GameConfigDerivative("MapEventFactory")]
public sealed class MapEventFactory : GameConfigDerivative
{
    /// <summary>
    /// Null until ResolveFromGameConfig has run, so no event can be made before that.
    /// </summary>
    private MapEventConfig mapEventConfig = null!;

    public override void ResolveFromGameConfig() => mapEventConfig = GameConfigCollection.GetMapEventConfig();

    /// <summary>An event of a story at a point; null when there is no point or no such event.</summary>
    public MapEventData? CreateEvent(
        string profileId, PlayerData playerData, long startTime, string? storyId, int eventId, MapEventPoint? point) =>
        point is null ? null : Create(profileId, playerData, startTime, storyId, eventId, point, null, null, null);

    /// <summary>The first event of a story that a live event or a tournament starts; null when it finds no place.</summary>
    public MapEventData? CreateLiveStoryEvent(
        string profileId,
        PlayerData playerData,
        long startTime,
        string? storyId,
        string? liveEventInstanceId,
        string? liveEventPeriodId,
        string? tournamentId) =>
        mapEventConfig.GetStoryConfig(storyId) is { } story
        && story.GetStartSlotConfig() is { } slot
        && MapEventHelper.GetMapPosition(story, slot, playerData) is { } point
            ? Create(
                profileId,
                playerData,
                startTime,
                storyId,
                story.start_event,
                point,
                liveEventInstanceId,
                liveEventPeriodId,
                tournamentId)
            : null;

    /// <summary>A preview that belongs to nobody.</summary>
    public MapEventData? CreateForUI(long startTime, string? storyId) =>
        mapEventConfig.GetStoryConfig(storyId) is { } story && story.GetStartSlotConfig() is { } slot
            ? Build(slot.event_type, new MapEventData { StartTime = startTime, StoryId = story.story_id, EventId = slot.event_id })
            : null;

    /// <summary>The next event of one more limited story; null when there are enough, or no place or story is left.</summary>
    /// <param name="lowPriorityStory">Comes after all others.</param>
    /// <remarks>One draw chooses among the best; without a candidate nothing is drawn.</remarks>
    public MapEventData? CreateNewLimitedStoryLine(
        string profileId, PlayerData playerData, IRandom? random, long createTime, string? lowPriorityStory)
    {
        MapEventProxy events = playerData.GetMapEvent();
        List<MapEventInstance> running =
            events.GetEvents(running => running.StoryConfig.HasFlag(MapEventStoryConfig.eFlag.FLAG_LIMITED));
        // Only limited stories count towards the maximum: with a maximum of 3 and 3 of them
        // running, the call ends here, whatever other events are on the globe.
        if (running.Count >= events.GetMaxAvailableEventCount())
        {
            return null;
        }

        // One list serves twice below: as the choice for events without a fixed place, and as the
        // check that a fixed place is free.
        List<MapEventPoint> freePoints = events.GetFreeEventPoints(includeLockedAreas: false);
        List<MapEventCandidate> candidates = [];
        // The running check is needed beside CanCreate, whose group test skips events of the story
        // itself and so would let a running story start a second time.
        foreach (MapEventStoryConfig story in mapEventConfig.GetStories(
            story => story.HasFlag(MapEventStoryConfig.eFlag.FLAG_LIMITED)
                && MapEventHelper.CanCreate(story, playerData, checkMutex: true)
                && !running.Exists(other => other.StoryId == story.story_id)))
        {
            MapEventStoryProgress? progress = events.GetStoryProgress(story.story_id);
            // A story without progress begins at its start slot, one with progress goes on after
            // its last event, and a terminated one drops out. GetMapPosition returns a fixed place
            // without looking whether it is taken, hence the Contains test; it works on a newly
            // made point because MapEventPoint compares by value.
            if (progress is not { IsTerminated: true }
                && (progress is null ? story.GetStartSlotConfig() : story.FindNextEvent(progress.eventId)) is { } slot
                && MapEventHelper.GetMapPosition(story, slot, playerData, freePoints) is { } point
                && freePoints.Contains(point))
            {
                // The low priority story is ranked 0 in place of its own priority, so it loses to
                // any candidate above 0 but shares the draw with others at 0.
                candidates.Add(new MapEventCandidate(
                    story, slot.event_id, point, story.story_id == lowPriorityStory ? 0 : story.priority));
            }
        }

        // This comes before priorities are compared, so a story that cannot repeat wins over
        // repeatable ones of higher rank: with a repeatable at 9 and a single one at 1, only the
        // latter stays.
        if (candidates.Exists(candidate => !candidate.IsRepeatable))
        {
            candidates.RemoveAll(candidate => candidate.IsRepeatable);
        }

        // Max throws on an empty list of numbers, so the method has to leave before it.
        if (candidates.Count == 0)
        {
            return null;
        }

        int highest = candidates.Max(candidate => candidate.Priority);
        candidates.RemoveAll(candidate => candidate.Priority != highest);
        // The generator is demanded only now, so a call without one still returns null normally
        // when the maximum is reached or no candidate is left.
        IRandom generator = random ?? throw new InvalidOperationException("A story is drawn only while an action runs");
        MapEventCandidate chosen = candidates[generator.Next(0, candidates.Count)];
        // An id is drawn for the chosen story alone; candidates that lose use none up.
        return CreateEvent(profileId, playerData, createTime, chosen.Story.story_id, chosen.EventId, chosen.Point);
    }

    /// <remarks>The id is drawn before the kind is looked at, so a row of an unknown kind uses one up.</remarks>
    private MapEventData? Create(
        string profileId,
        PlayerData playerData,
        long startTime,
        string? storyId,
        int eventId,
        MapEventPoint point,
        string? liveEventInstanceId,
        string? liveEventPeriodId,
        string? tournamentId) =>
        mapEventConfig.GetStoryConfig(storyId)?.GetSlotConfigByEventId(eventId) is { } slot
            ? Build(slot.event_type, new MapEventData
            {
                InstanceId = playerData.GetUidCounter().GenerateNewUid(profileId, GameDataType.MapEvent),
                Point = point,
                StartTime = startTime,
                StoryId = storyId!,
                EventId = eventId,
                LiveEventInstanceId = liveEventInstanceId,
                LiveEventPeroidId = liveEventPeriodId,
                TournamentId = tournamentId,
            })
            : null;

    /// <summary>
    /// The record class chosen here decides which living event MapEventInstanceFactory makes later,
    /// so a new kind needs a case in both. A boss fight starts with its refresh time at the event's
    /// start, which makes that day the first one its fights are counted for.
    /// </summary>
    private static MapEventData? Build(int eventType, MapEventData data) => (MapEventConfig.Type)eventType switch
    {
        MapEventConfig.Type.IDLE_EVENT => new MapEventDataIdleEvent(data),
        MapEventConfig.Type.BATTLE_TEASE_EVENT
            or MapEventConfig.Type.BATTLE_NSTAR_EVENT
            or MapEventConfig.Type.BATTLE_ENDLESS_EVENT => new MapEventDataBattleEvent(data),
        MapEventConfig.Type.BOSS_FIGHT => new MapEventDataBossFightEvent(data) { fightCountRefreshTime = data.StartTime },
        _ => null,
    };

    /// <summary>An event that could come next.</summary>
    private sealed record MapEventCandidate(MapEventStoryConfig Story, int EventId, MapEventPoint Point, int Priority)
    {
        public bool IsRepeatable => Story.HasFlag(MapEventStoryConfig.eFlag.FLAG_REPEATABLE);
    }
}

public static class MapEventFactoryExtension
{
    /// <summary>
    /// The key must stay the same as the name in the GameConfigDerivative attribute of
    /// MapEventFactory.
    /// </summary>
    public static MapEventFactory GetMapEventFactory(this GameConfigCollection collection) =>
        (MapEventFactory)collection.GetDerivative("MapEventFactory");
}
