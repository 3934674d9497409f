/*
 * Builds the trial farm areas from TrialFarm.tsv and adds a single food rush record with fixed
 * numbers.
 */
namespace ZOLT;

/// <remarks>Patches in content/server/tables change some of its values.</remarks>
public sealed class StaticTrialFarmConfig : TrialFarmConfig, IBuiltInTable
{
    public StaticTrialFarmConfig()
    {
        // The file has one row per level. Areas appear in the order of their first row and levels
        // in file order, even where an area's rows stand apart.
        farm_fields = [.. BuiltInRows.Read<TrialFarmConfigElementLevel>("TrialFarm")
            .GroupBy(level => level.area_id)
            .Select(area => new TrialFarmConfigElement { area_id = area.Key, levels = [.. area] })];
        food_rush =
        [
            new()
            {
                food_rush_trigger_time_s = 10,
                food_rush_icon_duration_s = 60,
                food_rush_cd_s = 60,
                food_rush_times_per_day = 20,
                food_rush_reward_factor = 10,
                ads_reward_factor = 3,
            },
        ];
        configKey = nameof(GameConfigKey.TrialFarm);
    }
}
