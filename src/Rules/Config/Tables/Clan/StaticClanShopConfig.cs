/*
 * Makes one shop row for each giant food, so a row with a base_item_id added to Food.tsv appears
 * here too.
 */
namespace ZOLT;

public sealed class StaticClanShopConfig : ClanShopConfig, IBuiltInTable
{
    public StaticClanShopConfig()
    {
        elements = [.. StaticFoodConfig.GiantFoods.Select(id => new ClanShopConfigItem { item_id = id })];
        configKey = nameof(GameConfigKey.ClanShop);
    }
}
