/*
 * Expands each tease row into a story with one slot and one trial event. The row decides when and
 * where the story appears, whether it is enabled and what it gives, and the opponents come from
 * the shared decks. Slot, start event, trial event and decks are tied together by the one event id
 * made from the story id.
 */
namespace ZOLT;

/// <summary>Makes the stories in which the player fights with a shark that is yet to be bred.</summary>
internal static class TeaseStories
{
    private const string Text = "STORY_BATTLE_TEASE_";

    public static List<MapEventStoryConfig> Build(OpponentDecks decks) =>
        BuiltInRows.Read<Listed>("MapEvent.tease_stories").ConvertAll(row => Build(row, decks));

    private static MapEventStoryConfig Build(Listed row, OpponentDecks decks)
    {
        // The text keys count from 1 while the ids start after 800, so story 803 uses
        // STORY_BATTLE_TEASE_NAME_3 and, for its slot, STORY_BATTLE_TEASE_NAME_3_1.
        int number = row.story_id - 800;
        return new MapEventStoryConfig
        {
            story_id = $"{row.story_id}",
            story_icon = "800",
            name_loc = $"{Text}NAME_{number}",
            start_event = SingleEvent.Id(row.story_id),
            priority = 1,
            enable = row.enable,
            condition_arena_tier = row.condition_arena_tier,
            condition_player_level = row.condition_player_level,
            condition_player_level_max = row.condition_player_level_max,
            story_mutex = 1,
            flags = (MapEventStoryConfig.eFlag)row.flags,
            event_list =
            [
                SingleEvent.Slot(row.story_id, MapEventConfig.Type.BATTLE_TEASE_EVENT, row.area_id, 1,
                    ($"{Text}NAME_{number}_1", $"{Text}HINT_{number}_1", $"{Text}HINT_END_{number}_1")),
            ],
            trial_event_list =
            [
                new()
                {
                    // Decks are looked up under this same id, 803001 for story 803. The only
                    // reward stands at 3 points, the same number as battle_amount, so the two
                    // should be changed together.
                    event_id = SingleEvent.Id(row.story_id),
                    shark_slot1_pool = row.story_id,
                    battle_amount = 3,
                    progression_rewards = [new() { points = 3, rewards = [row.reward] }],
                    opponent_decks = decks.Of(SingleEvent.Id(row.story_id)),
                },
            ],
        };
    }

    private sealed class Listed
    {
        public int story_id { get; init; }

        public int enable { get; init; }

        public int condition_arena_tier { get; init; }

        public int condition_player_level { get; init; }

        public int condition_player_level_max { get; init; }

        /// <summary>
        /// Cast to eFlag as a plain number, so the row holds the combined bits and not flag names.
        /// </summary>
        public int flags { get; init; }

        public int area_id { get; init; }

        public ItemDesc reward { get; init; } = new();
    }
}
