using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>Looks into the table of prosperity rewards.</summary>
public static class ProsperityHelper
{
    /// <summary>Whether the rewards of a row are there to choose one of them: all boosts, or all sea animals.</summary>
    public static bool IsChoice(GameConfigCollection configs, ProsperityRewardConfigItem row)
    {
        List<Item> rewards = row.rewards.ConvertAll(configs.GetItemFactory().SpawnItem);
        return rewards.Count > 1
            && (rewards.TrueForAll(static reward => reward is ProduceBoostItem) || rewards.TrueForAll(static reward => reward is SeaAnimalItem));
    }

    /// <summary>The rewards of a row that are of one kind, such as boosts or sea animals.</summary>
    /// <exception cref="KeyNotFoundException">There is no such row.</exception>
    public static List<T> GetRewards<T>(GameConfigCollection configs, int prosperityRewardId)
        where T : Item =>
        configs.GetProsperityRewardConfig().Get(prosperityRewardId) is { } row
            ? [.. row.rewards.Select(configs.GetItemFactory().SpawnItem).OfType<T>()]
            : throw new KeyNotFoundException($"There is no prosperity reward {prosperityRewardId}.");
}
