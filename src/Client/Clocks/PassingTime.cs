using Dorvane.BaseGame.Essential.LiveEvents;
using ZOLT.Client;
using ZOLT.GameAction;
using ZOLT.GameAction.MapEvent;

namespace ZOLT;

/// <summary>What time brings about on the globe, in the arena and in explored areas while the player does nothing.</summary>
/// <remarks>Each step asks first; the action's rules have the last word.</remarks>
internal static class PassingTime
{
    private static MapEventProxy MapEvents => DataManager.MapEvent!;

    /// <summary>Once, when the player enters the game.</summary>
    public static void EnterGame(GameActionManager actions, long now)
    {
        ClearBattleHistory(actions, now);
        actions.TryRunAction(new RefreshMapEvent());
        List<LiveEventItem> live = LiveMapEventCache.GetAllMapEventConfigsFromCache();
        if (MapEvents.GetAllCompletedLiveEvents().Exists(done => !live.Exists(config => config.EventId == done.liveEventInstacneId)))
        {
            actions.TryRunAction(new CleanCompletedLiveStory());
        }
    }

    /// <summary>Each day's battles are counted anew.</summary>
    public static void ClearBattleHistory(GameActionManager actions, long now)
    {
        if (DataManager.Arena!.IsDayOver(now))
        {
            actions.TryRunAction(new ClearBattleHistoryToday());
        }
    }

    /// <summary>Brings sharks home, ends what has expired and begins the stories of live events.</summary>
    public static void RefreshMapEvents(long now)
    {
        string? zone = DataManager.PlayerTimeZoneString;
        foreach (MapEventInstance back in MapEvents.GetEvents(one =>
            one is MapEventInstanceIdleEvent idle && idle.IsJoined() && idle.IsCompleted(now) && !idle.IsFishFreed()))
        {
            MapEventActionHelper.RunFinishIdleEventAction(back.InstanceId);
        }

        foreach (MapEventInstance expired in Enumerable.Reverse(MapEvents.GetEvents(one => !one.IsLiveStory() && one.Expired(now))))
        {
            MapEventActionHelper.RunContinueStoryLine(expired.InstanceId);
        }

        foreach (MapEventInstance live in Enumerable.Reverse(MapEvents.GetEvents(static one => one.IsLiveEventStory())))
        {
            if (!(live is MapEventInstanceIdleEvent && live.IsJoined())
                && !LiveMapEventHelper.IsMapLiveEventActive(DataManager.LiveEventData, live.LiveEventInstanceId, live.LiveEventPeriodId, zone, now))
            {
                MapEventActionHelper.RunExpireLiveStory(live.InstanceId);
            }
        }

        foreach (LiveEventItem config in LiveMapEventCache.GetAllMapEventConfigsFromCache())
        {
            foreach (string story in LiveMapEventHelper.GetStoryValue(config) ?? [])
            {
                if (CreateLiveStoryHelper.CanCreateLiveEventStory(story, DataManager.PlayerData!, config, now, zone))
                {
                    MapEventActionHelper.RunCreateLiveStory(config.EventId, null, story);
                }
            }
        }
    }

    /// <summary>Lets the next chest appear where its time has come.</summary>
    public static void RefreshLandMarkChests(long now)
    {
        LandMarkExplorationProxy areas = DataManager.LandMarkExploration!;
        foreach (LandMarkExplorationStatus status in areas.GetAllStatusDatas().ToArray())
        {
            if (areas.GetState(status.AreaId) == LandMarkExplorationProxy.eLandMarkExploreState.CHEST_CD
                && LandMarkExplorationProxy.GetNextChestCD(status, now) < 1)
            {
                LMExploreActionHelper.RunRefreshChestAction(status.AreaId);
            }
        }
    }
}
