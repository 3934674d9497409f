/*
 * Supplies the global settings as fixed values, all set in the constructor together with the key
 * of the table.
 */
namespace ZOLT;

/// <remarks>Patches in content/server/tables change some of its values.</remarks>
public sealed class StaticGlobalSettingConfig : GlobalSettingConfig, IBuiltInTable
{
    public StaticGlobalSettingConfig()
    {
        // A setting left out of this initializer keeps the default that its own class gives it.
        settings = new()
        {
            ads_limit_per_day = 10,
            ads_chest_limit_per_day = 5,
            ads_feed_limit_per_day = 10,
            ads_feed_reward_per_time = 60,
            building_upgrade_cost_sub_bonus = 10,
            shark_recycle_exchange_ratio = 80,
            sea_animal_harvest_cost = 1,
            sea_animal_harvest_percentage1 = 50,
            sea_animal_harvest_percentage2 = 10,
            ads_win_gacha_limit_per_day = 1,
            sell_fish_reward_item_id = ItemTypeConfig.SocialPoint,
            free_skip_m = 5,
            skip_cost_per_10m = 1,
        };
        // The key is the name of the enum member, so renaming the member changes the key too.
        configKey = nameof(GameConfigKey.GlobalSettings);
    }
}
