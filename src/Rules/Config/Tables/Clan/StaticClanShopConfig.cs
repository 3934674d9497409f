namespace ZOLT;

public sealed class StaticClanShopConfig : ClanShopConfig, IBuiltInTable
{
    private static readonly string[] GiantFoods = ["501012", "501022", "501032", "501042", "501052"];

    public StaticClanShopConfig()
    {
        elements = [.. GiantFoods.Select(id => new ClanShopConfigItem { item_id = id })];
        configKey = nameof(GameConfigKey.ClanShop);
    }
}
