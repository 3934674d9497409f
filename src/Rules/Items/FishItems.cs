namespace ZOLT;

/// <summary>A new shark.</summary>
public sealed class FishItem : IdentifiableItem
{
    public string BreedId { get; set; } = "";

    public int Level { get; set; }

    public string FishName { get; set; } = "";
}

/// <summary>Experience for one shark of the player's.</summary>
public sealed class FishExpItem : IdentifiableItem
{
    /// <summary>The shark's uid; null when the item names none.</summary>
    public string? SharkId { get; set; }
}
