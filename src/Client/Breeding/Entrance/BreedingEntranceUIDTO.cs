using ZOLT.Client;

namespace ZOLT;

/// <summary>Opens the choice of a pair.</summary>
/// <param name="breedingRoomID">The room.</param>
/// <param name="from">Where the player comes from, for tracking; <see cref="House"/> when the room itself was tapped.</param>
/// <param name="state">Whether the pair is still to be chosen.</param>
/// <param name="defaultParentsBreedIDs">The pair that the player has in mind, or null.</param>
public sealed record BreedingEntranceUIDTO(string breedingRoomID, string from, BreedingEntranceUIDTO.State state, string[]? defaultParentsBreedIDs)
{
    public const string House = "breeding_house";

    public enum State
    {
        Choosing = 0,
        WaitingHelp = 1,
        WaitingWorldWideHelp = 2,
    }
}

public static class BreedingEntranceUIDTOConverter
{
    /// <summary>A room that waits for a parent shows its own pair.</summary>
    /// <exception cref="InvalidOperationException">The room is at its wheel, or further.</exception>
    public static BreedingEntranceUIDTO UpdateData(string breedingRoomID, string from, string[]? defaultParentsBreedIDs) =>
        DataManager.BreedingStatuses!.Find(breedingRoomID) switch
        {
            null or { state: BreedingState.NULL or BreedingState.CHOOSING } =>
                new(breedingRoomID, from, BreedingEntranceUIDTO.State.Choosing, defaultParentsBreedIDs),
            { state: BreedingState.WAITING_HELP } session => new(
                breedingRoomID,
                from,
                session.type == BreedingType.Clan ? BreedingEntranceUIDTO.State.WaitingHelp : BreedingEntranceUIDTO.State.WaitingWorldWideHelp,
                [.. session.parents_breed]),
            _ => throw new InvalidOperationException("This UI should not be opened."),
        };
}
