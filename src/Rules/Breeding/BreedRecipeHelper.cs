namespace ZOLT;

/// <summary>The odds of a recipe's three outcomes: parent A, parent B and the child.</summary>
public static class BreedRecipeHelper
{
    /// <summary>The species of an outcome; null beyond the third.</summary>
    public static string? GetSharkByIndex(BreedRecipe recipe, int index) => index switch
    {
        0 or 1 => recipe.Parents[index],
        2 => recipe.Child,
        _ => null,
    };

    public static bool IsEqual(BreedRecipe recipe, BreedRecipe other) =>
        recipe.Child == other.Child && recipe.Parents.SequenceEqual(other.Parents);

    /// <summary>Whole percentages that add up to 100; each parent keeps at least one.</summary>
    /// <param name="increase">Points that the child gains, at the cost of parent B.</param>
    public static int[] ComputePossibility(BreedRecipe recipe, int increase = 0)
    {
        int child = recipe.Possibility + increase;
        int parentA = (100 - recipe.Possibility) / 2;
        int parentB = 100 - parentA - child;
        parentA = Math.Max(1, parentA);
        parentB = Math.Max(1, parentB);
        return [parentA, parentB, 100 - parentA - parentB];
    }

    /// <summary>The three species; null where the tables lack one.</summary>
    public static Breed?[] GetChildren(BreedRepository breedRepository, BreedRecipe recipe) =>
        [.. Enumerable.Range(0, 3).Select(index => breedRepository.Find<Breed>(GetSharkByIndex(recipe, index)!))];
}
