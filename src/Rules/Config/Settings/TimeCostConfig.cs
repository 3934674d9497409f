using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>A curve of what waiting times are worth in diamonds.</summary>
[GameConfig("TimeCost")]
public class TimeCostConfig : GameConfigWithElement<TimeCostConfigItem>
{
    /// <summary>The price of waiting <paramref name="timeMinute"/> minutes; beyond the curve it begins again.</summary>
    /// <exception cref="InvalidOperationException">The curve has no length, so that no number of turns would cover the time.</exception>
    public int ComputeCost(int timeMinute)
    {
        int cost = 0;
        TimeCostConfigItem last = elements[^1];
        while (timeMinute > last.time_minute)
        {
            if (last.time_minute <= 0)
            {
                throw new InvalidOperationException("The last waiting time of the price curve must be above 0.");
            }

            cost += last.cost_hc;
            timeMinute -= last.time_minute;
        }

        return cost + CostOnCurve(timeMinute);
    }

    private int CostOnCurve(int timeMinute)
    {
        int next = elements.FindIndex(row => row.time_minute >= timeMinute);
        if (next == 0)
        {
            return 0;
        }

        TimeCostConfigItem from = elements[next - 1];
        TimeCostConfigItem to = elements[next];
        float share = (float)(timeMinute - from.time_minute) / (to.time_minute - from.time_minute);
        return (int)((share * (to.cost_hc - from.cost_hc)) + from.cost_hc);
    }
}

[SerializableDataClass]
public sealed class TimeCostConfigItem : SerializableDataBase
{
    [SerializableDataField("time_minute")]
    public int time_minute { get; init; }

    /// <summary>Diamonds.</summary>
    [SerializableDataField("cost_hc")]
    public int cost_hc { get; init; }
}
