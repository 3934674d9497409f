using Dorvane.BaseGame.Core;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Essential.LiveEvents;

/// <summary>An event that the server switches on for a time.</summary>
[SerializableDataClass("LiveEventItemDTO")]
public sealed class LiveEventItemDTO : EventActivity
{
    [SerializableDataField("event_id")]
    public string? EventId { get; set; }

    [SerializableDataField("event_name")]
    public string? EventName { get; set; } = "";

    [SerializableDataField("event_type")]
    public string? EventType { get; set; }

    /// <summary>Unix seconds from which the event may be announced.</summary>
    [SerializableDataField("warmup_time")]
    public long WarmupTime { get; set; }

    /// <summary>The server has withdrawn the event.</summary>
    [SerializableDataField("is_removed")]
    public bool IsRemoved { get; set; }

    [SerializableDataField("additional_params")]
    public List<LiveEventItemAdditionalParamDTO>? AdditionalParams { get; set; }

    [SerializableDataField("tags")]
    public List<string>? Tags { get; set; }

    [SerializableDataField("tag_category")]
    public string? TagCategory { get; set; } = "";
}

/// <summary>A free parameter of an event.</summary>
[SerializableDataClass("LiveEventItemAdditionalParamDTO")]
public sealed class LiveEventItemAdditionalParamDTO : SerializableDataBase
{
    [SerializableDataField("key")]
    public string? Key { get; set; }

    [SerializableDataField("value")]
    public string? Value { get; set; }
}

/// <summary>All events with the version of the set.</summary>
[SerializableDataClass("LiveEventsResponseDTO")]
public sealed class LiveEventsResponseDTO : SerializableDataBase
{
    [SerializableDataField("events")]
    public List<LiveEventItemDTO>? Events { get; set; }

    [SerializableDataField("version")]
    public long Version { get; set; }
}
