using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>Looks into the table of prosperity rewards.</summary>
public static class ProsperityHelper
{
    /// <summary>The rewards of a row that are of one kind, such as boosts or sea animals.</summary>
    /// <exception cref="KeyNotFoundException">There is no such row.</exception>
    public static List<T> GetRewards<T>(GameConfigCollection configs, int prosperityRewardId)
        where T : Item =>
        configs.GetProsperityRewardConfig().Get(prosperityRewardId) is { } row
            ? [.. row.rewards.Select(configs.GetItemFactory().SpawnItem).OfType<T>()]
            : throw new KeyNotFoundException($"There is no prosperity reward {prosperityRewardId}.");
}
