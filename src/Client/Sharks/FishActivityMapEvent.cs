/*
 * Ties a shark to the idle map event it is on, and ends that event early on request.
 * GetActivityData and Skip both go through Find, so the data and the skip rest on the same lookup.
 */
using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>The shark is away on an adventure.</summary>
public sealed class FishActivityMapEvent()
    : FishActivity(new("SHARK_DOING_EVENT", "MAP_EVENT_COMPLETE", "SHARK_BUSY_EVENT", "WAITING_EVENT_START"))
{
    public override FishActivityData? GetActivityData(string fishId) => Find(fishId) is { } idle
        ? new FishActivityData(
            FishData.Activity.MAP_EVENT,
            true,
            GetActivitySkipDescription(),
            () => idle.LeftTime(TimeUtil.ServerTime),
            idle.Duration(),
            () => idle.SkipCost(TimeUtil.ServerTime))
        : null;

    /// <summary>
    /// The checks run left to right, so the finish action is sent only for an event that is joined
    /// and has not yet freed its shark; otherwise the result is false.
    /// </summary>
    public override bool Skip(string fishId) =>
        Find(fishId) is { } idle && idle.IsJoined() && !idle.IsFishFreed() && MapEventActionHelper.RunFinishIdleEventAction(idle.InstanceId);

    public override Notification.Type GetNotificationStyle() => Notification.Type.SkipMapEvent;

    public override string GetActivityIcon(string fishId) => "map";

    /// <summary>
    /// Events of other kinds turn into null in the cast, and null == true is false, so they are
    /// passed over.
    /// </summary>
    public static MapEventInstanceIdleEvent? Find(string fishId) =>
        DataManager.MapEvent!.GetWithCondition(instance => (instance as MapEventInstanceIdleEvent)?.IsForFish(fishId) == true)
            as MapEventInstanceIdleEvent;
}
