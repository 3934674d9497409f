using Dorvane.BaseGame.Core.Log;

namespace Dorvane.BaseGame.Essential.LiveEvents;

/// <summary>The valid events of one world by id and by type.</summary>
/// <remarks>Never changed once built; new events come as a new collection.</remarks>
public sealed class LiveEventCollection
{
    private readonly OrderedDictionary<string, LiveEventItem> events = [];
    private readonly Dictionary<string, List<LiveEventItem>> eventTypeMap = [];

    /// <remarks>Of two events with one id the first stays: one bad entry must not stop a login.</remarks>
    public LiveEventCollection(IEnumerable<LiveEventItemDTO>? records)
    {
        foreach (LiveEventItemDTO? record in records ?? [])
        {
            if (record is null || new LiveEventItem(record) is not { IsValid: true } item)
            {
                continue;
            }

            if (!events.TryAdd(item.EventId, item))
            {
                ShareLog.Instance.Warn($"Live event {item.EventId} came twice: the first stays");
                continue;
            }

            if (!eventTypeMap.TryGetValue(item.EventType, out List<LiveEventItem>? items))
            {
                eventTypeMap[item.EventType] = items = [];
            }

            items.Add(item);
        }
    }

    public IReadOnlyDictionary<string, LiveEventItem> Events => events;

    /// <summary>The events of a type in the order in which the server sent them.</summary>
    public List<LiveEventItem> GetEventsWithType(string? type) =>
        type is not null && eventTypeMap.TryGetValue(type, out List<LiveEventItem>? items) ? [.. items] : [];

    public LiveEventItem? GetEventWithType(string? type) =>
        type is not null && eventTypeMap.TryGetValue(type, out List<LiveEventItem>? items) ? items[0] : null;

    /// <summary>The records of all events, for a client that asks for news.</summary>
    public LiveEventItemDTO[] GetUpdatedLiveEvents() => [.. events.Values.Select(item => item.InternalData)];

    /// <summary>The records of some events; ids that are not held are left out.</summary>
    public LiveEventItemDTO[] GetLiveEvents(IEnumerable<string> ids) =>
        [.. ids.Where(events.ContainsKey).Select(id => events[id].InternalData)];
}
