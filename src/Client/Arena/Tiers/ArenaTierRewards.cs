/*
 * Gives reward views the item or species to draw, together with a claim state worked out from the
 * player's tier and the last tier entered. The state is computed at each call, so it follows the
 * player's data without being stored.
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>A reward that waits where a tier begins.</summary>
public abstract class ArenaTierRewardDisaplayable(int tier) : IRewardDisplayable
{
    public virtual bool IsClaimed() => DataManager.Arena!.EnteredTier >= tier;

    /// <summary>
    /// The tier must be both the player's own and the next to enter: with Tier 4 and EnteredTier 3,
    /// tier 4 qualifies.
    /// </summary>
    public virtual bool IsClaimable() => tier == DataManager.Arena!.Tier && tier == DataManager.Arena.EnteredTier + 1;

    public virtual bool IsLocked() => !IsClaimed() && !IsClaimable();
}

/// <summary>The right to breed a species.</summary>
public sealed class ArenaTierRecipeRewardDisplayable(int tier, string breedID) : ArenaTierRewardDisaplayable(tier), IRecipeRewardDisplayable
{
    public string GetBreedID() => breedID;

    public bool IsOwned() => true;

    public bool IsBreedable() => true;
}

public sealed class ArenaTierItemRewardDisplayable(int tier, Item item) : ArenaTierRewardDisaplayable(tier), IItemRewardDisplayable
{
    public Item GetItem() => item;
}
