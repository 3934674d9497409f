using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>An idle map event holds the sharks that were sent on it until its time is up.</summary>
public sealed class MapEventStateFeatureChecker : IFishStateFeatureChecker
{
    public FishData.Activity CurrentActivity(
        GameConfigCollection gameConfigCollection, PlayerData playerData, string fishUid, long time)
    {
        foreach (MapEventData data in ((MapEvent)playerData.GetMapEvent().GetGameData()).events)
        {
            if (data is MapEventDataIdleEvent idle && idle.fishes?.Contains(fishUid) == true)
            {
                int duration = gameConfigCollection.GetMapEventConfig().GetEventConfig(idle.EventId)
                    is MapEventConfigIdleEvent config ? config.event_duration : 0;
                return idle.JoinTime > 0 && idle.JoinTime + duration - time >= 1
                    ? FishData.Activity.MAP_EVENT
                    : FishData.Activity.NONE;
            }
        }

        return FishData.Activity.NONE;
    }
}
