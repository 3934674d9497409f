/*
 * Supplies fixed rewards and daily limits for prey. The order of items matters: GetExpPack takes
 * the first, and GetCurrencyPack(2) gives "203302".
 */
namespace ZOLT;

public sealed class StaticFrogmanSettingConfig : FrogmanSettingConfig, IBuiltInTable
{
    public StaticFrogmanSettingConfig()
    {
        settings = new()
        {
            items = [new(ItemTypeConfig.Exp, 0), new("203301", 1), new("203302", 1), new("203303", 1)],
            limit_exp_per_day = 0,
            limit_sc_per_day = 5000,
            limit_hc_per_day = 5,
        };
        configKey = nameof(GameConfigKey.FrogmanSettings);
    }
}
