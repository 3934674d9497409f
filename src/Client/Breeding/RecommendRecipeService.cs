using ZOLT.Client;

namespace ZOLT;

/// <summary>What one recommendation knows, and the pairs that it has sorted by how much the player needs their child.</summary>
public sealed class RecommendRecipeServiceContext
{
    public string? breedingEventName { get; set; }

    /// <summary>The species that the running event offers.</summary>
    public string? eventBreedID { get; set; }

    public List<string> questTargetBreedIDs { get; set; } = [];

    public List<string> inBreedingChildren { get; set; } = [];

    public List<BreedRecipe> eventBreeds { get; } = [];

    public List<BreedRecipe> questBreeds { get; } = [];

    public List<BreedRecipe> normalBreeds { get; } = [];

    /// <summary>The player lacks a parent.</summary>
    public List<BreedRecipe> unbreedableBreeds { get; } = [];

    public List<BreedRecipe> lockedBreeds { get; } = [];

    public List<BreedRecipe> ownedBreeds { get; } = [];

    public List<BreedRecipe> inBreedingBreeds { get; } = [];
}

/// <summary>Chooses which pairs a breeding room suggests, and in which order.</summary>
public static class RecommendRecipeService
{
    /// <summary>The parents of species that the player lacks: what is asked for first, what can't be bred last, cheap before dear.</summary>
    public static List<string[]> Compute(RecommendRecipeServiceContext context, string? breedingEventName, string? eventBreedID)
    {
        (context.breedingEventName, context.eventBreedID) = (breedingEventName, eventBreedID);
        context.inBreedingChildren = BreedingHelper.GetBusyBreedingRooms().ConvertAll(static room => BreedingHelper.GetTarget(room).Id);
        context.questTargetBreedIDs =
            [.. DataManager.MilestoneQuest!.GetByType(MilestoneQuestConfig.Type.HAVE_SHARK_OF_BREED).Select(static quest => quest.Param1)];
        foreach (BreedRecipe recipe in CacheRecipes())
        {
            AddRecipeToContainer(CheckOnePair(context, recipe), recipe);
        }

        List<BreedRecipe>[] offered = [context.eventBreeds, context.questBreeds, context.normalBreeds, context.unbreedableBreeds, context.lockedBreeds];
        return [.. offered.SelectMany(SortResult).Select(static recipe => recipe.Parents)];
    }

    /// <summary>The children of those pairs, without an event, that the player can be told how to unlock.</summary>
    public static IEnumerable<string> GetChildren() => Compute(new RecommendRecipeServiceContext(), null, null)
        .Select(static pair => DataManager.BreedRecipes.GetRecipe(pair, null).Child)
        .Where(static child => BreedUnlockFilter.SelectBreeding(child).Count > 0);

    /// <remarks>A row that names an unknown species is passed over.</remarks>
    private static IEnumerable<BreedRecipe> CacheRecipes() => DataManager.ConfigBreedRecipe.Recipes
        .Where(static row => row.parents.Append(row.breed_id).All(static id => DataManager.Breeds.Find<Breed>(id) is not null))
        .Select(static row => new BreedRecipe([.. row.parents], row.breed_id, row.recommended, ForEvent: false, row.possibility));

    private static List<BreedRecipe> CheckOnePair(RecommendRecipeServiceContext context, BreedRecipe recipe) =>
        DataManager.Fishes!.OwnsBreed(recipe.Child) ? context.ownedBreeds
        : context.inBreedingChildren.Contains(recipe.Child) ? context.inBreedingBreeds
        : !BreedingHelper.IsUnlocked(recipe.Child) ? context.lockedBreeds
        : !recipe.Parents.All(DataManager.Fishes.OwnsBreed) ? context.unbreedableBreeds
        : recipe.Child == context.eventBreedID ? context.eventBreeds
        : context.questTargetBreedIDs.Contains(recipe.Child) ? context.questBreeds
        : context.normalBreeds;

    /// <summary>Of the pairs for one child the one with the fewest stars stays.</summary>
    private static void AddRecipeToContainer(List<BreedRecipe> container, BreedRecipe newRecipe)
    {
        BreedRecipe? rival = container.Find(recipe => recipe.Child == newRecipe.Child);
        if (rival is null || (ComputerRecipeStar(newRecipe) < ComputerRecipeStar(rival) && container.Remove(rival)))
        {
            container.Add(newRecipe);
        }
    }

    private static int ComputerRecipeStar(BreedRecipe recipe) => recipe.Parents.Sum(static parent => DataManager.Breeds.Get<Breed>(parent).Star);

    private static IEnumerable<BreedRecipe> SortResult(List<BreedRecipe> container) => container
        .OrderBy(static recipe => DataManager.Breeds.Get<Breed>(recipe.Child).GetBreedingCost().Amount)
        .ThenBy(static recipe => recipe.Child, StringComparer.Ordinal);
}
