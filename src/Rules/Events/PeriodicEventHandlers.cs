using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction;

/// <summary>Notes which offer of a running event the player has got.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ReceivePeriodicEvent : ReplayAction
{
    [ActionParameter("event_type")]
    public string eventType = "";

    /// <summary>The number of the offer.</summary>
    [ActionParameter("receive_key")]
    public string receiveKey = "";

    [ActionParameter("start_time")]
    public long startTime;

    [ActionParameter("end_time")]
    public long endTime;
}

/// <summary>Forgets an event that is over.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class FinishPeriodicEvent : ReplayAction
{
    [ActionParameter("event_type")]
    public string? eventType;
}

[ActorActionHandleClass(typeof(ReceivePeriodicEvent))]
public static class ReceivePeriodicEventHandler
{
    /// <summary>The offer follows from the event and the player's level; nobody chooses another one.</summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ReceivePeriodicEvent action)
    {
        if (ExclusiveBreedingEventHelper.GetCurrectLiveEvent(context.GameWorld, context.ActionTime, action.eventType) is not { } liveEvent
            || ExclusiveBreedingEventHelper.GetUtmostIndexForCurrentLevel(liveEvent, context.PlayerData.GetPlayerStatus().Level)
                .ToString() != action.receiveKey)
        {
            throw new ValidationException($"cannot receive event {action.eventType}, key {action.receiveKey}");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, ReceivePeriodicEvent action)
    {
        context.PlayerData.GetPeriodicEventData().ReceiveEvent(
            action.eventType, new PeriodicEventDatum { key = action.receiveKey, start_time = action.startTime, end_time = action.endTime });
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(FinishPeriodicEvent))]
public static class FinishPeriodicEventHandler
{
    /// <remarks>An event that was not received needs no end, but may have one.</remarks>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, FinishPeriodicEvent action)
    {
        if (action.eventType is null)
        {
            throw new ValidationException("no event is named");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, FinishPeriodicEvent action)
    {
        context.PlayerData.GetPeriodicEventData().FinishEvent(action.eventType!);
        context.PlayerData.Save();
    }
}
