namespace ZOLT;

/// <summary>What the player's shark book says of a species.</summary>
/// <param name="IsComingSoon">It is only announced.</param>
/// <param name="Breedable">The player has sharks of both parent species.</param>
/// <param name="IsNew">Unlocked or found, and not looked at yet.</param>
/// <param name="IsFound">A secret species shows itself once its family is complete; all others are found from the beginning.</param>
/// <param name="IsHidden">Secret until it is unlocked.</param>
public sealed record BreedStatus(bool IsComingSoon, bool IsOwned, bool IsUnlocked, bool Breedable, bool IsNew, bool IsFound, bool IsHidden);
