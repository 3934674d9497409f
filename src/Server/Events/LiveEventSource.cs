/*
 * Takes an event from the authored YAML to the record that clients get; ServerLiveEvents reads a
 * list of these at loading and gives them all the same beginning.
 */
using Dorvane.BaseGame.Essential.LiveEvents;

namespace ZOLT.Server;

/// <summary>A live event as it is authored.</summary>
internal sealed record LiveEventSource
{
    public string Id { get; init; } = "";

    public string Type { get; init; } = "";

    /// <summary>
    /// Each must fit the pattern in ActivityText, such as "daily 06:00-12:00"; another text throws
    /// while the events are loaded.
    /// </summary>
    public List<string> Windows { get; init; } = [];

    public Dictionary<string, string> Parameters { get; init; } = [];

    /// <param name="begin">Unix seconds.</param>
    public LiveEventItemDTO ToRecord(long begin) => new()
    {
        EventId = Id,
        EventName = Id,
        EventType = Type,
        WarmupTime = begin,
        BeginTime = begin,
        EndTime = ActivityText.EndOf(begin),
        EnableLocalTime = true,
        Activities = Windows.ConvertAll(ActivityText.Read),
        AdditionalParams =
            [.. Parameters.Select(parameter => new LiveEventItemAdditionalParamDTO { Key = parameter.Key, Value = parameter.Value })],
        Tags = [],
    };
}
