/*
 * Reads one row for each endless story and expands it into a full story with one slot and one
 * endless event. The row supplies the levels, powers, number of battles and reward points, while
 * texts, icon, flags and mutex are the same for each story. Both the slot and the event take their
 * id from SingleEvent, so that they refer to each other.
 */
using static ZOLT.MapEventStoryConfig.eFlag;

namespace ZOLT;

/// <summary>Makes the stories in which the player's own sharks fight on with their wounds, one for each band of levels.</summary>
internal static class EndlessStories
{
    private const string Text = "STORY_ENDLESS_";
    /// <summary>
    /// Chest of the first reward step; later steps count up from it, and each story starts here
    /// again.
    /// </summary>
    private const int FirstChest = 202170;

    public static List<MapEventStoryConfig> Build() =>
        BuiltInRows.Read<Listed>("MapEvent.endless_stories").ConvertAll(Build);

    /// <summary>
    /// Story 601 would start with event 601001, and its slot has no fixed area.
    /// </summary>
    private static MapEventStoryConfig Build(Listed row) => new()
    {
        story_id = $"{row.story_id}",
        story_icon = "601",
        name_loc = Text + "NAME_1",
        hint_loc = Text + "HINT_1",
        start_event = SingleEvent.Id(row.story_id),
        priority = 1,
        enable = 1,
        condition_arena_tier = -1,
        condition_player_level = row.condition_player_level,
        condition_player_level_max = row.condition_player_level_max,
        story_mutex = 2,
        flags = FLAG_CONDITION_PLAYER_LEVEL_G | FLAG_LIVE_ENABLE,
        event_list =
        [
            SingleEvent.Slot(row.story_id, MapEventConfig.Type.BATTLE_ENDLESS_EVENT, SingleEvent.AnyArea, 2,
                (Text + "NAME_1", Text + "HINT_1", Text + "HINT_END_1")),
        ],
        endless_event_list =
        [
            new()
            {
                // Must equal the id that Slot computes and start_event names. The chests depend on
                // the position of a reward and not on its points: three entries in reward_points
                // give chests 202170, 202171 and 202172, one of each. Reordering the points in a
                // row therefore changes which chest belongs to which score.
                event_id = SingleEvent.Id(row.story_id),
                opponent_level_min = row.opponent_level_min,
                opponent_level_max = row.opponent_level_max,
                powers = row.powers,
                battle_amount = row.battle_amount,
                progression_rewards = [.. row.reward_points.Select((points, index) =>
                    new MapEventConfigBattleEventReward { points = points, rewards = [new($"{FirstChest + index}", 1)] })],
            },
        ],
    };

    private sealed class Listed
    {
        public int story_id { get; init; }

        public int condition_player_level { get; init; }

        public int condition_player_level_max { get; init; }

        public int opponent_level_min { get; init; }

        public int opponent_level_max { get; init; }

        public int battle_amount { get; init; }

        public List<int> powers { get; init; } = [];

        public List<int> reward_points { get; init; } = [];
    }
}
