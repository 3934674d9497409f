/*
 * Binds an item to the species that BreedId names; before that, or with an empty id, the star is 0
 * and the visual id empty.
 */
namespace ZOLT;

/// <summary>A species for the player's encyclopedia.</summary>
public sealed class BreedItem : ConvertibleItem
{
    private Breed? breed;

    public string BreedId { get; set; } = "";

    public int GetBreedStar() => breed?.Star ?? 0;

    protected override void ResolveGameConfigCollection()
    {
        if (BreedId.Length > 0)
        {
            // Throws for an id that is not a Breed, such as a ComingSoonBreed.
            breed = GameConfigCollection.GetBreedRepository().Get<Breed>(BreedId);
        }
    }

    protected override string GetVisualId() => breed?.VisualId ?? "";
}
