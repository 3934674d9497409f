namespace ZOLT;

/// <summary>A family of the book.</summary>
/// <param name="breeds">Its cards, in the book's order.</param>
/// <param name="OnSharkSelected">Hears the species of a card that the player chooses.</param>
public sealed record SharkPediaFamilyData(int familyID, List<SharkPediaCardData> breeds, Action<string> OnSharkSelected);

/// <summary>A species of the book. It outlives its card, which is used for others when it leaves the screen.</summary>
public sealed class SharkPediaCardData(string breedId)
{
    public string breedId { get; } = breedId;

    public bool selected { get; set; }
}
