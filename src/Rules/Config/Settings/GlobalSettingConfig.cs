/*
 * Exposes one row of mixed limits, costs and bonuses as read-only numbers. The row is a single
 * element and not a list, so there is no key to look up: a property of GlobalSettingConfig passes
 * on a column of GlobalSettingConfigElement, unchanged and unchecked. Columns without such a
 * property stay inside, because settings is protected. A new column therefore needs a field in the
 * element and, to be read from outside, a property in the config.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Numbers that no other table owns.</summary>
[GameConfig("GlobalSettings")]
public class GlobalSettingConfig : GameConfigBase
{
    /// <summary>
    /// Starts as a new row, so the properties return 0 instead of failing on null as long as no
    /// values have been set.
    /// </summary>
    [GameConfigItem("settings")]
    protected GlobalSettingConfigElement settings = new();

    /// <summary>
    /// The column's name does not say which ads it limits; chests, feeding and the gacha have
    /// columns of their own.
    /// </summary>
    public int ProduceAdsExtraBonusDailyLimit => settings.ads_limit_per_day;

    public int ChestAdsExtraBonusDailyLimit => settings.ads_chest_limit_per_day;

    public int FreeAdsFeedingDailyLimit => settings.ads_feed_limit_per_day;

    /// <summary>
    /// Food for one feeding ad, not for the day; the number of ads is limited apart, by
    /// FreeAdsFeedingDailyLimit.
    /// </summary>
    public int FreeAdsFeedingFoodAmount => settings.ads_feed_reward_per_time;

    /// <summary>
    /// A daily limit like FreeAdsFeedingDailyLimit, though the name leaves that out.
    /// </summary>
    public int WinGachaAds => settings.ads_win_gacha_limit_per_day;

    /// <summary>Percent off the price of an upgrade.</summary>
    public int BuildingUpgradeCostSubBonus => settings.building_upgrade_cost_sub_bonus;

    /// <summary>Diamonds for having a sea animal harvest all food factories.</summary>
    public int SeaAnimalHarvestCost => settings.sea_animal_harvest_cost;

    /// <summary>Shorter waits than these minutes are skipped for nothing.</summary>
    public int FreeSkipM => settings.free_skip_m;

    /// <summary>Diamonds for skipping ten minutes.</summary>
    public int SkipCostPer10M => settings.skip_cost_per_10m;
}

/// <summary>
/// The setters are init-only, so code that holds the row cannot assign new numbers to it.
/// </summary>
[SerializableDataClass]
public sealed class GlobalSettingConfigElement : SerializableDataBase
{
    [SerializableDataField("ads_limit_per_day")]
    public int ads_limit_per_day { get; init; }

    [SerializableDataField("ads_chest_limit_per_day")]
    public int ads_chest_limit_per_day { get; init; }

    [SerializableDataField("ads_feed_limit_per_day")]
    public int ads_feed_limit_per_day { get; init; }

    [SerializableDataField("ads_feed_reward_per_time")]
    public int ads_feed_reward_per_time { get; init; }

    [SerializableDataField("building_upgrade_cost_sub_bonus")]
    public int building_upgrade_cost_sub_bonus { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("shark_recycle_exchange_ratio")]
    public int shark_recycle_exchange_ratio { get; init; }

    [SerializableDataField("sea_animal_harvest_cost")]
    public int sea_animal_harvest_cost { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("sea_animal_harvest_percentage1")]
    public int sea_animal_harvest_percentage1 { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("sea_animal_harvest_percentage2")]
    public int sea_animal_harvest_percentage2 { get; init; }

    [SerializableDataField("ads_win_gacha_limit_per_day")]
    public int ads_win_gacha_limit_per_day { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("sell_fish_reward_item_id")]
    public string sell_fish_reward_item_id { get; init; } = "";

    /// <summary>
    /// Counted in minutes, whereas skip_cost_per_10m is a price for ten of them.
    /// </summary>
    [SerializableDataField("free_skip_m")]
    public int free_skip_m { get; init; }

    [SerializableDataField("skip_cost_per_10m")]
    public int skip_cost_per_10m { get; init; }
}
