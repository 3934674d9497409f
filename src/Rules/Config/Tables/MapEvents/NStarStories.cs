/*
 * Builds the stories 701 to 709 from their number alone; only the opponents come from rows,
 * through the decks passed in. The number decides between three and four stars, and with that the
 * texts, the icon and the player levels. Story 701 is a special case: it is on by default, limited
 * by duration and tied to area 1, while the others wait for a live event and may appear in any
 * area.
 */
using static ZOLT.MapEventStoryConfig.eFlag;

namespace ZOLT;

/// <summary>Makes the stories in which the player puts a team together from a pool of sharks.</summary>
/// <remarks>The first of them comes by itself and teaches the kind; live events start the others.</remarks>
internal static class NStarStories
{
    private const int First = 701;
    /// <summary>
    /// From here on the four-star texts, icon and levels apply.
    /// </summary>
    private const int FirstOfFourStars = 706;
    private const int Last = 709;

    /// <summary>
    /// Both ends count, hence the + 1: 709 - 701 + 1 makes nine stories.
    /// </summary>
    public static IEnumerable<MapEventStoryConfig> Build(OpponentDecks decks) =>
        Enumerable.Range(First, Last - First + 1).Select(story => Build(story, decks));

    /// <summary>
    /// Story 701 is open at level 13 only, 702 to 705 from 13 to 24, and 706 to 709 from 25 to 60.
    /// </summary>
    private static MapEventStoryConfig Build(int story, OpponentDecks decks)
    {
        bool fourStars = story >= FirstOfFourStars;
        string text = fourStars ? "STORY_4STAR_" : "STORY_3STAR_";
        return new MapEventStoryConfig
        {
            story_id = $"{story}",
            story_icon = $"{(fourStars ? FirstOfFourStars : First)}",
            name_loc = text + "NAME_1",
            hint_loc = text + "HINT_1",
            start_event = SingleEvent.Id(story),
            priority = 1,
            enable = 1,
            condition_arena_tier = -1,
            condition_player_level = fourStars ? 25 : 13,
            condition_player_level_max = story == First ? 13 : fourStars ? 60 : 24,
            story_mutex = 3,
            flags = FLAG_CONDITION_PLAYER_LEVEL_G | (story == First ? FLAG_DURATION | FLAG_DEFAULT_ON : FLAG_LIVE_ENABLE),
            event_list =
            [
                SingleEvent.Slot(story, MapEventConfig.Type.BATTLE_NSTAR_EVENT,
                    story == First ? 1 : SingleEvent.AnyArea, 1, (text + "NAME_1", text + "HINT_1", text + "HINT_END_1")),
            ],
            nstar_event_list =
            [
                new()
                {
                    // The same id finds the slot and the opponent decks. The last reward's item
                    // counts along with the stories, from 208001 for story 701 to 208009 for story
                    // 709.
                    event_id = SingleEvent.Id(story),
                    shark_pool = story,
                    battle_amount = 5,
                    progression_rewards =
                    [
                        new() { points = 1, rewards = [new(ItemTypeConfig.Exp, 150)] },
                        new() { points = 3, rewards = [new(ItemTypeConfig.Diamond, 10)] },
                        new() { points = 5, rewards = [new($"{208000 + story - First + 1}", 1)] },
                    ],
                    opponent_decks = decks.Of(SingleEvent.Id(story)),
                },
            ],
        };
    }
}
