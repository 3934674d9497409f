/*
 * Loads the breeding costs from the built-in rows named BreedCost when constructed.
 */
namespace ZOLT;

public sealed class StaticBreedCostConfig : BreedCostConfig, IBuiltInTable
{
    public StaticBreedCostConfig()
    {
        elements = BuiltInRows.Read<BreedCostConfigItem>("BreedCost");
        configKey = nameof(GameConfigKey.BreedCost);
    }
}
