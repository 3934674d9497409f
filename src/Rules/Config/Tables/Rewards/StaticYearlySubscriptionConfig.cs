/*
 * Fills the yearly subscription table from a fixed list of item ids. The constructor turns each id
 * into one reward holding a single item, in list order, so reordering the ids reorders the
 * rewards.
 */
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

[SerializableDataClass]
public sealed class StaticYearlySubscriptionConfig : YearlySubscriptionConfig, IBuiltInTable
{
    public StaticYearlySubscriptionConfig()
    {
        string[] sharks =
        [
            "301116", "301319", "301323", "301216", "301320", "301123",
            "301316", "301119", "301223", "301217", "301122", "301225",
        ];
        linear_rewards = [.. sharks.Select(shark => new YearlySubscriptionReward { rewards = [new ItemDesc(shark, 1)] })];
        configKey = "YearlySubscription";
    }
}
