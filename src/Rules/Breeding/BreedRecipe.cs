namespace ZOLT;

/// <summary>Which two species give which third.</summary>
/// <param name="Parents">The two parent species; their order is the recipe's own.</param>
/// <param name="Possibility">The child's odds in percent, before anything raises them.</param>
public sealed record BreedRecipe(string[] Parents, string Child, bool Recommended, bool ForEvent, int Possibility);
