/*
 * Sets the general numbers of breeding in one constructor: limits, star rewards, bonuses, times,
 * weights and prices. The values are written out here and not read from built-in rows. Columns
 * that end in star1 to star5 repeat one setting per star, so a change to the rule for stars
 * touches five of them.
 */
namespace ZOLT;

public sealed class StaticBreedingSettingConfig : BreedingSettingConfig, IBuiltInTable
{
    public StaticBreedingSettingConfig()
    {
        settings = new()
        {
            shark_per_day = 5,
            reward_for_star1 = 202461,
            reward_for_star2 = 202462,
            reward_for_star3 = 202463,
            reward_for_star4 = 202464,
            reward_for_star5 = 202465,
            give_up_limit = 2,
            give_up_limit_sub_bonus = 3,
            premium_breeding_bonus_percentage = 5,
            month_sub_breeding_bonus_percentage = 10,
            social_breeding_expire_time = 1200,
            social_breeding_ai_lending_time = 300,
            world_breeding_expire_time = 1200,
            world_breeding_ai_lending_time = 600,
            short_breeding_time_for_star1 = 300,
            short_breeding_time_for_star2 = 900,
            short_breeding_time_for_star3 = 1800,
            short_breeding_time_for_star4 = 1800,
            short_breeding_time_for_star5 = 1800,
        };
        // The rows differ in length, from two weights for star 1 to four for stars 4 and 5, so a
        // reader must go by the length of the row.
        star_weights =
        [
            new() { star = 1, weights = [10, 17] },
            new() { star = 2, weights = [10, 15, 25] },
            new() { star = 3, weights = [15, 25, 35] },
            new() { star = 4, weights = [10, 15, 25, 36] },
            new() { star = 5, weights = [10, 18, 27, 35] },
        ];
        price_factors = [100, 100, 100, 100];
        recycle_basic_prices = [10, 30, 64, 128, 200];
        duplicated_time_discounts = [30, 40, 50];
        configKey = nameof(GameConfigKey.BreedingSettings);
    }
}
