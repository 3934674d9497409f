using System.Globalization;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;

namespace ZOLT;

/// <summary>The bonuses of the short events that the server schedules every day.</summary>
public static class DailyEventHelper
{
    public static bool IsUnlocked(GameConfigCollection gameConfigCollection, PlayerData playerData) =>
        FeatureUnlockSpecification.SatisfyBy(gameConfigCollection, playerData, FeatureUnlockConfigItem.eFeature.DailyEvent);

    /// <summary>The first event of a type that is not over; it may still be waiting for its hours.</summary>
    public static LiveEventItem? GetFirstActiveEvent(LiveEventCollection liveEvents, string? eventType, long time) =>
        liveEvents.GetEventsWithType(eventType).Find(liveEvent => liveEvent.EndTimestamp > time);

    /// <exception cref="ValidationException">The event has no such parameter: an action has named one of another kind.</exception>
    public static int GetDailyEventParam(LiveEventItem liveEvent, string key) =>
        liveEvent.EventParams.TryGetValue(key, out string? value)
            ? int.Parse(value ?? "", NumberStyles.AllowLeadingSign)
            : throw new ValidationException($"Do not contain {key} param");

    /// <summary>Percent more from production orders.</summary>
    public static int GetEventHarvestBonus(LiveEventItem liveEvent) => GetDailyEventParam(liveEvent, "HarvestBonus");

    /// <summary>Percent off the price of breeding or training.</summary>
    public static int GetEventCostDiscount(LiveEventItem liveEvent) => GetDailyEventParam(liveEvent, "CostDiscount");

    /// <summary>Chance in percent that a feed counts twice.</summary>
    public static int GetEventBonusPossibility(LiveEventItem liveEvent) => GetDailyEventParam(liveEvent, "BonusPossibility");

    /// <summary>Tenths of a chance that a training raises a skill twice.</summary>
    public static int GetEventTimes(LiveEventItem liveEvent) => GetDailyEventParam(liveEvent, "Times");

    /// <summary>The bonus of the event that is on at the action's time, or what holds without one.</summary>
    /// <param name="context">The running action.</param>
    /// <param name="eventType">What the page says is on; null for nothing.</param>
    /// <param name="getter">One of the readers above.</param>
    /// <param name="otherwise">The value without an event.</param>
    public static int GetActiveEventParam(
        HandlerContext context, string? eventType, Func<LiveEventItem, int> getter, int otherwise = 0) =>
        GetActiveEventParam(context.GameWorld, context.ActionTime, eventType, getter, otherwise);

    /// <inheritdoc cref="GetActiveEventParam(HandlerContext, string?, Func{LiveEventItem, int}, int)"/>
    public static int GetActiveEventParam(
        GameWorld world, long time, string? eventType, Func<LiveEventItem, int> getter, int otherwise = 0) =>
        IsUnlocked(world.ConfigCollection, world.Player)
        && GetFirstActiveEvent(world.LiveEventData, eventType, time) is { } liveEvent
        && liveEvent.IsActive(time, world.PlayerPreference.TimeZone)
            ? getter(liveEvent)
            : otherwise;
}
