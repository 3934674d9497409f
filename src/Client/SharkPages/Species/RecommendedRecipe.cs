using ZOLT.Client;

namespace ZOLT;

/// <summary>Which pair to suggest for a child, and which pairs the player has. Young sharks count as parents.</summary>
public sealed class RecommendedRecipe(string childID)
{
    public IBreedGettable Breed => DataManager.Breeds.Get<IBreedGettable>(childID);

    public static List<BreedRecipe> FindRecipesWithUnlockedParents(List<BreedRecipe> sources) => sources.FindAll(
        static recipe => recipe.Parents.All(static parent => DataManager.Breeds.Get<IBreedGettable>(parent).IsUnlocked(DataManager.PlayerData!)));

    /// <summary>The first that the tables recommend.</summary>
    /// <exception cref="BreedRecipeNotExistException">They recommend none.</exception>
    public BreedRecipe Get() => Find() ?? throw new BreedRecipeNotExistException(childID);

    /// <summary>The first that the tables recommend; null when they recommend none, as for some species of events.</summary>
    public BreedRecipe? Find() => GetUnavailableRecipes().Find(static recipe => recipe.Recommended);

    /// <summary>Those for which the player has both parents.</summary>
    public List<BreedRecipe> GetAvailableRecipes() =>
        Breed.GetAvailableRecipes(DataManager.GameConfigCollection, DataManager.PlayerData!, true, BreedingHelper.GetBreedingEvent(childID));

    /// <summary>Those for which the player has one.</summary>
    public List<BreedRecipe> GetAvailableSocialRecipes() => BreedCollectionHelper.GetAvailableSocialRecipes(
        DataManager.GameConfigCollection, DataManager.PlayerData!, childID, true, BreedingHelper.GetBreedingEvent(childID));

    /// <summary>All recipes of the child, whatever the player has.</summary>
    public List<BreedRecipe> GetUnavailableRecipes() => DataManager.BreedRecipes.GetRecipes(childID, BreedingHelper.GetBreedingEvent(childID));
}
