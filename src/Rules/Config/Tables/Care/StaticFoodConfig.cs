namespace ZOLT;

public sealed class StaticFoodConfig : FoodConfig, IBuiltInTable
{
    public StaticFoodConfig()
    {
        elements = BuiltInRows.Read<FoodConfigItem>("Food");
        configKey = nameof(GameConfigKey.Food);
    }

    /// <summary>The ids of the giant foods, in the order of the sharks' tastes.</summary>
    public static string[] GiantFoods => [.. BuiltInRows.Read<FoodConfigItem>("Food").Where(static row => row.base_item_id != "").Select(static row => row.id)];
}
