using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>A wish of a shark, with what it costs and brings.</summary>
public abstract class ReefRequestInstance(ReefRequestData data, GameConfigCollection gameConfigCollection)
{
    public ReefRequestData RawData => data;

    protected GameConfigCollection GameConfigCollection => gameConfigCollection;

    /// <summary>Seconds. An expired request stays open until the next refresh.</summary>
    public int GetLeftTime(long now) => (int)Math.Clamp(data.startTime + data.duration - now, 0, int.MaxValue);

    public abstract List<Item> GetCost();

    public abstract void Claim(ItemActionContext itemActionContext);
}

/// <summary>Food lifts the shark to the next level.</summary>
public sealed class ReefRequestInstanceLevelUp(ReefRequestDataLevelUp data, GameConfigCollection gameConfigCollection)
    : ReefRequestInstance(data, gameConfigCollection)
{
    public ReefRequestDataLevelUp Data => data;

    public override List<Item> GetCost() =>
        [GameConfigCollection.GetItemFactory().SpawnItem(data.foodId, data.foodAmount)];

    /// <summary>Gives what the shark lacks, and nothing to one that is gone or has risen by itself.</summary>
    public override void Claim(ItemActionContext itemActionContext)
    {
        if (itemActionContext.PlayerData.GetFishes().Get(data.fishId) is { } shark && shark.Level < data.targetLevel)
        {
            ItemCommandService.Produce(itemActionContext, ItemTypeConfig.SharkExp, shark.MissingExp, shark.Id);
        }
    }
}

/// <summary>A video opens the shark's chest.</summary>
public sealed class ReefRequestInstanceWatchAds(ReefRequestDataWatchAds data, GameConfigCollection gameConfigCollection)
    : ReefRequestInstance(data, gameConfigCollection)
{
    public ReefRequestDataWatchAds Data => data;

    /// <summary>The row whose rewards the chest holds; null when the tables no longer have it.</summary>
    public ReefRequestConfigElement? Config { get; } =
        gameConfigCollection.GetReefRequestConfig().Quests.Find(row => row.quest_id == data.questId);

    public override List<Item> GetCost() => [];

    public override void Claim(ItemActionContext itemActionContext) =>
        RewardsProduceHelper.UnPackRewards(itemActionContext, Config?.rewards ?? []);
}
