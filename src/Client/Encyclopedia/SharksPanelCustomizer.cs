namespace ZOLT;

/// <summary>What the page of all sharks opens with.</summary>
/// <param name="category">The tab.</param>
/// <param name="breedID">The species to which the shark book opens.</param>
public sealed record SharksPanelCustomizer(SharksPanelCustomizer.Category category = SharksPanelCustomizer.Category.SHARK_LIST, string? breedID = null)
{
    public enum Category
    {
        SHARK_LIST,
        SHARK_PEDIA,
    }
}
