namespace ZOLT;

/// <summary>Opens the choice of a pair.</summary>
/// <param name="breedingRoomID">The room.</param>
/// <param name="from">Where the player comes from, for tracking; <see cref="House"/> when the room itself was tapped.</param>
/// <param name="defaultParentsBreedIDs">The pair that the player has in mind, or null.</param>
public sealed record BreedingEntranceUIDTO(
    string breedingRoomID, string from = BreedingEntranceUIDTO.House, string[]? defaultParentsBreedIDs = null)
{
    public const string House = "breeding_house";
}
