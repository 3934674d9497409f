using ZOLT.Client;

namespace ZOLT;

/// <summary>Leads from anywhere in the game to the breeding of a species.</summary>
public static class GoBreedingHelper
{
    /// <inheritdoc cref="GoBreedingStrategy.GetBreedingRoomID"/>
    public static string? GetBreedingRoomID(string breedID) => GoBreedingStrategy.GetBreedingRoomID(breedID);

    public static bool InBreeding(string breedID) => GetBreedingRoomID(breedID) is not null;

    /// <summary>The player could breed the species now.</summary>
    public static bool CanOpenUI(string breedID) => CreateStrategy(breedID).CanGo();

    /// <summary>Opens a free room with the species' parents chosen, or says why not.</summary>
    /// <param name="breedID">The species.</param>
    /// <param name="from">Where the player comes from, for tracking.</param>
    public static void OpenUI(string breedID, string from) => CreateStrategy(breedID).Go(from);

    /// <summary>Shows the room in which a species is on its way.</summary>
    public static void GoToBreedingRoom(string breedID) => CreateStrategy(breedID).GoToBreedingRoom();

    /// <summary>Takes the first recipe for which the player has both parents.</summary>
    /// <remarks>A species for which the tables recommend no pair, as after its event, gets a way without parents.</remarks>
    public static GoBreedingStrategy CreateStrategy(string breedID)
    {
        RecommendedRecipe recipes = new(breedID);
        return recipes.GetAvailableRecipes() is [var first, ..]
            ? new GoNomarlBreedingStrategy(first)
            : new DefaultGoBreedingStrategy(recipes.Find() ?? new([], breedID, Recommended: false, ForEvent: false, 0));
    }

    /// <summary>The recipes whose parents the player has both unlocked.</summary>
    public static List<BreedRecipe> SelectSocialBreedingRecipesWithProperParents(List<BreedRecipe> recipes) =>
        recipes.FindAll(static recipe => recipe.Parents.All(DataManager.BreedCollections!.IsUnlocked));
}
