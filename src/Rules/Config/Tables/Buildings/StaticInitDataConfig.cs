/*
 * Holds the starting items and the starting buildings, each with its level and position, as fixed
 * rows.
 */
namespace ZOLT;

/// <remarks>Patches in content/server/tables change some of its values.</remarks>
public sealed class StaticInitDataConfig : InitDataConfig, IBuiltInTable
{
    public StaticInitDataConfig()
    {
        // The last three ids have the form that ItemSpecies gives a recipe: 303, the class digit
        // and the last two digits of the species. So 303301 belongs to species 300001, and 303103
        // to 100003.
        elements =
        [
            new() { name = "InitialSC", item_desc = new(ItemTypeConfig.Coin, 0) },
            new() { name = "InitialHC", item_desc = new(ItemTypeConfig.CurrencyFood, 1000) },
            new() { name = "InitialItem1", item_desc = new("303301", 1) },
            new() { name = "InitialItem2", item_desc = new("303101", 1) },
            new() { name = "InitialItem3", item_desc = new("303103", 1) },
        ];
        // Level 1 is the number that StaticBuildingConfig gives to the first entry of a building's
        // costs.
        buildings =
        [
            new() { building_id = BuildingConfig.BreedingRoom, building_level = 1, pos_x = -1, pos_y = -4 },
            new() { building_id = BuildingConfig.GoldenBreedingRoom, building_level = 1, pos_x = 0, pos_y = -10 },
            new() { building_id = "4501", building_level = 1, pos_x = -2, pos_y = -5 },
            new() { building_id = "4701", building_level = 1, pos_x = -1, pos_y = -7 },
            new() { building_id = BuildingConfig.SocialBreedingRoom, building_level = 1, pos_x = 4, pos_y = -12 },
            new() { building_id = "4101", building_level = 1, pos_x = 4, pos_y = -15 },
        ];
        configKey = nameof(GameConfigKey.InitData);
    }
}
