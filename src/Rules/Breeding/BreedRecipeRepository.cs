using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>Finds recipes. While a breeding event runs, those that it has take the place of the ordinary ones.</summary>
/// <remarks>An event is named by its id; null is none. It offers each player one species: for others it is not named.</remarks>
[GameConfigDerivative("BreedRecipeRepository")]
public sealed class BreedRecipeRepository : GameConfigDerivative
{
    private List<BreedRecipe> recipes = [];
    private List<BreedRecipe> eventRecipes = [];

    public override void ResolveFromGameConfig()
    {
        BreedConfig breeds = GameConfigCollection.GetBreedConfig();
        recipes = GameConfigCollection.GetBreedRecipeConfig().Recipes.ConvertAll(CreateRecipe);
        eventRecipes = GameConfigCollection.GetEventBreedRecipeConfig().Recipes.ConvertAll(row => CreateRecipe(row, breeds));
    }

    public bool HasRecipe(string[] parents, string? currentEvent = null) => Find(parents, currentEvent) is not null;

    public bool HasEventRecipe(string[] parents) => eventRecipes.Exists(recipe => Matches(recipe, parents));

    /// <summary>The recipe of two parents, in either order.</summary>
    /// <exception cref="BreedRecipeNotExistException">They have none.</exception>
    public BreedRecipe GetRecipe(string[] parents, string? currentEvent) =>
        Find(parents, currentEvent) ?? throw new BreedRecipeNotExistException(string.Concat(parents));

    /// <summary>The recipes that give a child.</summary>
    public List<BreedRecipe> GetRecipes(string child, string? currentEvent = null) =>
        Select(recipe => recipe.Child == child, currentEvent);

    /// <summary>The recipes in which a species is a parent.</summary>
    public List<BreedRecipe> GetRecipesContainingParent(string parent, string? currentEvent) =>
        Select(recipe => recipe.Parents.Contains(parent), currentEvent);

    private static BreedRecipe CreateRecipe(BreedRecipeConfigItem row) =>
        new([.. row.parents], row.breed_id, row.recommended, ForEvent: false, row.possibility);

    /// <remarks>Event rows name species by tag; an unknown tag matches nothing.</remarks>
    private static BreedRecipe CreateRecipe(EventBreedRecipeConfigItem row, BreedConfig breeds)
    {
        string BreedOf(string tag) => breeds.FindConfigWithBreedingTag(tag).FirstOrDefault()?.breed_id ?? "";
        return new BreedRecipe(
            [BreedOf(row.parent1), BreedOf(row.parent2)], BreedOf(row.child), Recommended: true, ForEvent: true, row.possibility);
    }

    private static bool Matches(BreedRecipe recipe, string[] parents) =>
        recipe.Parents.SequenceEqual(parents) || recipe.Parents.SequenceEqual(parents.Reverse());

    private BreedRecipe? Find(string[] parents, string? currentEvent) =>
        (currentEvent is null ? null : eventRecipes.Find(recipe => Matches(recipe, parents))) ?? recipes.Find(recipe => Matches(recipe, parents));

    private List<BreedRecipe> Select(Predicate<BreedRecipe> condition, string? currentEvent) =>
        currentEvent is not null && eventRecipes.FindAll(condition) is { Count: > 0 } found ? found : recipes.FindAll(condition);
}

public static class BreedRecipeRepositoryExtension
{
    public static BreedRecipeRepository GetBreedRecipeRepository(this GameConfigCollection collection) =>
        (BreedRecipeRepository)collection.GetDerivative("BreedRecipeRepository");
}
