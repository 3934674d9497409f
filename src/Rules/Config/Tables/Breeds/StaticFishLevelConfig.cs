namespace ZOLT;

public sealed class StaticFishLevelConfig : FishLevelConfig, IBuiltInTable
{
    private const int TopLevel = 500;

    public StaticFishLevelConfig()
    {
        elements = new(TopLevel);
        long exp = 300;
        for (int level = 1; level <= TopLevel; level++)
        {
            if (level > 1)
            {
                exp = exp * GrowthPercent(level) / 100;
            }

            elements.Add(new() { level = level, max_exp = exp, produce_rate = 1000L * level << Math.Min(level / 100, 4) });
        }

        configKey = nameof(GameConfigKey.FishLevel);
    }

    /// <summary>The last step to a star's top level costs double or more, except that of four stars.</summary>
    private static int GrowthPercent(int level) => level switch
    {
        99 => 300,
        199 or 299 or 499 => 200,
        (>= 150 and <= 198) or (>= 250 and <= 298) => 103,
        _ => 102,
    };
}
