using Dorvane.BaseGame.Core.World;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What the player's shark book says of a species.</summary>
/// <param name="IsComingSoon">It is only announced.</param>
/// <param name="Breedable">The player has both parents.</param>
/// <param name="IsNew">Unlocked or found, and not looked at yet.</param>
/// <param name="IsFound">A secret species shows itself once its family is complete; all others are found from the beginning.</param>
/// <param name="IsHidden">Secret until it is unlocked.</param>
public sealed record BreedStatus(
    bool IsComingSoon, bool IsOwned, bool IsUnlocked, bool Breedable, bool IsNew, bool IsFound, bool IsHidden)
{
    /// <exception cref="BreedNotExistException">There is no such species.</exception>
    public static BreedStatus Of(string breedId)
    {
        if (DataManager.Breeds.GetBreedIdentifiable(breedId) is not IBreedGettable breed)
        {
            return new(IsComingSoon: true, false, false, false, false, IsFound: true, false);
        }

        PlayerData player = DataManager.PlayerData!;
        bool isUnlocked = breed.IsUnlocked(player);
        return new(
            IsComingSoon: false,
            breed.IsOwned(player),
            isUnlocked,
            breed.CanBeBred(DataManager.GameConfigCollection, player, BreedingHelper.GetBreedingEvent()),
            player.GetBreedCollections().IsNew(breedId),
            !breed.IsHidenType || player.GetBreedCollections().IsFound(breedId),
            breed.IsHidenType && !isUnlocked);
    }
}
