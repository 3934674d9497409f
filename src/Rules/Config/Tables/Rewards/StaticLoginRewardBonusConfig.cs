/*
 * Defines two login bonuses that pay diamonds, one sum at once and a smaller one daily.
 */
namespace ZOLT;

/// <remarks>Patches in content/server/tables change some of its values.</remarks>
public sealed class StaticLoginRewardBonusConfig : LoginRewardBonusConfig, IBuiltInTable
{
    public StaticLoginRewardBonusConfig()
    {
        // The first runs 30 days with 50 at once and 15 daily, the second 15 days with 200 and 20.
        elements = [Diamonds("216000", 30, 50, 15), Diamonds("216001", 15, 200, 20)];
        configKey = nameof(GameConfigKey.LoginRewardBonus);
    }

    private static LoginRewardBonusConfigItem Diamonds(string id, int days, long atOnce, long daily) => new()
    {
        id = id,
        duration_days = days,
        items = [new ItemDesc(ItemTypeConfig.Diamond, atOnce)],
        daily_item = [new ItemDesc(ItemTypeConfig.Diamond, daily)],
    };
}
