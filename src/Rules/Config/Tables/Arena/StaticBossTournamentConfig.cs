/*
 * Builds a tournament of 50 fights with its rewards, bosses, rank prizes and breed bonuses when it
 * is constructed. One loop makes a reward row and a boss row per fight; Reward counts fights from
 * 0, while Boss counts levels from 1. A second loop asks RankChests for the prize of a rank. The
 * bonus and ban lists are written out.
 */
namespace ZOLT;

/// <remarks>Patches in content/server/tables change some of its values.</remarks>
public sealed class StaticBossTournamentConfig : BossTournamentConfig, IBuiltInTable
{
    /// <summary>
    /// RewardsByThree covers the first 45 fights and LastRewards the remaining 5, so raising this
    /// number needs more rows in one of them; otherwise Reward reads past the end.
    /// </summary>
    private const int Fights = 50;

    /// <summary>What three fights in a row pay: coins, food and social points.</summary>
    private static readonly (int Coins, string Food, int FoodAmount, int SocialPoints)[] RewardsByThree =
    [
        (200, "501011", 200, 5),
        (200, "501021", 200, 8),
        (300, "501031", 300, 10),
        (400, "501041", 400, 10),
        (400, "501051", 400, 10),
        (500, "501012", 1, 12),
        (600, "501022", 1, 14),
        (700, "501032", 1, 16),
        (800, "501042", 1, 18),
        (900, "501052", 1, 20),
        (1000, "501012", 2, 24),
        (2000, "501022", 2, 30),
        (4000, "501032", 2, 36),
        (6000, "501042", 2, 40),
        (10000, "501052", 2, 50),
    ];

    private static readonly string[] LastRewards = StaticFoodConfig.GiantFoods;

    public StaticBossTournamentConfig()
    {
        for (int fight = 0; fight < Fights; fight++)
        {
            int level = fight + 1;
            progression_rewards2.Add(new() { level = level, rewards = [Reward(fight)] });
            (int area, string boss) = Boss(level);
            boss_table.Add(new() { level = level, area_id = area, spot_id = 3, breed = boss });
        }

        // Rank 51 is the one row that reaches the last case of RankChests, and gets 1 chest.
        for (int rank = 1; rank <= 51; rank++)
        {
            leaderboard_rewards.Add(new() { rank = rank, rewards = [new("203010", RankChests(rank))] });
        }

        breed_bonus =
        [
            Bonus("200013", 20), Bonus("200014", 20), Bonus("300031", 20),
            Bonus("300006", 50), Bonus("200025", 50), Bonus("100030", 50),
        ];
        banned_breed =
        [
            "200003", "300003", "100005", "100009", "100010", "200010", "100015", "100023",
            "200018", "300015", "100006", "300016", "200002", "100016", "200016",
        ];
        configKey = nameof(GameConfigKey.BossTournament);
    }

    /// <summary>
    /// Fight 4, which is level 5, takes row 4 / 3 = 1 with remainder 1, so it pays 200 of food
    /// 501021. Fight 45 lies past the 15 rows and pays five of LastRewards[0].
    /// </summary>
    private static ItemDesc Reward(int fight)
    {
        if (fight >= 3 * RewardsByThree.Length)
        {
            return new(LastRewards[fight - (3 * RewardsByThree.Length)], 5);
        }

        var row = RewardsByThree[fight / 3];
        return (fight % 3) switch
        {
            0 => new(ItemTypeConfig.Coin, row.Coins),
            1 => new(row.Food, row.FoodAmount),
            _ => new(ItemTypeConfig.SocialPoint, row.SocialPoints),
        };
    }

    /// <summary>
    /// The first four bosses hold five levels each; the fifth keeps levels 21 to 50.
    /// </summary>
    private static (int Area, string Boss) Boss(int level) => level switch
    {
        <= 5 => (1, "700001"),
        <= 10 => (9, "700002"),
        <= 15 => (12, "700003"),
        <= 20 => (10, "700004"),
        _ => (8, "700005"),
    };

    private static int RankChests(int rank) => rank switch
    {
        1 => 20,
        2 => 10,
        3 => 8,
        <= 10 => 5,
        <= 20 => 4,
        <= 30 => 3,
        <= 50 => 2,
        _ => 1,
    };

    /// <summary>
    /// The percentage is kept only as part of the bonus name, such as
    /// PASSIVE_BOSSFIGHT_ATKUP_20PERCENT.
    /// </summary>
    private static BossFightBreedBonusConfigElement Bonus(string breed, int percent) =>
        new() { breed_id = breed, bonus = $"PASSIVE_BOSSFIGHT_ATKUP_{percent}PERCENT" };
}
