using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Level caps of a grade, with the growth that passing each of them brings.</summary>
[GameConfig("BreakThrough")]
public class BreakThroughConfig : GameConfigWithElement<BreakThroughConfigItem>
{
    public List<BreakThroughConfigItem> GetConfigWithQuality(int star, int starQuality) =>
        elements.FindAll(row => row.star == star && row.quality == starQuality);

    /// <summary>How much stronger all the caps that a shark of this level has reached make it.</summary>
    public float ComputeFactor(int star, int starQuality, int level)
    {
        float factor = 1f;
        foreach (BreakThroughConfigItem row in GetConfigWithQuality(star, starQuality).Where(row => row.top_level <= level))
        {
            factor *= row.factor / 100f;
        }

        return factor;
    }

    /// <summary>The highest cap that a shark of this level has reached, 0 below the first.</summary>
    public int GetLastBreakLevel(int star, int starQuality, int level)
    {
        int last = 0;
        foreach (BreakThroughConfigItem row in elements)
        {
            if (row.star == star && row.quality == starQuality && row.top_level <= level)
            {
                last = Math.Max(last, row.top_level);
            }
        }

        return last;
    }

    /// <summary>The level that no shark of this grade passes.</summary>
    public int GetMaxBreakLevel(int star, int starQuality) => GetLastBreakLevel(star, starQuality, int.MaxValue);
}

[SerializableDataClass]
public sealed class BreakThroughConfigItem : SerializableDataBase
{
    [SerializableDataField("quality")]
    public int quality { get; init; }

    [SerializableDataField("star")]
    public int star { get; init; }

    [SerializableDataField("top_level")]
    public int top_level { get; init; }

    /// <summary>Percent.</summary>
    [SerializableDataField("factor")]
    public int factor { get; init; }
}
