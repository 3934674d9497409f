/*
 * Builds the trial table by joining two sets of built-in rows, sections and levels, on section_id.
 * The constructor groups the levels first, then makes one section for each section row and copies
 * its levels into it. The private row classes only carry the values from the reader to that join.
 */
namespace ZOLT;

/// <remarks>Patches in content/server/tables change some of its values.</remarks>
public sealed class StaticTrialConfig : TrialConfig, IBuiltInTable
{
    public StaticTrialConfig()
    {
        // A lookup gives an empty sequence for an unknown key, so a section without level rows
        // ends up with no levels instead of throwing. A level row whose section_id matches no
        // section is dropped silently.
        ILookup<string, ListedLevel> levels =
            BuiltInRows.Read<ListedLevel>("PvE.levels").ToLookup(row => row.section_id);
        // The row order matters: loc_key comes from the position, so the first row gets SECTION_1
        // whatever its section_id is, and inserting a row renumbers those after it.
        sections = [.. BuiltInRows.Read<ListedSection>("PvE.sections").Select((row, index) => new TrialConfigSection
        {
            section_id = row.section_id,
            loc_key = $"SECTION_{index + 1}",
            unlock_player_level = row.unlock_player_level,
            is_battle_mode = row.is_battle_mode,
            unlock_breed_id = "0",
            area_id = row.area_id,
            win_rewards = [new(ItemTypeConfig.SharkExp, 0)],
            lose_rewards = [new(ItemTypeConfig.SharkExp, 0)],
            levels = [.. levels[row.section_id].Select(level => new TrialConfigLevel
            {
                section_level = level.section_level,
                rewards = level.rewards,
                breed_rewards = level.breed_rewards,
            })],
        })];
        configKey = nameof(GameConfigKey.PvE);
    }

    private sealed class ListedSection
    {
        public string section_id { get; init; } = "";

        public int unlock_player_level { get; init; }

        public bool is_battle_mode { get; init; }

        public int area_id { get; init; }
    }

    private sealed class ListedLevel
    {
        public string section_id { get; init; } = "";

        public int section_level { get; init; }

        public List<ItemDesc> rewards { get; init; } = [];

        public List<ItemDesc> breed_rewards { get; init; } = [];
    }
}
