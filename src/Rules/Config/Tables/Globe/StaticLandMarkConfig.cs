/*
 * Ties six landmarks to a reef area and a map area each, in fixed rows.
 */
namespace ZOLT;

/// <remarks>Patches in content/server/tables change some of its values.</remarks>
public sealed class StaticLandMarkConfig : LandMarkConfig, IBuiltInTable
{
    public StaticLandMarkConfig()
    {
        // Landmark 1 differs from the rest: its map_area_id is -1 and it leaves auto_unlock at the
        // row class's default, while the others set it to true.
        elements =
        [
            new() { landmark_id = 1, reef_area_id = 8, map_area_id = -1 },
            new() { landmark_id = 2, reef_area_id = 6, map_area_id = 12, auto_unlock = true },
            new() { landmark_id = 3, reef_area_id = 11, map_area_id = 5, auto_unlock = true },
            new() { landmark_id = 4, reef_area_id = 10, map_area_id = 11, auto_unlock = true },
            new() { landmark_id = 5, reef_area_id = 19, map_area_id = 8, auto_unlock = true },
            new() { landmark_id = 6, reef_area_id = 17, map_area_id = 7, auto_unlock = true },
        ];
        configKey = nameof(GameConfigKey.Landmark);
    }
}
