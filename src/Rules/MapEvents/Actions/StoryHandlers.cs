/*
 * Moves the stories on the player's globe along: it starts, continues, expires and forgets them,
 * and notes that an event's rules were read. The handlers turn each action into calls on the
 * player's map event proxy, which holds the running events and the finished live stories. Where a
 * check exists, it refuses by throwing a ValidationException, and the pre-handle then looks the
 * event up again. Time comes from the action's context, so a check and its pre-handle judge an
 * event by the same clock.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;

namespace ZOLT.GameAction.MapEvent;

[ActorActionHandleClass(typeof(RefreshMapEvent))]
public static class RefreshMapEventHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, RefreshMapEvent action)
    {
        // Randomness and time are passed in from the context; a generator or clock of its own
        // would make the outcome depend on the machine that runs it.
        context.PlayerData.GetMapEvent().OnPlayerProgressionChanged(
            context.PlayerID, context.Random, context.ActionTime, context.Tessel);
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(CreateLiveStory))]
public static class CreateLiveStoryHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, CreateLiveStory action) => CreateLiveStoryHelper.Check(action, context);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, CreateLiveStory action)
    {
        PlayerData player = context.PlayerData;
        // A live event goes before a tournament. If both ids are given, the tournament's is passed
        // on only when no live event is found for the other. Null and empty ids both count as
        // none.
        LiveEventItem? liveEvent = string.IsNullOrEmpty(action.liveEventId)
            ? null
            : LiveMapEventHelper.GetConfigByLiveEventId(context.GameWorld.LiveEventData, action.liveEventId);
        MapEventData? created = context.GameConfigCollection.GetMapEventFactory().CreateLiveStoryEvent(
            context.PlayerID,
            player,
            context.ActionTime,
            action.storyId,
            liveEvent?.EventId,
            LiveMapEventHelper.GetStoryPeriodId(liveEvent, context.GameWorld.PlayerPreference.TimeZone, context.ActionTime),
            liveEvent is null ? action.tournamentId : null);
        player.GetMapEvent().AddMapLiveStory(context, created);
        player.Save();
    }
}

[ActorActionHandleClass(typeof(ContinueStoryLine))]
public static class ContinueStoryLineActionHandler
{
    /// <remarks>Bosses come until their tournament is over. Whoever could send them away before would meet the first ones again, and be paid again.</remarks>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ContinueStoryLine action)
    {
        MapEventInstance? running = context.PlayerData.GetMapEvent().GetByInstanceId(action.eventInstanceId);
        // Comparing with true refuses an unknown id as well: the event is then null, so is the
        // result of the call, and null is not true. A boss fight is refused even when it could
        // continue.
        if (running?.CanContinueStory(context.ActionTime) != true || running is MapEventInstanceBossFightEvent)
        {
            throw new ValidationException("can not continue story!");
        }
    }

    /// <returns>What the event has paid; battles and bosses pay while they run.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, ContinueStoryLine action)
    {
        PlayerData player = context.PlayerData;
        // Check has refused unknown ids, so the event is there.
        MapEventInstance ended = player.GetMapEvent().GetByInstanceId(action.eventInstanceId)!;
        // The reward is settled before the story goes on, while the event is still on the globe.
        // An event that cannot be claimed yields an empty list, and its story continues all the
        // same.
        List<Item> given = ended.CanClaim(context.ActionTime)
            ? RewardsProduceHelper.UnPackRewards(context.CreateItemActionContext("MapeventReward"), ended.GetRewardDescList())
            : [];
        player.GetMapEvent().ContinueStoryLine(context, ended.InstanceId);
        // The event is asked through the reference taken above, as the proxy has moved on by now.
        // One that ended without being completed does not count for the quest.
        if (ended.IsCompleted(context.ActionTime))
        {
            player.GetDailyQuest().UpdateQuestProgress(DailyQuestConfig.Type.COMPLETE_EVENT, ended.EventId);
        }

        player.Save();
        return given;
    }
}

[ActorActionHandleClass(typeof(ExpireLiveStory))]
public static class ExpireLiveStoryHandler
{
    /// <summary>An event that is gone already is not missed. Which tournaments are over, the server knows.</summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ExpireLiveStory action)
    {
        // Refuses only an event that is there, is no tournament story, and either belongs to no
        // live event or to one still active. So an ordinary story is refused, a live one passes
        // once its period is over, and a tournament story passes at once.
        if (context.PlayerData.GetMapEvent().GetByInstanceId(action.eventInstanceId) is { } running
            && !running.IsTournamentStory()
            && (!running.IsLiveEventStory() || LiveMapEventHelper.IsMapLiveEventActive(
                context.GameWorld.LiveEventData,
                running.LiveEventInstanceId,
                running.LiveEventPeriodId,
                context.GameWorld.PlayerPreference.TimeZone,
                context.ActionTime)))
        {
            throw new ValidationException($"the adventure {running.StoryId} is not over");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, ExpireLiveStory action)
    {
        // Check lets a missing id through as an event already gone, so null can arrive here and is
        // turned into an empty string.
        context.PlayerData.GetMapEvent().ExpireMapLiveStory(context, action.eventInstanceId ?? "");
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(CleanCompletedLiveStory))]
public static class CleanCompletedLiveStoryHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, CleanCompletedLiveStory action)
    {
        LiveEventCollection liveEvents = context.GameWorld.LiveEventData;
        MapEventProxy events = context.PlayerData.GetMapEvent();
        // Several finished stories can share a live event, so each id is handled once. ToArray
        // completes the query before the loop removes entries, which could otherwise disturb the
        // enumeration.
        foreach (string? id in events.GetAllCompletedLiveEvents().Select(completed => completed.liveEventInstacneId).Distinct().ToArray())
        {
            // A live event that still has a configuration keeps its finished stories.
            if (LiveMapEventHelper.GetConfigByLiveEventId(liveEvents, id) is null)
            {
                events.RemoveCompletedLiveEvent(id);
            }
        }
    }
}

[ActorActionHandleClass(typeof(ViewRule))]
public static class ViewRuleHandler
{
    /// <summary>
    /// The lookup is the whole check: its exception refuses the action, and the event found is
    /// dropped.
    /// </summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ViewRule action) => Find(context, action);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, ViewRule action)
    {
        Find(context, action).ViewRule();
        context.PlayerData.Save();
    }

    private static MapEventInstance Find(HandlerContext context, ViewRule action) =>
        context.GetMapEvent<MapEventInstance>(action.eventInstanceId, "ViewRule Unknown Event!");
}
