/*
 * Turns each band of player levels into a story with a single boss fight, numbered from 501 in the
 * order of the bands. The slot and the boss event carry the same event id, which links the place
 * on the map to the fight.
 */
using static ZOLT.MapEventStoryConfig.eFlag;

namespace ZOLT;

/// <summary>Makes the stories of the boss tournament, one for each band of levels.</summary>
internal static class BossFightStories
{
    private const string Text = "STORY_BOSSFIGHT_";
    /// <summary>
    /// Also the icon of each story, whatever its number.
    /// </summary>
    private const int First = 501;

    /// <summary>
    /// Position decides the story id, so a band put in the middle renumbers those after it.
    /// </summary>
    private static readonly (int First, int Last)[] Levels =
        [(15, 15), (16, 20), (21, 25), (26, 30), (31, 35), (36, 40), (41, 50), (51, 60)];

    /// <summary>
    /// Index 2 gives story 503 for levels 21 to 25, with event 503001.
    /// </summary>
    public static IEnumerable<MapEventStoryConfig> Build() =>
        Levels.Select((levels, index) => Build(First + index, levels.First, levels.Last));

    private static MapEventStoryConfig Build(int story, int firstLevel, int lastLevel) => new()
    {
        story_id = $"{story}",
        story_icon = $"{First}",
        name_loc = Text + "NAME_1",
        hint_loc = Text + "HINT_1",
        start_event = SingleEvent.Id(story),
        priority = 1,
        enable = 1,
        condition_arena_tier = -1,
        condition_player_level = firstLevel,
        condition_player_level_max = lastLevel,
        story_mutex = 4,
        flags = FLAG_CONDITION_PLAYER_LEVEL_G | FLAG_LIVE_ENABLE,
        event_list =
        [
            SingleEvent.Slot(
                story, MapEventConfig.Type.BOSS_FIGHT, 1, 3, (Text + "NAME_1", Text + "HINT_1", Text + "HINT_END_1")),
        ],
        boss_event_list = [new() { event_id = SingleEvent.Id(story) }],
    };
}
