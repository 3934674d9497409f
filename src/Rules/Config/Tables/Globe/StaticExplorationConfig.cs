/*
 * Widens the short rows of Exploration.tsv into full items. The text keys follow from the area's
 * id, so area 3 gets WORLDMAP_NAME_3, and the map event points are 4 for each area.
 */
namespace ZOLT;

public sealed class StaticExplorationConfig : ExplorationConfig, IBuiltInTable
{
    public StaticExplorationConfig()
    {
        elements = BuiltInRows.Read<Listed>("Exploration").ConvertAll(row => new ExplorationConfigItem
        {
            areaId = row.areaId,
            loc_name = $"WORLDMAP_NAME_{row.areaId}",
            loc_hint = $"WORLDMAP_HINT_{row.areaId}",
            story_intro_loc = $"WORLDMAP_INTRO_{row.areaId}",
            story_outro_loc = $"WORLDMAP_OUTRO_{row.areaId}",
            advantage_family = row.advantage_family,
            map_event_point_amount = 4,
            relations = row.relations,
        });
        configKey = nameof(GameConfigKey.Exploration);
    }

    /// <summary>
    /// The file's first line names these members; an empty relations cell leaves an empty list, not
    /// null.
    /// </summary>
    private sealed class Listed
    {
        public int areaId { get; init; }

        public string advantage_family { get; init; } = "";

        public List<int> relations { get; init; } = [];
    }
}
