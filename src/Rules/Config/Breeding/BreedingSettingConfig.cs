/*
 * Gives access to the breeding settings: single values come from one settings element, prices and
 * discounts from lists read by position, and raise weights from rows found by star. The lists
 * count differently: price factors start at 0, while recycle prices and skip discounts start at 1
 * and are shifted down by one. They also end differently: past the last entry a price factor stays
 * at its last value, a discount becomes 0 and a recycle price throws.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Limits, delays and prices of breeding.</summary>
[GameConfig("BreedingSettings")]
public class BreedingSettingConfig : GameConfigBase
{
    [GameConfigItem("settings")]
    protected BreedingSettingConfigElement settings = new();

    [GameConfigItem("star_weights")]
    protected List<BreedingSettingConfigStarWeight> star_weights = [];

    /// <summary>
    /// Percent; the position is the number of times passed in, starting at 0.
    /// </summary>
    [GameConfigItem("price_factors")]
    protected List<int> price_factors = [];

    /// <summary>
    /// One price per star, with one star at position 0.
    /// </summary>
    [GameConfigItem("recycle_basic_prices")]
    protected List<int> recycle_basic_prices = [];

    /// <summary>
    /// Percent; position 0 belongs to the first skip of the day, and skips beyond the list get no
    /// discount.
    /// </summary>
    [GameConfigItem("duplicated_time_discounts")]
    protected List<int> duplicated_time_discounts = [];

    private readonly RowIndex<int, BreedingSettingConfigStarWeight> weightsByStar = new(row => row.star);

    public int LendSharkLimit => settings.shark_per_day;

    /// <summary>
    /// The base of how many breedings may be given up a day; <see cref="BreedingSettingConfigElement.give_up_limit_sub_bonus"/> comes on
    /// top. No rule applies it: giving up is free.
    /// </summary>
    public int GiveUpLimit => settings.give_up_limit;

    public int PremiumBreedingBonusPercentage => settings.premium_breeding_bonus_percentage;

    /// <summary>Percent by which every breeding is shorter.</summary>
    public int BreedingTimeReductionPercentage => settings.month_sub_breeding_bonus_percentage;

    /// <summary>
    /// Seconds. This and the AI lending time read the social settings, while their WorldWide
    /// counterparts read the world ones, so the two kinds of borrowing are tuned separately.
    /// </summary>
    public int BorrowSharkExpireTime => settings.social_breeding_expire_time;

    public int WorldWideBorrowSharkExpireTime => settings.world_breeding_expire_time;

    public int AILendSharkMinTime => settings.social_breeding_ai_lending_time;

    public int WorldWideAIlendSharkTime => settings.world_breeding_ai_lending_time;

    /// <summary>What lending a shark of <paramref name="star"/> stars brings.</summary>
    public int GetLendSharkRewardItemID(int star) => settings.GetLendSharkRewardItemID(star);

    /// <summary>
    /// Null when no row has this star, so check the result before asking it for proportions.
    /// </summary>
    public BreedingSettingConfigStarWeight? GetIncreasePossibilityStarWeight(int star) =>
        weightsByStar.Find(star_weights, star);

    /// <summary>
    /// Turns the stored percent into a multiplier. With entries 100, 150 and 200, times 1 gives
    /// 1.5, and times 7 is held at index 2 and gives 2.0. The list needs at least one entry and
    /// times must not be negative, or the index is out of range.
    /// </summary>
    public float GetIncreasePossibilityPriceFactor(int times) =>
        price_factors[Math.Min(times, price_factors.Count - 1)] / 100f;

    /// <summary>
    /// Star 3 reads index 2. A star below 1 or above the number of prices throws instead of giving
    /// a default.
    /// </summary>
    public int GetRecycleBasicPrice(int star) => recycle_basic_prices[star - 1];

    /// <summary>Percent off the price of the day's <paramref name="skipTimes"/>-th skip, counted from 1.</summary>
    public int GetSkippingDuplicatedSharkDiscount(int skipTimes) =>
        skipTimes > duplicated_time_discounts.Count ? 0 : duplicated_time_discounts[skipTimes - 1];
}

/// <remarks>Times are in seconds.</remarks>
[SerializableDataClass]
public sealed class BreedingSettingConfigElement : SerializableDataBase
{
    [SerializableDataField("shark_per_day")]
    public int shark_per_day { get; init; }

    [SerializableDataField("reward_for_star1")]
    public int reward_for_star1 { get; init; }

    [SerializableDataField("reward_for_star2")]
    public int reward_for_star2 { get; init; }

    [SerializableDataField("reward_for_star3")]
    public int reward_for_star3 { get; init; }

    [SerializableDataField("reward_for_star4")]
    public int reward_for_star4 { get; init; }

    [SerializableDataField("reward_for_star5")]
    public int reward_for_star5 { get; init; }

    [SerializableDataField("give_up_limit")]
    public int give_up_limit { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("give_up_limit_sub_bonus")]
    public int give_up_limit_sub_bonus { get; init; }

    [SerializableDataField("premium_breeding_bonus_percentage")]
    public int premium_breeding_bonus_percentage { get; init; }

    [SerializableDataField("month_sub_breeding_bonus_percentage")]
    public int month_sub_breeding_bonus_percentage { get; init; }

    [SerializableDataField("social_breeding_expire_time")]
    public int social_breeding_expire_time { get; init; }

    [SerializableDataField("social_breeding_ai_lending_time")]
    public int social_breeding_ai_lending_time { get; init; }

    [SerializableDataField("world_breeding_expire_time")]
    public int world_breeding_expire_time { get; init; }

    [SerializableDataField("world_breeding_ai_lending_time")]
    public int world_breeding_ai_lending_time { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("short_breeding_time_for_star1")]
    public int short_breeding_time_for_star1 { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("short_breeding_time_for_star2")]
    public int short_breeding_time_for_star2 { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("short_breeding_time_for_star3")]
    public int short_breeding_time_for_star3 { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("short_breeding_time_for_star4")]
    public int short_breeding_time_for_star4 { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("short_breeding_time_for_star5")]
    public int short_breeding_time_for_star5 { get; init; }

    /// <summary>
    /// Each star has its own field, so a sixth star needs a new field and a new case here. Until
    /// then any star outside 1 to 5 throws, which keeps a bad value from passing as an item id.
    /// </summary>
    public int GetLendSharkRewardItemID(int star) => star switch
    {
        1 => reward_for_star1,
        2 => reward_for_star2,
        3 => reward_for_star3,
        4 => reward_for_star4,
        5 => reward_for_star5,
        _ => throw new ArgumentOutOfRangeException(nameof(star), star, "A shark has 1 to 5 stars."),
    };
}

/// <summary>How far each raise of a wheel slot goes, for an outcome of this star.</summary>
[SerializableDataClass]
public sealed class BreedingSettingConfigStarWeight : SerializableDataBase
{
    [SerializableDataField("star")]
    public int star { get; init; }

    /// <summary>
    /// Order matters: a raise is addressed by its index here. The values are relative and need not
    /// add up to 100.
    /// </summary>
    [SerializableDataField("weights")]
    public List<int> weights { get; init; } = [];

    /// <summary>
    /// Valid indexes for GetProportion run from 0 to one below this.
    /// </summary>
    public int WeightCount => weights.Count;

    /// <summary>
    /// Added up afresh on each read, in whole numbers. It is returned as float so that the division
    /// in GetProportion keeps its fraction.
    /// </summary>
    public float Sum
    {
        get
        {
            int sum = 0;
            foreach (int weight in weights)
            {
                sum += weight;
            }

            return sum;
        }
    }

    /// <summary>
    /// The share of the whole that one raise covers: weights 1, 3 and 4 sum to 8, so index 1 gives
    /// 0.375. The shares of a row add up to about 1, provided that the sum is not 0.
    /// </summary>
    public float GetProportion(int index) => weights[index] / Sum;
}
