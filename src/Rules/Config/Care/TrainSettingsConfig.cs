using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>How much shorter a training in a deluxe room is.</summary>
[GameConfig("TrainingSettings")]
public class TrainSettingsConfig : GameConfigBase
{
    [GameConfigItem("settings")]
    protected TrainSettingsConfigElement settings = new();

    /// <summary>Percent off every training.</summary>
    public int TrainingDeduction => settings.month_sub__training_deduction;

    /// <summary>Percent of the duration that remains in a deluxe room.</summary>
    public int GetDurationPercent() => 100 - settings.premium_training_deduction;
}

[SerializableDataClass]
public sealed class TrainSettingsConfigElement : SerializableDataBase
{
    /// <summary>Percent off in a deluxe room.</summary>
    [SerializableDataField("premium_training_deduction")]
    public int premium_training_deduction { get; init; }

    /// <summary>Percent off everywhere.</summary>
    [SerializableDataField("month_sub__training_deduction")]
    public int month_sub__training_deduction { get; init; }
}
