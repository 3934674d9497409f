/*
 * Loads the time cost table from the built-in rows named "TimeCost" when constructed.
 */
namespace ZOLT;

public sealed class StaticTimeCostConfig : TimeCostConfig, IBuiltInTable
{
    public StaticTimeCostConfig()
    {
        elements = BuiltInRows.Read<TimeCostConfigItem>("TimeCost");
        configKey = nameof(GameConfigKey.TimeCost);
    }
}
