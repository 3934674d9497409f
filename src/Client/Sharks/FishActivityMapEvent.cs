using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The shark is away on an adventure.</summary>
public sealed class FishActivityMapEvent()
    : FishActivity(new("SHARK_DOING_EVENT", "MAP_EVENT_COMPLETE", "SHARK_BUSY_EVENT", "WAITING_EVENT_START"))
{
    public override FishActivityData? GetActivityData(string fishId) =>
        DataManager.MapEvent!.GetWithCondition(instance => (instance as MapEventInstanceIdleEvent)?.IsForFish(fishId) == true)
            is MapEventInstanceIdleEvent idle
            ? new FishActivityData(
                FishData.Activity.MAP_EVENT, true, GetActivitySkipDescription(), () => idle.LeftTime(TimeUtil.ServerTime), idle.Duration())
            : null;

    public override string GetActivityIcon(string fishId) => "map";
}
