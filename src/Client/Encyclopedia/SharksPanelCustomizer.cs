namespace ZOLT;

/// <summary>What the page of all sharks opens with. Calls chain.</summary>
public sealed class SharksPanelCustomizer
{
    private Category category;
    private string? breedID;

    public enum Category
    {
        SHARK_LIST,
        SHARK_PEDIA,
    }

    /// <summary>Opens on the player's sharks.</summary>
    public SharksPanelCustomizer Shark() => Set(ref category, Category.SHARK_LIST);

    /// <summary>Opens on the book of all species.</summary>
    public SharksPanelCustomizer Pedia() => Set(ref category, Category.SHARK_PEDIA);

    /// <summary>The species to which the book opens.</summary>
    public SharksPanelCustomizer Default(string species) => Set(ref breedID, species);

    public Category GetCategory() => category;

    public string? GetBreedID() => breedID;

    private SharksPanelCustomizer Set<T>(ref T member, T value)
    {
        member = value;
        return this;
    }
}
