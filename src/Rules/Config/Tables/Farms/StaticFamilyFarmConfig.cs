/*
 * Reads the family farm rows from FamilyFarm.tsv into farm_fields, not into elements.
 */
namespace ZOLT;

public sealed class StaticFamilyFarmConfig : FamilyFarmConfig, IBuiltInTable
{
    public StaticFamilyFarmConfig()
    {
        farm_fields = BuiltInRows.Read<FamilyFarmConfigElement>("FamilyFarm");
        configKey = nameof(GameConfigKey.FamilyFarm);
    }
}
