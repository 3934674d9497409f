using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What the player may see of map events now.</summary>
public static class MapEventSight
{
    /// <summary>Whether an event stands on the globe: it has begun, and what it belongs to still runs.</summary>
    public static bool IsShown(MapEventInstance instance, TournamentManager tournaments)
    {
        long now = TimeUtil.ServerTime;
        string? zone = DataManager.PlayerTimeZoneString;
        return instance.GetState(now) is MapEventInstance.eState.BEFORE_JOIN or MapEventInstance.eState.ON_GOING or MapEventInstance.eState.CAN_CLAIM
            && (instance.IsTournamentStory()
                ? TournamentHelper.IsTournamentActive(tournaments.Settings, instance.TournamentId, zone, now)
                : LiveMapEventHelper.IsMapEventInstanceActive(DataManager.LiveEventData, instance, zone, now));
    }

    /// <summary>Whether it makes sense to tell the player how long an event stays.</summary>
    public static bool HasEnd(MapEventInstance instance) => instance.CanExpire() || instance.IsLiveStory();

    public static string TimeLeft(MapEventInstance instance, TournamentManager tournaments) => TimeManager.GetTimeStr(
        LiveMapEventHelper.GetMapEventExipireTime(
            LiveMapEventCache.GetAllMapEventConfigsFromCache(), tournaments.Settings, instance, DataManager.PlayerTimeZoneString, TimeUtil.ServerTime));
}
