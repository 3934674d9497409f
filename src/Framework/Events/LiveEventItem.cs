/*
 * Wraps one event record, turns its parameter list into a dictionary and answers whether the event
 * applies at a given server time. The constructor fills EventParams once, whereas the other
 * properties read the record on each call, so a later change to the record shows in them but not
 * in EventParams. Time checks run from validity to IsLive to the activity windows. Overloads with
 * a zone id first resolve it through the record and then call the overload with a DateTimeZone.
 */
using Dorvane.BaseGame.Core.Activity;
using NodaTime;

namespace Dorvane.BaseGame.Essential.LiveEvents;

/// <summary>An event with its parameters at hand, and the questions when it applies.</summary>
public sealed class LiveEventItem
{
    public LiveEventItem(LiveEventItemDTO data)
    {
        // Must come before the check below, because IsValid reads InternalData.
        InternalData = data;
        if (!IsValid || data.AdditionalParams is null)
        {
            return;
        }

        foreach (LiveEventItemAdditionalParamDTO? parameter in data.AdditionalParams)
        {
            // Skips null entries and null keys, which a dictionary refuses; an empty key is kept.
            if (parameter?.Key is { } key)
            {
                EventParams.TryAdd(key, parameter.Value);
            }
        }
    }

    public LiveEventItemDTO InternalData { get; }

    /// <summary>The event's own parameters; the first value of a key stays.</summary>
    public Dictionary<string, string?> EventParams { get; } = [];

    public bool IsValid =>
        !string.IsNullOrEmpty(InternalData.EventId)
        && !string.IsNullOrEmpty(InternalData.EventType)
        && !InternalData.IsRemoved;

    public string EventId => InternalData.EventId ?? "";

    public string EventName => InternalData.EventName ?? "";

    public string EventType => InternalData.EventType ?? "";

    public long WarmupTimestamp => InternalData.WarmupTime;

    public long BeginTimestamp => InternalData.BeginTime;

    public long EndTimestamp => InternalData.EndTime;

    public bool EnableLocalTime => InternalData.EnableLocalTime;

    public string TagCategory => InternalData.TagCategory ?? "";

    /// <summary>
    /// Builds a new array on each read, so hold on to the result in a loop; null stays null.
    /// </summary>
    public ActivityDTO[]? Activities => InternalData.Activities?.ToArray();

    public string[]? Tags => InternalData.Tags?.ToArray();

    /// <summary>
    /// A removed event is not live even between its begin and end.
    /// </summary>
    public bool IsLive(long serverTime) => IsValid && InternalData.IsLive(serverTime);

    /// <summary>Whether the event counts at all; its windows are not looked at.</summary>
    public bool IsEffectiveLive(long serverTime, string? timeZoneId) => IsValid;

    public DateTimeZone GetEffectiveDateTimeZone(string? timeZoneId) => InternalData.GetEffectiveDateTimeZone(timeZoneId);

    public bool IsActive(long serverTime, string? timeZoneId) =>
        IsActive(serverTime, GetEffectiveDateTimeZone(timeZoneId));

    /// <summary>
    /// Both must hold: between two windows an event can be live yet not active.
    /// </summary>
    public bool IsActive(long serverTime, DateTimeZone zone) =>
        IsLive(serverTime) && InternalData.IsActive(serverTime, zone);

    /// <summary>The window that is open now, in Unix seconds.</summary>
    public bool GetCurrentActivityDuration(long serverTime, out long start, out long end, string? timeZoneId) =>
        GetCurrentActivityDuration(serverTime, out start, out end, GetEffectiveDateTimeZone(timeZoneId));

    public bool GetCurrentActivityDuration(long serverTime, out long start, out long end, DateTimeZone zone)
    {
        // The out values need a value here, since the record is not asked when IsLive is false.
        start = end = 0;
        return IsLive(serverTime) && InternalData.GetCurrentActivityDuration(serverTime, out start, out end, zone);
    }

    /// <summary>The next window that opens, in Unix seconds, also of an event that has not begun.</summary>
    public bool GetNextActivityDuration(long serverTime, out long start, out long end, string? timeZoneId) =>
        GetNextActivityDuration(serverTime, out start, out end, GetEffectiveDateTimeZone(timeZoneId));

    public bool GetNextActivityDuration(long serverTime, out long start, out long end, DateTimeZone zone)
    {
        start = end = 0;
        // Leaves out IsLive, so that an event still to begin can report its first window; without
        // activities the result is false with 0 and 0.
        return InternalData.Activities is { Count: > 0 }
            && InternalData.GetNextActivityDuration(serverTime, out start, out end, zone);
    }

    public override string ToString() => $"{EventType}:{EventId}";
}
