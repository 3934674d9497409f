using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The map events on the player's globe and the stories behind them.</summary>
[SerializableDataClass("MapEvent")]
public sealed class MapEvent : GameData
{
    public const int ConfigMigrationVersionRemoveEvent = 0;

    /// <summary>In the order of their creation.</summary>
    [SerializableDataField("events")]
    public List<MapEventData> events = [];

    /// <summary>By story id.</summary>
    [SerializableDataField("story_progress")]
    public Dictionary<string, MapEventStoryProgress> storyProgress = [];

    [SerializableDataField("completed_live_map_event_list")]
    public List<CompletedLiveMapEvent> completedLiveMapEventList = [];

    [SerializableDataField("version")]
    public int version;
}

/// <summary>How far a story has come.</summary>
[SerializableDataClass("MapEventStoryProgress")]
public sealed class MapEventStoryProgress : SerializableDataBase
{
    /// <summary>Marks a story that has ended and may not start again.</summary>
    public const int StoryTerminateSymbol = -1;

    /// <summary>The last completed event of the story.</summary>
    [SerializableDataField("event_id")]
    public int eventId;

    public bool IsTerminated => eventId == StoryTerminateSymbol;
}

/// <summary>A story that the player has finished within one period of a live event.</summary>
[SerializableDataClass("CompletedLiveMapEvent")]
public sealed class CompletedLiveMapEvent : SerializableDataBase
{
    [SerializableDataField("live_event_instance_id")]
    public string? liveEventInstacneId;

    [SerializableDataField("period_id")]
    public string? periodId;

    [SerializableDataField("story_id")]
    public string? storyId;
}
