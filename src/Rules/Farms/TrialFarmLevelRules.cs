using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.TrialFarm;

/// <summary>The section's land can still go deeper.</summary>
public sealed class UnlockTrialFarmLevelMaxLevelSpecification(GameConfigCollection gameConfigCollection, PlayerData playerData)
    : GameDataSpecification<string>(gameConfigCollection, playerData)
{
    public override bool IsSatisfiedBy(string sectionId) =>
        PlayerData.GetTrialFarm().GetLandLevel(sectionId) < PlayerData.GetTrialFarm().GetLevelAmount(sectionId);
}

/// <summary>The section's land has made enough since its last level.</summary>
/// <remarks>What waits to be harvested counts: whoever goes deeper harvests first.</remarks>
public sealed class UnlockTrialFarmLevelCostSpecification(
    GameConfigCollection gameConfigCollection, PlayerData playerData, long time)
    : GameDataSpecification<string>(gameConfigCollection, playerData)
{
    /// <summary>Null before the first level, which is free.</summary>
    public ItemDesc? GetFullCost(string sectionId)
    {
        int level = PlayerData.GetTrialFarm().GetLandLevel(sectionId);
        return level < 1 ? null : PlayerData.GetTrialFarm().GetUnlockCost(sectionId, level);
    }

    /// <summary>How much of an item the land has made since its last level.</summary>
    public long GetProgress(string sectionId, string itemId)
    {
        TrialFarmProxy farm = PlayerData.GetTrialFarm();
        long harvested = farm.GetResources(sectionId).Find(made => made.id == itemId)?.amount ?? 0;
        Item? waiting = farm.IslandProducing(sectionId) ? TrialFarmHarvest.GetProduct(PlayerData, sectionId, time) : null;
        return waiting?.ItemId == itemId ? harvested + waiting.Amount : harvested;
    }

    public override bool IsSatisfiedBy(string sectionId) =>
        GetFullCost(sectionId) is not { } cost || GetProgress(sectionId, cost.id) >= cost.amount;
}

/// <summary>What a slot asks of a species.</summary>
public sealed class UnlockTrialFarmSlotBreedSpecification(GameConfigCollection gameConfigCollection)
{
    public bool IsSatisfiedBy(TrialFarmConfigElementSlot slot, string breedId) =>
        gameConfigCollection.GetBreedRepository().Find<Breed>(breedId) is { } breed
        && (string.IsNullOrEmpty(slot.breed_id) || slot.breed_id == breedId)
        && (breed.Star > slot.breed_star || (breed.Star == slot.breed_star && breed.StarQuality >= slot.breed_quality))
        && (string.IsNullOrEmpty(slot.breed_type) || slot.breed_type == breed.SharkClass);
}

/// <summary>What a slot asks of one of the player's sharks. No shark farms on two lands.</summary>
public sealed class UnlockTrialFarmSlotSharkSpecification(GameConfigCollection gameConfigCollection, PlayerData playerData)
{
    private readonly UnlockTrialFarmSlotBreedSpecification breedRule = new(gameConfigCollection);

    public bool IsSatisfiedBy(string sectionId, TrialFarmConfigElementSlot slot, string? sharkId) =>
        playerData.GetFishes().Get(sharkId) is { } shark
        && shark.Level >= slot.breed_level
        && breedRule.IsSatisfiedBy(slot, shark.BreedId)
        && !playerData.GetTrialFarm().GetFarmersElsewhere(sectionId).Contains(shark.Id);
}
