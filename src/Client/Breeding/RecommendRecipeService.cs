using ZOLT.Client;

namespace ZOLT;

/// <summary>Chooses which pairs a breeding room suggests, and in which order.</summary>
public static class RecommendRecipeService
{
    private enum Rank
    {
        /// <summary>The running event asks for the species.</summary>
        Event,

        /// <summary>A quest asks for the species.</summary>
        Quest,
        Normal,

        /// <summary>The player lacks a parent.</summary>
        MissingParent,
        Locked,

        /// <summary>The player has the species, or it is on its way.</summary>
        Never,
    }

    /// <summary>The recipes for species that the player lacks, one for each, what can be bred now before what can't.</summary>
    /// <remarks>Locked species come only when nothing else is left, and then only the next one that a player can unlock.</remarks>
    public static List<BreedRecipe> Compute()
    {
        string? eventBreedId = BreedingHelper.GetBreedingEvent() is { } breedingEvent
            ? ExclusiveBreedingEventHelper.GetAvailableBreedID(DataManager.LiveEventData.GetEventWithType(breedingEvent)!, DataManager.PlayerData!)
            : null;
        HashSet<string> onTheWay = [.. BreedingHelper.GetBusyBreedingRooms().Select(static room => DataManager.BreedingStatuses!.Find(room)!.child_breed!)];
        HashSet<string> wanted =
        [
            .. DataManager.MilestoneQuest!.GetByType(MilestoneQuestConfig.Type.HAVE_SHARK_OF_BREED)
                .Select(static quest => quest.Param1),
        ];

        List<(Rank Rank, BreedRecipe Recipe)> ranked =
        [
            .. DataManager.ConfigBreedRecipe.Recipes
                .Select(static row => DataManager.BreedRecipes.GetRecipe([.. row.parents], null))
                .GroupBy(static recipe => recipe.Child)
                .Select(recipes => recipes.MinBy(recipe => (RankOf(recipe), StarsOf(recipe)))!)
                .Select(recipe => (RankOf(recipe), recipe)),
        ];
        List<BreedRecipe> sorted =
        [
            .. ranked.Where(static entry => entry.Rank != Rank.Never)
                .OrderBy(static entry => entry.Rank)
                .ThenBy(static entry => PriceOf(entry.Recipe))
                .ThenBy(static entry => entry.Recipe.Child, StringComparer.Ordinal)
                .Select(static entry => entry.Recipe),
        ];
        List<BreedRecipe> open = sorted.FindAll(static recipe => IsUnlocked(recipe.Child));
        return open.Count > 0
            ? open
            : [.. sorted.Where(static recipe => BreedUnlockFilter.SelectBreeding(recipe.Child).Count > 0).Take(1)];

        Rank RankOf(BreedRecipe recipe) =>
            DataManager.Fishes!.OwnsBreed(recipe.Child) || onTheWay.Contains(recipe.Child) ? Rank.Never
            : !IsUnlocked(recipe.Child) ? Rank.Locked
            : !recipe.Parents.All(DataManager.Fishes.OwnsBreed) ? Rank.MissingParent
            : recipe.Child == eventBreedId ? Rank.Event
            : wanted.Contains(recipe.Child) ? Rank.Quest
            : Rank.Normal;
    }

    private static bool IsUnlocked(string breedId) =>
        BreedFacade.IsUnlocked(DataManager.GameConfigCollection, DataManager.PlayerData!, breedId);

    private static int StarsOf(BreedRecipe recipe) => recipe.Parents.Sum(static parent => DataManager.Breeds.Get<Breed>(parent).Star);

    private static long PriceOf(BreedRecipe recipe) => DataManager.Breeds.Get<Breed>(recipe.Child).GetBreedingCost().Amount;
}
