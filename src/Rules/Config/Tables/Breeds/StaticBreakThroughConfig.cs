/*
 * Makes 15 rows, three qualities for each of five stars. The top level follows the star alone: 300
 * for three stars, whatever the quality.
 */
namespace ZOLT;

public sealed class StaticBreakThroughConfig : BreakThroughConfig, IBuiltInTable
{
    public StaticBreakThroughConfig()
    {
        elements = [];
        for (int star = 1; star <= 5; star++)
        {
            for (int quality = 1; quality <= 3; quality++)
            {
                elements.Add(new() { quality = quality, star = star, top_level = 100 * star, factor = 100 });
            }
        }

        configKey = nameof(GameConfigKey.BreakThrough);
    }
}
