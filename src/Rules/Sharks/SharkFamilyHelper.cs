/*
 * Measures a player's progress in a family of sharks and finds the hidden species that is ready to
 * be revealed. All methods start from the family's breed list in the tables; ordinary species
 * count by ownership, while hidden ones are revealed by unlock state.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>How complete a family of sharks is.</summary>
public static class SharkFamilyHelper
{
    public static IReadOnlyList<string> BreedIds(FishFamilyData family, GameConfigCollection configs) =>
        configs.GetFishFamilyRepository().GetFamilyBreeds(family.familyID);

    /// <summary>
    /// Counts species, not sharks: two sharks of one species add one.
    /// </summary>
    public static int OwnedCount(FishFamilyData family, PlayerData playerData, GameConfigCollection configs) =>
        BreedIds(family, configs).Count(breedId => playerData.GetFishes().OwnsBreed(breedId));

    /// <summary>
    /// Hidden species count too, and a family without breeds is complete.
    /// </summary>
    public static bool IsCompleteCollected(FishFamilyData family, PlayerData playerData, GameConfigCollection configs) =>
        OwnedCount(family, playerData, configs) >= BreedIds(family, configs).Count;

    /// <summary>The last secret species that is still locked, once the player owns every ordinary one; else null.</summary>
    public static string? GetBreedIdToReveal(FishFamilyData family, PlayerData playerData, GameConfigCollection configs)
    {
        string? candidate = null;
        foreach (string breedId in BreedIds(family, configs))
        {
            if (!BreedFacade.IsHidenType(configs, breedId))
            {
                // One missing ordinary species ends the search, even if a hidden candidate was
                // already found.
                if (!playerData.GetFishes().OwnsBreed(breedId))
                {
                    return null;
                }
            }
            else if (!playerData.GetBreedCollections().IsUnlocked(breedId))
            {
                // Later finds replace earlier ones: with H1 and H2 both locked the result is H2,
                // and once H2 is unlocked it is H1.
                candidate = breedId;
            }
        }

        return candidate;
    }

    public static bool HasBreedToReveal(FishFamilyData family, PlayerData playerData, GameConfigCollection configs) =>
        GetBreedIdToReveal(family, playerData, configs) is not null;
}
