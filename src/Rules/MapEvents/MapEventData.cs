using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>One event on the globe. The kinds add what their play needs.</summary>
[SerializableDataClass("MapEventData")]
public class MapEventData : SerializableDataBase
{
    public MapEventData()
    {
    }

    /// <summary>Takes over everything but whether the rules have been read.</summary>
    public MapEventData(MapEventData other)
    {
        InstanceId = other.InstanceId;
        Point = other.Point;
        StartTime = other.StartTime;
        JoinTime = other.JoinTime;
        StoryId = other.StoryId;
        EventId = other.EventId;
        LiveEventInstanceId = other.LiveEventInstanceId;
        LiveEventPeroidId = other.LiveEventPeroidId;
        TournamentId = other.TournamentId;
        IsCheatEvent = other.IsCheatEvent;
    }

    [SerializableDataField("instance_id")]
    public string InstanceId { get; set; } = "";

    [SerializableDataField("point")]
    public MapEventPoint? Point { get; set; }

    /// <summary>Server seconds; before them the event is cooling down.</summary>
    [SerializableDataField("start_time")]
    public long StartTime { get; set; }

    /// <summary>0 until the player joins.</summary>
    [SerializableDataField("join_time")]
    public long JoinTime { get; set; }

    [SerializableDataField("story_id")]
    public string StoryId { get; set; } = "";

    /// <summary>Selects the event's row within the story.</summary>
    [SerializableDataField("event_id")]
    public int EventId { get; set; }

    /// <summary>The live event that created the story, if one did.</summary>
    [SerializableDataField("live_event_instance_id")]
    public string? LiveEventInstanceId { get; set; }

    /// <summary>The end time of the live period in decimal.</summary>
    [SerializableDataField("live_event_period_id")]
    public string? LiveEventPeroidId { get; set; }

    /// <summary>The tournament that created the story, if one did.</summary>
    [SerializableDataField("tournament_id")]
    public string? TournamentId { get; set; }

    [SerializableDataField("is_cheat_event")]
    public bool IsCheatEvent { get; set; }

    [SerializableDataField("rule_viewed")]
    public bool IsRuleViewed { get; set; }
}
