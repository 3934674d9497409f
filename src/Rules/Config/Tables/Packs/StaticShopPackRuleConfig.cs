/*
 * Computes the player level for each of 24 steps: 10, 13, 16, 19, 22 for the first five, then 24,
 * 26 and so on up to 60.
 */
namespace ZOLT;

/// <remarks>Patches in content/server/tables change some of its values.</remarks>
public sealed class StaticShopPackRuleConfig : ShopPackRuleConfig, IBuiltInTable
{
    public StaticShopPackRuleConfig()
    {
        level = [.. Enumerable.Range(1, 24).Select(index => new ShopPackRuleElementConfig
        {
            index = index,
            player_level = index <= 5 ? 7 + (3 * index) : 12 + (2 * index),
        })];
        configKey = nameof(GameConfigKey.ShopPackRule);
    }
}
