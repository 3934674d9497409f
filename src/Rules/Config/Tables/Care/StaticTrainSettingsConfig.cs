/*
 * Holds two training deductions in one settings record, under the key TrainingSettings rather than
 * the class's own name.
 */
namespace ZOLT;

public sealed class StaticTrainSettingsConfig : TrainSettingsConfig, IBuiltInTable
{
    public StaticTrainSettingsConfig()
    {
        settings = new() { premium_training_deduction = 10, month_sub__training_deduction = 10 };
        configKey = nameof(GameConfigKey.TrainingSettings);
    }
}
