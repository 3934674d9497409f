/*
 * Presents a step's rewards to the cards that show them, as items, buildings or recipes. The base
 * class copies no state but reads it from the step at each call, so a card refreshed after a claim
 * sees the new state.
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>A reward of a step of the player's way. It is as far as the step is.</summary>
public abstract class ProsperityRewardDisaplayable(ProsperityListItemData prosperityData) : IRewardDisplayable
{
    public bool IsClaimed() => prosperityData.state == ProsperityListItemData.State.Claimed;

    public bool IsClaimable() => prosperityData.state == ProsperityListItemData.State.Claimable;

    public bool IsLocked() => prosperityData.state == ProsperityListItemData.State.Lock;
}

public sealed class ProsperityItemRewardDisplayable(ProsperityListItemData prosperityData, Item item)
    : ProsperityRewardDisaplayable(prosperityData), IItemRewardDisplayable
{
    public Item GetItem() => item;
}

public sealed class ProsperityBuildingRewardDisplayable(ProsperityListItemData prosperityData, string buildingId, bool isFirst)
    : ProsperityRewardDisaplayable(prosperityData), IBuildingRewardDisplayable
{
    /// <summary>
    /// RewardListGenerator passes true for a level's NewElemets and false for its PlusElemets.
    /// </summary>
    public bool IsFirst => isFirst;

    public string GetBuildingID() => buildingId;
}

public sealed class ProsperityRecipeRewardDisplayable(ProsperityListItemData prosperityData, string breedId)
    : ProsperityRewardDisaplayable(prosperityData), IRecipeRewardDisplayable
{
    public string GetBreedID() => breedId;

    /// <summary>
    /// Asks the player's fishes and not the step, so the answer does not depend on whether the step
    /// is locked or claimed.
    /// </summary>
    public bool IsOwned() => DataManager.Fishes!.OwnsBreed(breedId);

    /// <summary>Two sharks of the player could be the parents.</summary>
    public bool IsBreedable() => DataManager.Breeds.Get<IBreedGettable>(breedId)
        .CanBeBred(DataManager.GameConfigCollection, DataManager.PlayerData!, breedingEvent: null);
}
