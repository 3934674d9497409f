using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>A chain of map events.</summary>
[SerializableDataClass]
public sealed class MapEventStoryConfig : SerializableDataBase
{
    /// <summary>How a story starts, ends and expires.</summary>
    [Flags]
    public enum eFlag
    {
        NONE = 0,

        /// <summary>May start again once it has ended.</summary>
        FLAG_REPEATABLE = 1,

        /// <summary>Its events expire.</summary>
        FLAG_DURATION = 2,

        /// <summary>Only so many of these run at once.</summary>
        FLAG_LIMITED = 4,
        FLAG_CONDITION_PLAYER_LEVEL_G = 256,
        FLAG_CONDITION_TIER_G = 512,
        FLAG_CONDITION_TIER_E = 1024,

        /// <summary>Its events show without a running live event.</summary>
        FLAG_DEFAULT_ON = 4096,

        /// <summary>Started by live events and tournaments.</summary>
        FLAG_LIVE_ENABLE = 8192,
    }

    [SerializableDataField("story_id")]
    public string story_id { get; init; } = "";

    [SerializableDataField("story_icon")]
    public string story_icon { get; init; } = "";

    [SerializableDataField("name_loc")]
    public string name_loc { get; init; } = "";

    [SerializableDataField("hint_loc")]
    public string hint_loc { get; init; } = "";

    [SerializableDataField("start_event")]
    public int start_event { get; init; }

    [SerializableDataField("priority")]
    public int priority { get; init; }

    /// <summary>Below 1: never offered.</summary>
    [SerializableDataField("enable")]
    public int enable { get; init; }

    /// <summary>0 or more: the story stands in the area that the player explored as this one.</summary>
    [SerializableDataField("condition_arena_tier")]
    public int condition_arena_tier { get; init; }

    [SerializableDataField("condition_player_level")]
    public int condition_player_level { get; init; }

    [SerializableDataField("condition_player_level_max")]
    public int condition_player_level_max { get; init; }

    [SerializableDataField("story_mutex")]
    public int story_mutex { get; init; }

    [SerializableDataField("flags", EnumSerializeMethod = SerializeMethod.AsInt)]
    public eFlag flags { get; init; }

    [SerializableDataField("event_list")]
    public List<MapEventStorySlotConfig> event_list { get; init; } = [];

    [SerializableDataField("idle_event_list")]
    public List<MapEventConfigIdleEvent>? idle_event_list { get; init; } = [];

    [SerializableDataField("trial_event_list")]
    public List<MapEventConfigTeaseEvent>? trial_event_list { get; init; } = [];

    [SerializableDataField("nstar_event_list")]
    public List<MapEventConfigNStarEvent>? nstar_event_list { get; init; } = [];

    [SerializableDataField("endless_event_list")]
    public List<MapEventConfigEndlessEvent>? endless_event_list { get; init; } = [];

    [SerializableDataField("boss_event_list")]
    public List<MapEventConfigBossFightEvent>? boss_event_list { get; init; } = [];

    [SerializableDataField("story_rewards")]
    public List<ItemDesc> story_rewards { get; init; } = [];

    private readonly RowIndex<int, MapEventStorySlotConfig> slotByEvent = new(slot => slot.event_id);
    private readonly RowIndex<int, MapEventStorySlotConfig> slotByPrecondition = new(slot => slot.precondition_event_id);

    /// <summary>Whether all bits of <paramref name="flag"/> are set.</summary>
    public bool HasFlag(eFlag flag) => (flags & flag) == flag;

    public MapEventStorySlotConfig? GetSlotConfigByEventId(int eventId) =>
        slotByEvent.Find(event_list, eventId);

    public MapEventStorySlotConfig? GetStartSlotConfig() => GetSlotConfigByEventId(start_event);

    /// <summary>The event after <paramref name="eventId"/>, or none when the story ends there.</summary>
    public MapEventStorySlotConfig? FindNextEvent(int eventId) =>
        slotByPrecondition.Find(event_list, eventId);
}

/// <summary>One event of a story: where and when it comes, and what it says.</summary>
[SerializableDataClass]
public sealed class MapEventStorySlotConfig : SerializableDataBase
{
    [SerializableDataField("event_id")]
    public int event_id { get; init; }

    /// <summary>Below 0: any free point.</summary>
    [SerializableDataField("area_id")]
    public int area_id { get; init; }

    [SerializableDataField("slot_id")]
    public int slot_id { get; init; }

    /// <summary>A <see cref="MapEventConfig.Type"/>.</summary>
    [SerializableDataField("event_type")]
    public int event_type { get; init; }

    [SerializableDataField("sub_event_id")]
    public int sub_event_id { get; init; }

    [SerializableDataField("precondition_event_id")]
    public int precondition_event_id { get; init; }

    [SerializableDataField("name_loc")]
    public string name_loc { get; init; } = "";

    [SerializableDataField("hint_loc")]
    public string hint_loc { get; init; } = "";

    [SerializableDataField("end_hint_loc")]
    public string end_hint_loc { get; init; } = "";

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("event_icon")]
    public string event_icon { get; init; } = "";
}
