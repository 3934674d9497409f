/*
 * Reads the training cost rows from TrainCost.tsv, in the file's order.
 */
namespace ZOLT;

public sealed class StaticTrainCostConfig : TrainCostConfig, IBuiltInTable
{
    public StaticTrainCostConfig()
    {
        elements = BuiltInRows.Read<TrainCostConfigItem>("TrainCost");
        configKey = nameof(GameConfigKey.TrainCost);
    }
}
