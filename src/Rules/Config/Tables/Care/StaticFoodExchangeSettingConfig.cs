/*
 * Holds the two food exchange numbers in a single settings record instead of a list of rows.
 */
namespace ZOLT;

public sealed class StaticFoodExchangeSettingConfig : FoodExchangeSettingConfig, IBuiltInTable
{
    public StaticFoodExchangeSettingConfig()
    {
        settings = new() { exchange_rate = 50, extra_exchange_sub_bonus = 10 };
        configKey = nameof(GameConfigKey.FoodExchangeSettings);
    }
}
