/*
 * Builds the species table from short built-in rows. The constructor reads the rows into Listed,
 * and Build completes each one: ByStar, ByGrade and ByTier supply the columns that follow from
 * star, quality and tier, further costs come from the breeding minutes, and SkillLadders turns
 * skill names into slots. The species keep the order of the rows.
 */
namespace ZOLT;

/// <remarks>
/// The listed columns are those that no rule gives; star, grade and the tier in the breeding tag give the rest.
/// Patches in content/server/tables change some of its values.
/// </remarks>
public sealed class StaticBreedConfig : BreedConfig, IBuiltInTable
{
    private const string CommonFood = ItemTypeConfig.CurrencyFood;

    public StaticBreedConfig()
    {
        // One instance serves all species, since making it reads the skill rows.
        SkillLadders ladders = new();
        elements = BuiltInRows.Read<Listed>("Breed").ConvertAll(row => Build(row, ladders));
        coming_soon = BuiltInRows.Read<BreedComingSoonConfigItem>("Breed.coming_soon");
        configKey = nameof(GameConfigKey.Breed);
    }

    /// <summary>
    /// A row needs a breeding tag of at least two characters, because the second is the tier, an id
    /// that is not empty, because its first digit sets the class, and skill names that stand in
    /// Breed.skills. Otherwise an indexer throws and the table is not made.
    /// </summary>
    private static BreedConfigItem Build(Listed row, SkillLadders ladders)
    {
        (int weight, int unlockPoints, int recyclePoints) = ByStar(row.star);
        (int minutes, int chancePoints, int chanceDiamonds) = ByGrade(row);
        (int levelUpPoints, int levelUpDiamonds, int broadcast) = ByTier(row.breeding_tag[1]);
        // Breeding for 480 minutes costs 80 social points in the world (480 / 6) and 64 in the
        // clan (960 / 15). The food paid as a reward is 30 percent of the cost, rounded half up,
        // so 125 gives 380 / 10 = 38, but a cost of 100 gives 50. From three stars on, the social
        // points paid are the hours, here 8.
        return new BreedConfigItem
        {
            social_point_unlock_cost = unlockPoints,
            social_point_level_up_cost = levelUpPoints,
            hc_level_up_cost = levelUpDiamonds,
            broadcast_message_tag = broadcast,
            breed_id = row.breed_id,
            breed_name = row.breed_name,
            star = row.star,
            star_quality = row.star_quality,
            breeding_weight = weight,
            breeding_time = minutes,
            breeding_possibility_inc = chancePoints,
            breeding_possibility_cost = chanceDiamonds,
            breeding_cost = new(CommonFood, row.breeding_cost),
            world_breeding_cost = new(ItemTypeConfig.SocialPoint, RoundedUp(minutes, 6)),
            clan_breeding_cost = new(ItemTypeConfig.SocialPoint, RoundedUp(2 * minutes, 15)),
            breeding_tag = row.breeding_tag,
            family_id = row.family_id,
            mesh_id = row.breed_name,
            para_tag = row.breed_id,
            tag = row.breed_id[0] switch { '1' => "Assassin", '2' => "Fighter", _ => "Tank" },
            food = CommonFood,
            training_food = CommonFood,
            adult_age = 1,
            min_size = row.min_size,
            max_size = row.max_size,
            pedia_tag = row.breed_id is "200031" or "300034" ? "3" : "1",
            skill = ladders.Of(row.skills, row.star),
            recycle_revenues = [new(ItemTypeConfig.SocialPoint, recyclePoints)],
            recruit_rewards = [new(ItemTypeConfig.Exp, 50 * row.star)],
            unlock_replace_rewards = [row.unlock_replace_reward],
            breeding_rewards =
            [
                new(CommonFood, row.breeding_cost == 100 ? 50 : ((3 * row.breeding_cost) + 5) / 10),
                new(ItemTypeConfig.SocialPoint, row.star < 3 ? 1 : minutes / 60),
            ],
        };
    }

    /// <summary>
    /// Five stars take the last case. More stars mean a lower weight, a dearer unlock and more
    /// points from recycling.
    /// </summary>
    private static (int Weight, int UnlockPoints, int RecyclePoints) ByStar(int star) => star switch
    {
        1 => (300, 100, 2),
        2 => (200, 250, 3),
        3 => (100, 500, 5),
        4 => (35, 1000, 10),
        _ => (8, 1500, 20),
    };

    /// <summary>
    /// Star and quality together choose the case, and five stars with quality 2 or 3 reach the last
    /// one. Two species depart from their grade: 300013 breeds for 60 minutes instead of 5, and
    /// 200013 has 0 chance points instead of 15.
    /// </summary>
    private static (int Minutes, int ChancePoints, int ChanceDiamonds) ByGrade(Listed row) =>
        (row.star, row.star_quality) switch
        {
            (1, 1) => (5, 40, 2),
            (1, 2) => (row.breed_id == "300013" ? 60 : 5, 40, 3),
            (1, 3) => (90, 40, 3),
            (2, 1) => (180, 25, 6),
            (2, 2) => (240, 25, 7),
            (2, 3) => (360, 25, 8),
            (3, 1) => (480, 20, 11),
            (3, 2) => (600, row.breed_id == "200013" ? 0 : 15, 12),
            (3, 3) => (720, 5, 14),
            (4, 1) => (960, 5, 27),
            (4, 2) => (1200, 2, 32),
            (4, 3) => (1440, 0, 37),
            (5, 1) => (1680, 1, 49),
            _ => (1920, 0, 58),
        };

    /// <summary>
    /// From C on, a level costs far more and the broadcast tag is 1. A letter outside A to D counts
    /// as the highest tier.
    /// </summary>
    private static (int LevelUpPoints, int LevelUpDiamonds, int Broadcast) ByTier(char tier) => tier switch
    {
        'A' => (3, 1, 0),
        'B' => (5, 1, 0),
        'C' => (100, 20, 1),
        'D' => (300, 60, 1),
        _ => (1000, 200, 1),
    };

    /// <summary>
    /// Adding divisor - 1 first lifts any remainder to a whole: 5 minutes by 6 gives 10 / 6 = 1,
    /// where plain division would make it free. This holds for dividends from 0 up.
    /// </summary>
    private static int RoundedUp(int dividend, int divisor) => (dividend + divisor - 1) / divisor;

    private sealed class Listed
    {
        public string breed_id { get; init; } = "";

        public string breed_name { get; init; } = "";

        public string breeding_tag { get; init; } = "";

        public int star { get; init; }

        public int star_quality { get; init; }

        public int family_id { get; init; }

        public int min_size { get; init; }

        public int max_size { get; init; }

        public long breeding_cost { get; init; }

        public ItemDesc unlock_replace_reward { get; init; } = new();

        public List<string> skills { get; init; } = [];
    }
}
