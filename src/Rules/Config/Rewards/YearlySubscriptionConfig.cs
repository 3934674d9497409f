using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The rewards of a yearly subscription, one after the other.</summary>
/// <remarks>
/// The game's set does not hold this table, so it is declared as a plain record: with a key of its own, every
/// collection would hold it, and the login would sign it.
/// </remarks>
[SerializableDataClass]
public class YearlySubscriptionConfig : GameConfigBase
{
    [GameConfigItem("linear_rewards")]
    protected List<YearlySubscriptionReward> linear_rewards = [];

    public List<ItemDesc> GetRewardsByIndex(int i) => linear_rewards[i].rewards;
}

[SerializableDataClass]
public sealed class YearlySubscriptionReward : SerializableDataBase
{
    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];
}
