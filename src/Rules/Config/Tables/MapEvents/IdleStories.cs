/*
 * Joins two sets of rows, stories and their timed events, into stories whose events form a chain.
 * Events are grouped by the story number contained in their id, and each story then takes its
 * group in row order. Within a story each event has a slot, which says where it is and what must
 * come before it, and an idle event with the same id, which holds duration, power and rewards.
 */
using static ZOLT.MapEventStoryConfig.eFlag;

namespace ZOLT;

/// <summary>Makes the stories whose events send sharks away for a time.</summary>
/// <remarks>The k-th event of story s has the id s × 1000 + k.</remarks>
internal static class IdleStories
{
    /// <summary>
    /// Stories from this id on can be repeated and use their own text keys, numbered from 1.
    /// </summary>
    private const int FirstRepeatable = 901;

    private const MapEventStoryConfig.eFlag Flags =
        FLAG_DURATION | FLAG_LIMITED | FLAG_CONDITION_PLAYER_LEVEL_G | FLAG_DEFAULT_ON;

    public static List<MapEventStoryConfig> Build()
    {
        // Integer division drops the event's own number: 901002 / 1000 gives 901. The lookup keeps
        // the order of the rows, and that order becomes the order of the chain.
        ILookup<int, ListedEvent> events =
            BuiltInRows.Read<ListedEvent>("MapEvent.idle_events").ToLookup(row => row.event_id / 1000);
        return BuiltInRows.Read<ListedStory>("MapEvent.idle_stories")
            .ConvertAll(story => Build(story, [.. events[story.story_id]]));
    }

    /// <summary>
    /// Needs at least one event: a story without any gets an empty list from the lookup, and
    /// reading events[0] throws. Each slot after the first requires the event before it, and the
    /// first has 0 there because nothing precedes it.
    /// </summary>
    private static MapEventStoryConfig Build(ListedStory story, List<ListedEvent> events)
    {
        bool repeatable = story.story_id >= FirstRepeatable;
        string text = repeatable ? "STORY_IDLE_" : "STORY_";
        // Story 903 becomes number 3, so its second event is named STORY_IDLE_NAME_3_2, while
        // story 4 keeps its number and gives STORY_NAME_4_2.
        int number = repeatable ? story.story_id - FirstRepeatable + 1 : story.story_id;
        return new MapEventStoryConfig
        {
            story_id = $"{story.story_id}",
            story_icon = $"{story.story_id}",
            name_loc = $"{text}NAME_{number}",
            hint_loc = story.hint_loc,
            start_event = events[0].event_id,
            priority = story.priority,
            enable = story.enable,
            condition_arena_tier = -1,
            condition_player_level = 12,
            story_mutex = 999,
            flags = repeatable ? Flags | FLAG_REPEATABLE : Flags,
            event_list = [.. events.Select((row, index) => new MapEventStorySlotConfig
            {
                event_id = row.event_id,
                area_id = row.area_id,
                event_type = (int)MapEventConfig.Type.IDLE_EVENT,
                sub_event_id = row.sub_event_id,
                precondition_event_id = index == 0 ? 0 : events[index - 1].event_id,
                name_loc = $"{text}NAME_{number}_{index + 1}",
                hint_loc = $"{text}HINT_{number}_{index + 1}",
                end_hint_loc = $"{text}HINT_END_{number}_{index + 1}",
            })],
            idle_event_list = events.ConvertAll(row => new MapEventConfigIdleEvent
            {
                event_id = row.event_id,
                quest_parameter1 = row.sharks,
                event_duration = row.duration,
                shark_power_requirement = row.power,
                rewards = row.rewards,
            }),
            story_rewards = story.story_rewards,
        };
    }

    private sealed class ListedStory
    {
        public int story_id { get; init; }

        public int enable { get; init; }

        public int priority { get; init; }

        public string hint_loc { get; init; } = "";

        public List<ItemDesc> story_rewards { get; init; } = [];
    }

    private sealed class ListedEvent
    {
        public int event_id { get; init; }

        public int area_id { get; init; }

        public int sub_event_id { get; init; }

        public string sharks { get; init; } = "";

        public int duration { get; init; }

        public int power { get; init; }

        public List<ItemDesc> rewards { get; init; } = [];
    }
}
