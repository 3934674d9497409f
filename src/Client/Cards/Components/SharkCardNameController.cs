namespace ZOLT;

/// <summary>The name of the shark or the species.</summary>
public sealed class SharkCardNameController : SharkCardComponentController
{
    /// <summary>Shows the species also on the cards of the player's sharks.</summary>
    public bool NamesSpecies { get; set; }

    /// <remarks>A species that is only announced keeps its name to itself.</remarks>
    protected override void OnInit() =>
        Face.Title = fishData is { } fish && !NamesSpecies ? SharkNames.Of(fish) : Breed is { } breed ? SharkNames.Of(breed) : "";
}
