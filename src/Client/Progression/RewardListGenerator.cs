namespace ZOLT;

/// <summary>Shows what a player level brings as a row of rewards: species, buildings, then things.</summary>
public static class RewardListGenerator
{
    /// <summary>The rewards in the order in which they are shown. Chests are opened elsewhere and have no place here.</summary>
    /// <param name="level">The level.</param>
    /// <param name="given">What the player has got for it, which may differ from what it promises.</param>
    public static IEnumerable<IRewardDisplayable> RewardsOf(ProsperityListItemDataUnlock level, IEnumerable<Item>? given = null)
    {
        Item[] items = [.. given ?? level.rewards.OfType<PlayerLevelUpRewardItem>().SelectMany(static reward => reward.Items)];
        PlayerLevelUpRewardBuilding[] buildings = [.. level.rewards.OfType<PlayerLevelUpRewardBuilding>()];
        return
        [
            .. items.OfType<BreedItem>().Select(static item => item.BreedId)
                .Union(level.rewards.OfType<PlayerLevelUpRewardBreed>().SelectMany(static reward => reward.Breeds).Select(static breed => breed.Id))
                .Select(breedId => new ProsperityRecipeRewardDisplayable(level, breedId)),
            .. buildings.SelectMany(static reward => reward.NewElemets).Select(id => new ProsperityBuildingRewardDisplayable(level, id, isFirst: true)),
            .. buildings.SelectMany(static reward => reward.PlusElemets).Select(id => new ProsperityBuildingRewardDisplayable(level, id, isFirst: false)),
            .. items.OfType<SeaAnimalItem>().Cast<Item>().Concat(items.OfType<Currency>()).Concat(items.OfType<Food>())
                .Select(item => new ProsperityItemRewardDisplayable(level, item)),
        ];
    }
}
