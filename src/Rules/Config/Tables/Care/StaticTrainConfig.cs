/*
 * Gives each of the four skill levels its training time in seconds, from 14400 for four hours to
 * 43200 for twelve.
 */
namespace ZOLT;

/// <remarks>Patches in content/server/tables change some of its values.</remarks>
public sealed class StaticTrainConfig : TrainConfig, IBuiltInTable
{
    private const int Hour = 3600;

    public StaticTrainConfig()
    {
        elements =
        [
            new() { skillLevel = 1, duration = 4 * Hour },
            new() { skillLevel = 2, duration = 6 * Hour },
            new() { skillLevel = 3, duration = 8 * Hour },
            new() { skillLevel = 4, duration = 12 * Hour },
        ];
        configKey = nameof(GameConfigKey.Train);
    }
}
