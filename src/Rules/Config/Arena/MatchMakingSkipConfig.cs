using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>What refusing an opponent costs, by how many the player refused that day.</summary>
[GameConfig("MatchmakingSkipCost")]
public class MatchMakingSkipConfig : GameConfigBase
{
    [GameConfigItem("skip_costs")]
    protected List<MatchMakingSkipCostConfigElement> skipCosts = [];

    private readonly RowIndex<int, MatchMakingSkipCostConfigElement> byNumber = new(row => row.retry_time);

    /// <summary>Free refusals a day; none when the table has no free row.</summary>
    public int GetMaxFreeCount() => skipCosts.FindLast(row => row.costs is [{ amount: 0 }, ..])?.retry_time ?? 0;

    /// <summary>The price of the day's <paramref name="retryTime"/>-th refusal; beyond the table, its last price.</summary>
    public List<ItemDesc> GetCost(int retryTime) =>
        (byNumber.Find(skipCosts, retryTime) ?? skipCosts.LastOrDefault())?.costs ?? [];
}

[SerializableDataClass]
public sealed class MatchMakingSkipCostConfigElement : SerializableDataBase
{
    /// <summary>Counted from 1.</summary>
    [SerializableDataField("retry_time")]
    public int retry_time { get; init; }

    /// <summary>The first entry counts.</summary>
    [SerializableDataField("costs")]
    public List<ItemDesc> costs { get; init; } = [];
}
