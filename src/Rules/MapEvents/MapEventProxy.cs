/*
 * Keeps a player's map events in two lists that must agree: the saved data in Record.events and
 * the working instances in eventInstances. PostLoad builds the instances from the record; after
 * that OnEventCreated and OnEventDeleted change both together, while the lookups read the
 * instances alone. When an event is over, ContinueStoryLine removes it, tries the next event of
 * its story, otherwise starts whatever new stories are allowed, and last mails what was left
 * unclaimed. Live stories come in through AddMapLiveStory and leave a mark in the completed list,
 * which IsLiveEventCompleted reads.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Log;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Tessel;

namespace ZOLT;

/// <summary>The events on the player's globe. Every event comes and goes through here.</summary>
public sealed class MapEventProxy : RecordProxy<MapEvent>
{
    /// <summary>
    /// One working instance for each entry of Record.events that could be built. An entry that
    /// PostLoad passes over stays in the record but is missing here, so its point counts as free.
    /// </summary>
    private readonly List<MapEventInstance> eventInstances = [];

    private MapEventFactory Factory => GameConfigCollection.GetMapEventFactory();

    private MapEventConfig Config => GameConfigCollection.GetMapEventConfig();

    /// <summary>
    /// Reads through DataOwner, so the proxy must be attached to a player before anything that uses
    /// the arena is called.
    /// </summary>
    private ArenaProxy Arena => DataOwner!.GetArena();

    public override void OnMigration()
    {
        // Goes up one version per call, and only while the record is at or below the constant; a
        // newer record is left as it is.
        if (Record.version <= MapEvent.ConfigMigrationVersionRemoveEvent)
        {
            Record.version++;
        }
    }

    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        eventInstances.Clear();
        Record.events.RemoveAll(data => data is null); // of a kind that this build cannot read
        foreach (MapEventData data in Record.events)
        {
            // One event that cannot be built must not stop the others from loading. Only
            // ZOLTActionException is caught; any other exception still breaks off the load.
            try
            {
                AddEventInstance(data);
            }
            catch (ZOLTActionException reason)
            {
                ShareLog.Instance.Warn($"Map event {data.InstanceId} passed over: {reason.Message}");
            }
        }
    }

    /// <summary>For a version that can't go on with the stories of an older one.</summary>
    public void ClearEventsOnMigration()
    {
        // The instances are cleared along with the record, or the lookups would go on finding
        // events that are no longer saved. Story progress goes too, because CreateUnLimitedStory
        // passes over a story that has any.
        Record.events.Clear();
        Record.storyProgress.Clear();
        Record.completedLiveMapEventList.Clear();
        eventInstances.Clear();
    }

    /// <summary>
    /// Hands out the working list itself. Creating or deleting an event while walking it makes the
    /// enumeration throw; GetEvents returns a new list that can be walked meanwhile.
    /// </summary>
    public List<MapEventInstance> GetAll() => eventInstances;

    public List<MapEventInstance> GetEvents(Predicate<MapEventInstance> condition) => eventInstances.FindAll(condition);

    public MapEventInstance? GetWithCondition(Predicate<MapEventInstance> condition) => eventInstances.Find(condition);

    public MapEventInstance? GetByInstanceId(string? instanceId) =>
        eventInstances.Find(instance => instance.InstanceId == instanceId);

    public MapEventInstance? GetByLiveEventInstanceId(string liveEventInstanceId) =>
        eventInstances.Find(instance => instance.LiveEventInstanceId == liveEventInstanceId);

    /// <summary>
    /// GetFreeEventPoints asks with points it has just built, so its answer depends on == comparing
    /// area and slot rather than identity.
    /// </summary>
    public MapEventInstance? GetByPoint(MapEventPoint point) => eventInstances.Find(instance => instance.Point == point);

    /// <summary>NULL where no event stands.</summary>
    public MapEventInstance.eState GetEventState(MapEventPoint point, long time) =>
        GetByPoint(point)?.GetState(time) ?? MapEventInstance.eState.NULL;

    /// <summary>NULL when there is no such event.</summary>
    public MapEventInstance.eState GetEventState(string eventInstanceId, long time) =>
        GetByInstanceId(eventInstanceId)?.GetState(time) ?? MapEventInstance.eState.NULL;

    /// <summary>The points of the areas that the player has explored.</summary>
    public int GetEventPointCount() => Arena.EventAreas.Sum(PointsOf);

    /// <summary>The points without an event.</summary>
    public List<MapEventPoint> GetFreeEventPoints(bool includeLockedAreas)
    {
        // Slots count from 0: an area with 3 points yields slots 0, 1 and 2, less those where an
        // event stands. An area without a config row has no points and yields nothing.
        IEnumerable<int> areas = includeLockedAreas
            ? GameConfigCollection.GetExplorationConfig().GetAll().Select(row => row.areaId)
            : Arena.EventAreas;
        return
        [
            .. areas
                .SelectMany(area => Enumerable.Range(0, PointsOf(area))
                    .Select(slot => new MapEventPoint { AreaId = area, Slot = slot }))
                .Where(point => GetByPoint(point) is null),
        ];
    }

    /// <summary>How many limited stories may run at once.</summary>
    public int GetMaxAvailableEventCount()
    {
        // Both a story without progress and one still under way pass the last condition; only a
        // terminated one is left out. Live stories are not counted, as they have their own way
        // onto the globe.
        int stories = Config.GetStories(story =>
            story.HasFlag(MapEventStoryConfig.eFlag.FLAG_LIMITED)
            && !story.HasFlag(MapEventStoryConfig.eFlag.FLAG_LIVE_ENABLE)
            && MapEventHelper.CanCreate(story, DataOwner!, checkMutex: true)
            && GetStoryProgress(story.story_id) is not { IsTerminated: true }).Count;
        // The config row is one below the tier: tier 3 reads row 2, and tiers 1 and 0 both read
        // row 0. A missing row gives 0, which brings the whole result to 0.
        int tierPoints = GameConfigCollection.GetArenaConfig().Get(Math.Max(0, Arena.Tier - 1))?.map_event_point ?? 0;
        // The tightest of three limits wins: 8 explored points, 5 possible stories and 3 points
        // for the tier give 3.
        return Math.Min(GetEventPointCount(), Math.Min(stories, tierPoints));
    }

    /// <summary>
    /// Null means that the story has not completed an event yet, or that its progress was removed
    /// so that it can be told again.
    /// </summary>
    public MapEventStoryProgress? GetStoryProgress(string storyId) => Record.storyProgress.GetValueOrDefault(storyId);

    /// <summary>
    /// Replaces any earlier progress. The number is the event that was last completed, or
    /// StoryTerminateSymbol for a story that is over for good.
    /// </summary>
    public void SetStoryProgress(string storyId, int eventId) =>
        Record.storyProgress[storyId] = new MapEventStoryProgress { eventId = eventId };

    public void RemoveStoryProgress(string storyId) => Record.storyProgress.Remove(storyId);

    public List<CompletedLiveMapEvent> GetAllCompletedLiveEvents() => Record.completedLiveMapEventList;

    /// <remarks>In another time zone a period ends some hours earlier or later. One that ends much later was played by a clock that ran ahead.</remarks>
    public bool IsLiveEventCompleted(string? liveEventId, string? periodId, string? storyId) =>
        Record.completedLiveMapEventList.Exists(completed =>
            completed.liveEventInstacneId == liveEventId
            && completed.storyId == storyId
            && (completed.periodId == periodId
                || (long.TryParse(periodId, out long end) && long.TryParse(completed.periodId, out long completedEnd)
                    && completedEnd > end && completedEnd <= end + LocalClock.ZonesApart)));

    /// <remarks>A period is named by the second in which it ends. What was done in earlier ones is never asked for again.</remarks>
    public void CompleteLiveEvent(string? liveEventId, string? periodId, string? storyId)
    {
        // Drops the marks of earlier periods for all stories of this live event, so the list does
        // not grow with each period. The ids are compared as text, which agrees with the order in
        // time as long as they have equally many digits: "1700000000" comes before "1700003600".
        // Marks of the same period stay.
        Record.completedLiveMapEventList.RemoveAll(completed =>
            completed.liveEventInstacneId == liveEventId && string.CompareOrdinal(completed.periodId, periodId) < 0);
        Record.completedLiveMapEventList.Add(new CompletedLiveMapEvent
        {
            liveEventInstacneId = liveEventId,
            periodId = periodId,
            storyId = storyId,
        });
    }

    public void RemoveCompletedLiveEvent(string? liveEventId) =>
        Record.completedLiveMapEventList.RemoveAll(completed => completed.liveEventInstacneId == liveEventId);

    /// <summary>Starts every story that the player's level, tier and explorations now allow.</summary>
    public void OnPlayerProgressionChanged(string profileId, IRandom? random, long actionTime, TesselClient? tessel)
    {
        // Limited stories go first and so have the first pick of the free points; unlimited ones
        // take what is left.
        CreateLimitedStoryRecursively(profileId, random, actionTime, tessel, null);
        CreateUnLimitedStory(profileId, actionTime, tessel);
    }

    public void CreateLimitedStoryRecursively(
        string profileId, IRandom? random, long startTime, TesselClient? tessel, string? lowPriorityStory)
    {
        // A plain loop despite the name; it ends when the factory returns null. Each new event is
        // registered before the factory is asked again, since the factory can learn of it only
        // through DataOwner.
        while (Factory.CreateNewLimitedStoryLine(profileId, DataOwner!, random, startTime, lowPriorityStory) is { } created)
        {
            OnEventCreated(created, tessel);
        }
    }

    public void CreateUnLimitedStory(string profileId, long timeStamp, TesselClient? tessel)
    {
        // The progress test keeps a finished story from starting again: EndStory leaves a
        // terminated entry for it, but removes the entry of a repeatable one. It also holds back a
        // story that is stuck between two events.
        List<MapEventStoryConfig> stories = Config.GetStories(story =>
            !story.HasFlag(MapEventStoryConfig.eFlag.FLAG_LIMITED)
            && !story.HasFlag(MapEventStoryConfig.eFlag.FLAG_LIVE_ENABLE)
            && !eventInstances.Exists(running => running.StoryId == story.story_id)
            && GetStoryProgress(story.story_id) is null
            && MapEventHelper.CanCreate(story, DataOwner!, checkMutex: true));
        foreach (MapEventStoryConfig story in stories)
        {
            // Each step may give null, and then the story is left out without an error and can be
            // tried at the next call. If its place is area 2, slot 1 and that is taken, slot 1 of
            // another explored area will do.
            if (story.GetStartSlotConfig() is { } slot
                && MapEventHelper.GetMapPosition(story, slot, DataOwner!) is { } place
                && GetFreePointLike(place) is { } point
                && Factory.CreateEvent(profileId, DataOwner!, timeStamp, story.story_id, story.start_event, point) is { } created)
            {
                OnEventCreated(created, tessel);
                DataOwner!.OnPlayerDataUpdated(PlayerDataUpdateEventConst.MAP_EVENT_DATA_REFRESH);
            }
        }
    }

    /// <summary>Takes an event off the globe and brings the next one of its story, or else new stories.</summary>
    public void ContinueStoryLine(HandlerContext context, string currentInstanceId)
    {
        // An unknown id is ignored, so a second call for the same event neither pays nor advances
        // anything.
        if (GetByInstanceId(currentInstanceId) is not { } ended)
        {
            return;
        }

        // The event must go first: CreateNextEvent refuses a point that is taken, and the next
        // event may belong on this very one. The instance can still be read after its removal.
        OnEventDeleted(ended, context);
        // This one list is passed down to EndStory, which may add the story's rewards to it. That
        // is why the mail is sent at the very end.
        List<ItemDesc> unclaimed = ended.UnclaimedRewards();
        // An event that was not completed leaves the story's progress as it was. New stories are
        // looked for in that case and also when CreateNextEvent returns false, but not when the
        // story goes on.
        if (!ended.IsCompleted(context.ActionTime) || !CreateNextEvent(context, ended, unclaimed))
        {
            OnPlayerProgressionChanged(context.PlayerID, context.Random, context.ActionTime, context.Tessel);
        }

        MapEventCompensation.SendCompensateMail(context, unclaimed);
    }

    /// <summary>Puts the first event of a live story on the globe, in the place of whatever stood there.</summary>
    public void AddMapLiveStory(HandlerContext context, MapEventData? newEvent)
    {
        if (newEvent is null)
        {
            return;
        }

        // The old event has to leave before the new one is added, or GetByPoint would keep finding
        // the old one, which comes earlier in the list. A new event without a point pushes nothing
        // away.
        if (newEvent.Point is { } point && GetByPoint(point) is { } standing)
        {
            MapEventCompensation.SendCompensateMail(context, standing.UnclaimedRewards());
            OnEventDeleted(standing, context);
        }

        OnEventCreated(newEvent, context.Tessel);
    }

    public void ExpireMapLiveStory(HandlerContext context, string eventInstanceId)
    {
        if (GetByInstanceId(eventInstanceId) is { } expired)
        {
            MapEventCompensation.SendCompensateMail(context, expired.UnclaimedRewards());
            OnEventDeleted(expired, context);
            // Only a live story that the player has joined is marked as completed; one that ran
            // out untouched leaves no mark.
            if (expired.IsLiveEventStory() && expired.IsJoined())
            {
                CompleteLiveEvent(expired.LiveEventInstanceId, expired.LiveEventPeriodId, expired.StoryId);
            }
        }
    }

    /// <summary>
    /// Adds the working instance only. PostLoad needs just that, as its data is already in the
    /// record; a new event must go through OnEventCreated to be saved as well.
    /// </summary>
    public MapEventInstance AddEventInstance(MapEventData eventData)
    {
        MapEventInstance instance = MapEventInstanceFactory.Create(eventData, GameConfigCollection);
        eventInstances.Add(instance);
        return instance;
    }

    public void OnEventCreated(MapEventData eventData, TesselClient? tessel)
    {
        // The instance is built before the data is recorded, so an event that the factory rejects
        // with an exception never gets into the record.
        MapEventInstance created = AddEventInstance(eventData);
        Record.events.Add(eventData);
        DataOwner!.GetNewHint().Set(NewHintType.MAP_EVENT, true);
        // Without a client the event is created all the same and only the tracking is left out.
        tessel?.NewSigmaGroupWaveBuilder()
            .AddName("mapevent_receive")
            .AddNumber("tier_level", Arena.Tier)
            .AddString("mapevent_uid", created.InstanceId)
            .AddString("mapevent_type", created.EventType.ToString())
            .AddNumber("sea_area_id", created.Point?.AreaId ?? 0)
            .AddNumber("mapevent_id", created.EventId)
            .Build();
    }

    public void OnEventDeleted(MapEventInstance eventInstance, HandlerContext context)
    {
        eventInstances.Remove(eventInstance);
        // RawData is the link between an instance and its saved entry; without this removal the
        // event would be back after the next load.
        Record.events.Remove(eventInstance.RawData);
        // Completion is judged at the time of the action. An event that is taken away unfinished
        // does not advance the quest and is reported with result 0.
        bool isCompleted = eventInstance.IsCompleted(context.ActionTime);
        if (isCompleted)
        {
            DataOwner!.GetMilestoneQuest().UpdateQuestProgress(
                MilestoneQuestConfig.Type.COMPLETE_MAP_EVENT, (int)eventInstance.EventType);
        }

        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("mapevent_finish")
            .AddString("mapevent_uid", eventInstance.InstanceId)
            .AddNumber("tier_level", Arena.Tier)
            .AddNumber("result", isCompleted ? 1 : 0)
            .AddNumber("event_process", eventInstance.ProcessValue)
            .AddNumber("mapevent_id", eventInstance.EventId)
            .Build();
    }

    /// <summary>Ends every cool-down.</summary>
    public void CheatRefresh(long now, long cheatRefreshTime)
    {
        foreach (MapEventInstance cooling in GetEvents(instance => instance.IsCoolDown(now)))
        {
            cooling.RawData.StartTime = cheatRefreshTime;
        }
    }

    /// <summary>Has the sharks of all idle events back at a time.</summary>
    public void CheatProgress(long actionTime, long cheatRefreshTime)
    {
        // Only idle events that are still going on are touched; other kinds and other states stay
        // as they are.
        foreach (MapEventInstanceIdleEvent idle in eventInstances.OfType<MapEventInstanceIdleEvent>())
        {
            if (idle.GetState(actionTime) == MapEventInstance.eState.ON_GOING)
            {
                idle.CheatProgress(cheatRefreshTime);
            }
        }
    }

    public void CheatExpire(long cheatExpireTimestamp) =>
        GetEvents(instance => !instance.IsLiveStory()).ForEach(instance => instance.CheatExpire(cheatExpireTimestamp));

    /// <summary>The point itself, or where another event stands on it, the like one of another area; null when all are taken.</summary>
    private MapEventPoint? GetFreePointLike(MapEventPoint point) => GetByPoint(point) is null
        ? point
        : GetFreeEventPoints(includeLockedAreas: false).Find(free => free.Slot == point.Slot);

    /// <summary>
    /// An area without a config row counts as having no points, so callers need not check the id
    /// first.
    /// </summary>
    private int PointsOf(int areaId) => GameConfigCollection.GetExplorationConfig().Get(areaId)?.map_event_point_amount ?? 0;

    /// <returns>False when the story has ended or its next event cannot come now.</returns>
    private bool CreateNextEvent(HandlerContext context, MapEventInstance ended, List<ItemDesc> unclaimed)
    {
        MapEventStoryConfig story = ended.StoryConfig;
        // Written before the next event is looked for, so that a story which cannot go on now is
        // still remembered at the event just completed. EndStory later overwrites or removes this
        // entry.
        SetStoryProgress(story.story_id, ended.EventId);
        if (story.FindNextEvent(ended.EventId) is not { } next)
        {
            EndStory(context, ended, unclaimed);
            return false;
        }

        // Here the next event needs its own point to be free; no like point in another area is
        // tried, as it is for the start of an unlimited story. On false the progress written above
        // remains.
        if (!MapEventHelper.CanCreate(story, DataOwner!, checkMutex: true)
            || MapEventHelper.GetMapPosition(story, next, DataOwner!) is not { } point
            || GetByPoint(point) is not null)
        {
            return false;
        }

        if (Factory.CreateEvent(
            context.PlayerID, DataOwner!, context.ActionTime, story.story_id, next.event_id, point) is { } created)
        {
            OnEventCreated(created, context.Tessel);
        }

        return true;
    }

    /// <summary>Pays a story. Where something of its last event is still to be had, both come together by mail.</summary>
    private void EndStory(HandlerContext context, MapEventInstance last, List<ItemDesc> unclaimed)
    {
        MapEventStoryConfig story = last.StoryConfig;
        // With 2 rewards unclaimed and 3 for the story, the caller's list grows to 5 and goes out
        // as one mail, and MAP_STORY_END is not raised. With nothing unclaimed the story rewards
        // are unpacked here, and the ending is announced only if that gave at least one item.
        if (unclaimed.Count > 0)
        {
            unclaimed.AddRange(story.story_rewards);
        }
        else if (RewardsProduceHelper.UnPackRewards(context.CreateItemActionContext("MapStoryReward"), story.story_rewards)
            is { Count: > 0 } given)
        {
            DataOwner!.OnPlayerDataUpdatedWithObject(
                PlayerDataUpdateEventConst.MAP_STORY_END,
                new MapEventStoryEndingEvent(story.story_id, last.Point?.AreaId ?? 0, given));
        }

        // Removing the progress makes a repeatable story look as if it had never begun, so it can
        // be chosen again. Any other story gets the terminating entry, which keeps it out of later
        // choices.
        if (story.HasFlag(MapEventStoryConfig.eFlag.FLAG_REPEATABLE))
        {
            RemoveStoryProgress(story.story_id);
        }
        else
        {
            SetStoryProgress(story.story_id, MapEventStoryProgress.StoryTerminateSymbol);
        }

        // Marks this period of the live event as done for the story, which is what
        // IsLiveEventCompleted looks up.
        if (last.IsLiveEventStory())
        {
            CompleteLiveEvent(last.LiveEventInstanceId, last.LiveEventPeriodId, story.story_id);
        }
    }
}

/// <summary>A story has ended and paid.</summary>
public sealed record MapEventStoryEndingEvent(string storyID, int areaID, List<Item> rewards);
