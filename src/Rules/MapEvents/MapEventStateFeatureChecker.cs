using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>An idle map event holds the sharks that were sent on it until its time is up.</summary>
public sealed class MapEventStateFeatureChecker : IFishStateFeatureChecker
{
    public FishData.Activity CurrentActivity(
        GameConfigCollection gameConfigCollection, PlayerData playerData, string fishUid, long time)
    {
        MapEventInstance? found = playerData.GetMapEvent().GetWithCondition(
            instance => instance is MapEventInstanceIdleEvent idle && idle.IsForFish(fishUid));
        return found is MapEventInstanceIdleEvent idle && idle.LeftTime(time) >= 1
            ? FishData.Activity.MAP_EVENT
            : FishData.Activity.NONE;
    }
}
