namespace ZOLT;

public sealed class StaticFoodConfig : FoodConfig, IBuiltInTable
{
    public StaticFoodConfig()
    {
        elements = BuiltInRows.Read<FoodConfigItem>("Food");
        configKey = nameof(GameConfigKey.Food);
    }
}
