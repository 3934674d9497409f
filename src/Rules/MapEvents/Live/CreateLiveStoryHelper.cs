using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;
using ZOLT.GameAction.MapEvent;

namespace ZOLT;

/// <summary>When a live event or a tournament may put a story on the globe. Whoever runs the action asks here first.</summary>
public static class CreateLiveStoryHelper
{
    /// <exception cref="ValidationException">The story can't start now.</exception>
    public static void Check(CreateLiveStory action, HandlerContext context)
    {
        if (!string.IsNullOrEmpty(action.liveEventId))
        {
            LiveEventItem? liveEvent =
                LiveMapEventHelper.GetConfigByLiveEventId(context.GameWorld.LiveEventData, action.liveEventId);
            if (!CanCreateLiveEventStory(
                action.storyId, context.PlayerData, liveEvent, context.ActionTime, context.GameWorld.PlayerPreference.TimeZone))
            {
                throw new ValidationException($"cannot create live map stroy, liveEventId = {action.liveEventId}");
            }
        }
        else if (string.IsNullOrEmpty(action.tournamentId))
        {
            throw new ValidationException("cannot create live map stroy, liveEventId and tournamenetId are all null.");
        }
        else if (!CanCreateTournamentStory(action.storyId, context.PlayerData))
        {
            throw new ValidationException($"cannot create live map stroy, tournamentId = {action.tournamentId}");
        }
    }

    /// <summary>Each live event has one event on the globe at a time, and each of its stories comes once a period.</summary>
    public static bool CanCreateLiveEventStory(
        string? storyID, PlayerData playerData, LiveEventItem? liveEventConfig, long now, string? timeZone) =>
        LiveMapEventHelper.IsActiveMapEvent(liveEventConfig, timeZone, now)
        && LiveMapEventHelper.GetStoryValue(liveEventConfig)?.Contains(storyID) == true
        && !playerData.GetMapEvent().IsLiveEventCompleted(
            liveEventConfig!.EventId, LiveMapEventHelper.GetStoryPeriodId(liveEventConfig, timeZone, now), storyID)
        && playerData.GetMapEvent().GetByLiveEventInstanceId(liveEventConfig.EventId) is null
        && IsValidLiveStory(storyID, playerData, checkMutex: true);

    public static bool CanCreateTournamentStory(string? storyID, PlayerData playerData) =>
        IsValidLiveStory(storyID, playerData, checkMutex: true);

    /// <summary>The story may be started from outside, fits the player, does not run yet and finds a place.</summary>
    /// <remarks>It takes the place of whatever stands there, but not while sharks are away on it.</remarks>
    public static bool IsValidLiveStory(string? storyID, PlayerData playerData, bool checkMutex)
    {
        GameConfigCollection gameConfig = playerData.GameConfigCollection;
        return gameConfig.GetMapEventConfig().GetStoryConfig(storyID) is { } story
            && story.HasFlag(MapEventStoryConfig.eFlag.FLAG_LIVE_ENABLE)
            && playerData.GetMapEvent().GetWithCondition(running => running.StoryId == storyID) is null
            && MapEventHelper.CanCreate(story, playerData, checkMutex)
            && story.GetStartSlotConfig() is { } slot
            && MapEventHelper.GetMapPosition(story, slot, playerData) is { } point
            && !(playerData.GetMapEvent().GetByPoint(point) is MapEventInstanceIdleEvent idle && idle.IsJoined());
    }
}
