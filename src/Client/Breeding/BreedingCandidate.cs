using ZOLT.Client;

namespace ZOLT;

/// <summary>Two species that could breed, and the three that could come of it.</summary>
/// <remarks>Parents stand in the recipe's order, whoever names them: the wheel and the records count them so.</remarks>
public sealed class BreedingCandidate(BreedRecipe recipe)
{
    /// <exception cref="BreedRecipeNotExistException">The two have no recipe.</exception>
    public BreedingCandidate(IEnumerable<string> parentBreedIds, string? breedingEvent)
        : this(DataManager.BreedRecipes.GetRecipe([.. parentBreedIds], breedingEvent))
    {
    }

    public BreedRecipe Recipe => recipe;

    /// <summary>The player has a shark of each parent species.</summary>
    public bool AreParentsAvailable => recipe.Parents.All(DataManager.Fishes!.OwnsBreed);

    /// <summary>The parent species to borrow: the one that the player lacks, when there is a shark of the other.</summary>
    public string? BreedToBorrow => recipe.Parents.Where(static parent => !DataManager.Fishes!.OwnsBreed(parent)).ToList() is [var only] ? only : null;

    public Breed GetParent(int index) => DataManager.Breeds.Get<Breed>(recipe.Parents[index]);

    /// <summary>An outcome: 0 and 1 for the parents, 2 for the child.</summary>
    public Breed GetCandidate(int index) => DataManager.Breeds.Get<Breed>(BreedRecipeHelper.GetSharkByIndex(recipe, index)!);

    /// <summary>The child.</summary>
    public Breed GetTarget() => GetCandidate(2);
}
