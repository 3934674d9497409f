/*
 * Expands the compact rows of Building.tsv into buildings with levels, and makes the food factory
 * allowance of each player level by formula. Each entry in a row's costs becomes one level, so the
 * length of that list decides how many levels a building has. Ids, diamond prices, factory build
 * times and factory rewards are derived on the way.
 */
namespace ZOLT;

/// <remarks>
/// A building's row lists what its levels share and what each of them costs; the rest follows from these.
/// Patches in content/server/tables change some of its values.
/// </remarks>
public sealed class StaticBuildingConfig : BuildingConfig, IBuiltInTable
{
    private const int TopPlayerLevel = 60;

    public StaticBuildingConfig()
    {
        for (int level = 1; level <= TopPlayerLevel; level++)
        {
            foodFactoryAmount.Add(new()
            {
                player_level = level,
                amount = FoodFactories(level),
                amount_sub_bonus = level < 8 ? 0 : 5,
            });
        }

        elements = BuiltInRows.Read<Listed>("Building").ConvertAll(Build);
        configKey = nameof(GameConfigKey.Building);
    }

    /// <summary>
    /// Arms are tried from the top, so levels 5 to 10 give the level itself. From 20 on, two are
    /// added every five levels: 20 gives 21, 25 gives 23 and 55 gives 35, where the cap then holds
    /// level 60.
    /// </summary>
    private static int FoodFactories(int playerLevel) => playerLevel switch
    {
        <= 3 => 1,
        4 => 3,
        <= 10 => playerLevel,
        <= 14 => 15,
        <= 19 => 19,
        _ => Math.Min(35, 21 + (2 * ((playerLevel - 20) / 5))),
    };

    private static BuildingConfigItem Build(Listed row) => new()
    {
        id = row.id,
        name = row.name,
        type = row.type,
        levels = [.. row.costs.Select((cost, index) => Build(row, index + 1, cost))],
        cap_level = row.cap_level,
    };

    /// <summary>
    /// Building 1001 at level 2 gets the id 100102, the form that the produce table uses as
    /// building_level_id. The diamond price is a 250th of the cost, rounded up and capped at 5000:
    /// 1000 gives 4, 1001 gives 5.
    /// </summary>
    private static BuildingLevelConfigItem Build(Listed row, int level, int cost) => new()
    {
        id = $"{row.id}{level:00}",
        loc_name = row.loc_name,
        building_id = row.id,
        building_level = level,
        unlock_level = row.unlock_level,
        unlock_area_id = row.unlock_area_id,
        display_order = row.display_order,
        from = level == 1 ? 1 : 2,
        construct_time = ConstructTime(row, level),
        cost = [new(ItemTypeConfig.CurrencyFood, cost)],
        unlock_cost = [new(ItemTypeConfig.Diamond, Math.Min(5000, (cost + 249) / 250))],
        unlock_rewards = IsFactory(row) && level == 1 ? [new(FactoryReward(row), 1)] : [],
        visual_id = $"{row.visual}_Lv{level:00}",
        enable = row.enable,
        bonus = [new(ItemTypeConfig.Exp, 0)],
    };

    /// <summary>
    /// A factory's time doubles with each level from the second: 1800, then 3600, and 14400 at
    /// level 5. The listed time counts only for a factory's first level and for other buildings.
    /// </summary>
    private static int ConstructTime(Listed row, int level) =>
        IsFactory(row) && level > 1 ? 1800 << (level - 2) : row.construct_time;

    private static bool IsFactory(Listed row) => row.type == (int)BuildingType.FACTORY;

    /// <summary>The plain and the deluxe factory of one food bring the same.</summary>
    private static string FactoryReward(Listed row)
    {
        // A last digit of 0 means the tenth factory; taken as 0 it would lead to 202300. So 1001
        // and 1006 both give 202301, and 1005 and 1010 both give 202305.
        int number = row.id[^1] == '0' ? 10 : row.id[^1] - '0';
        return $"{202301 + ((number - 1) % 5)}";
    }

    /// <summary>
    /// The first line of Building.tsv names these members, so renaming one means changing the file
    /// too.
    /// </summary>
    private sealed class Listed
    {
        public string id { get; init; } = "";

        public string name { get; init; } = "";

        public int type { get; init; }

        public List<int> cap_level { get; init; } = [];

        public string loc_name { get; init; } = "";

        public string visual { get; init; } = "";

        public int unlock_level { get; init; }

        public int unlock_area_id { get; init; }

        public int display_order { get; init; }

        public bool enable { get; init; }

        public int construct_time { get; init; }

        public List<int> costs { get; init; } = [];
    }
}
