/*
 * Makes the landmark journeys for fifteen areas, with three chests each, and a list that turns
 * power into diamonds. Length and power demands repeat every five areas, while the chest ids
 * differ from area to area.
 */
namespace ZOLT;

/// <remarks>Patches in content/server/tables change some of its values.</remarks>
public sealed class StaticLandMarkExplorationConfig : LandMarkExplorationConfig, IBuiltInTable
{
    /// <summary>
    /// The chest ids lie in blocks of fifteen, so this cannot grow alone: area 15 would get 203115
    /// as its first chest, which is already the third chest of area 0.
    /// </summary>
    private const int AreaCount = 15;

    /// <summary>Every fifth area is alike: days, and the power that the second and the third chest ask.</summary>
    private static readonly (int Days, int SecondPower, int ThirdPower)[] Journeys =
        [(3, 1400, 2000), (4, 1500, 2500), (7, 1800, 3600), (10, 2000, 4000), (11, 2500, 4400)];

    public StaticLandMarkExplorationConfig()
    {
        settings = new() { chest_weight1 = 30, chest_weight2 = 60, chest_weight3 = 10, refresh_time = "0:00" };
        // Areas count from 0: area 7 takes the journey at index 2, with 7 days and demands of 1800
        // and 3600.
        for (int area = 0; area < AreaCount; area++)
        {
            (int days, int secondPower, int thirdPower) = Journeys[area % Journeys.Length];
            areas.Add(new()
            {
                area_id = area,
                duration_day = days,
                max_shark = 3,
                chests =
                [
                    new() { required_power = 500, chest_amount = 1, chest_id = $"{203100 + area}" },
                    new() { required_power = secondPower, chest_amount = 1, chest_id = $"{203130 + area}" },
                    new() { required_power = thirdPower, chest_amount = 1, chest_id = $"{203115 + area}" },
                ],
            });
        }

        // Each diamond stands for 500 power, up to 50 diamonds for 25000.
        for (int diamonds = 1; diamonds <= 50; diamonds++)
        {
            recycleList.Add(new() { power = 500 * diamonds, items = [new(ItemTypeConfig.Diamond, diamonds)] });
        }

        configKey = nameof(GameConfigKey.LandmarkChest);
    }
}
