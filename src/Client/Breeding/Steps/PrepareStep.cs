using ZOLT.Client;

namespace ZOLT;

/// <summary>The choice of a pair for a free room.</summary>
public sealed class PrepareStep(string breedingRoomID) : Step(breedingRoomID)
{
    private bool forSocial;
    private string[]? defaultParentsBreedIDs;
    private BreedingCandidates breedingCandidates = new([]);
    private int customizeRecipePageIndex = -1;

    public bool HasDefaultParents => defaultParentsBreedIDs is { Length: > 0 };

    public bool HasCandidate => breedingCandidates.All.Count > 0;

    public bool IsRecommended => breedingCandidates.CurrentIndex == 0;

    /// <summary>The pair that shows; there is one whenever <see cref="HasCandidate"/>.</summary>
    public BreedingCandidate Current => breedingCandidates.Current ?? throw new InvalidOperationException("No pair is chosen");

    /// <summary>That pair can have a child. One that only an event lets breed can't once the event is over.</summary>
    public bool HasRecipe => DataManager.BreedRecipes.HasRecipe(Current.ParentBreedIds, GetBreedingEventID(Current.ParentBreedIds));

    /// <summary>Somebody could lend the first parent of that pair.</summary>
    public bool IsFirstParentBorrowable => forSocial && BreedingHelper.GetBorrowableSharks().Exists(shark => shark.BreedId == Current.GetParent(0).BreedId);

    /// <summary>That pair can breed without help: its child is unlocked, and the player has both parents.</summary>
    public bool CanBreed => Current.AreParentsAvailable && BreedingHelper.IsUnlocked(Current.GetTarget().BreedId);

    /// <summary>The pairs to suggest. A locked child comes only when nothing else is left.</summary>
    public static List<string[]> GetRecommendRecipes()
    {
        string? eventName = BreedingHelper.GetBreedingEvent();
        string? eventBreedID = eventName is null ? null : BreedingHelper.GetEventBreedID(eventName);
        return HandleLocked(RecommendRecipeService.Compute(new RecommendRecipeServiceContext(), eventName, eventBreedID));
    }

    /// <param name="isSocial">The first parent may be borrowed.</param>
    /// <param name="parentsBreedIDs">The pair that the player has in mind, or null.</param>
    public void Init(bool isSocial, string[]? parentsBreedIDs)
    {
        (forSocial, defaultParentsBreedIDs) = (isSocial, parentsBreedIDs);
        GenerateCandidates();
    }

    public void GenerateCandidates()
    {
        List<string[]> pairs = HasDefaultParents && DataManager.BreedRecipes.HasRecipe(defaultParentsBreedIDs!, GetBreedingEventID(defaultParentsBreedIDs!))
            ? [defaultParentsBreedIDs!]
            : GetRecommendRecipes();
        breedingCandidates = new(pairs.ConvertAll(pair => new BreedingCandidate().Init(pair, GetBreedingEventID(pair))));
        customizeRecipePageIndex = pairs.Count;
    }

    public BreedingCandidates GetBreedingCandidates() => breedingCandidates;

    /// <summary>The page just past the last pair.</summary>
    public int GetCustomizeRecipePageIndex() => customizeRecipePageIndex;

    /// <summary>The event of the room's session, or else the one under which a pair would breed; or null.</summary>
    public string? GetBreedingEventID(string[] pair) =>
        DataManager.BreedingStatuses!.Find(GetBreedingRoomID())?.breedingEvent ?? BreedingHelper.GetBreedingEvent(pair);

    /// <inheritdoc cref="Step.ComputeDelta"/>
    public int GetBreedingEventDelta(string breedID) => ComputeDelta(GetBreedingEventID(Current.ParentBreedIds), breedID);

    private static List<string[]> HandleLocked(List<string[]> parents) =>
        parents.Count > 0 && BreedingHelper.IsUnlocked(ChildOf(parents[0]))
            ? parents.FindAll(pair => BreedingHelper.IsUnlocked(ChildOf(pair)))
            : RecommendLocked(parents);

    /// <summary>The first pair whose child a player can unlock.</summary>
    private static List<string[]> RecommendLocked(List<string[]> parents) =>
        [.. parents.Where(pair => BreedUnlockFilter.SelectBreeding(ChildOf(pair)).Count > 0).Take(1)];

    private static string ChildOf(string[] pair) => DataManager.BreedRecipes.GetRecipe(pair, BreedingHelper.GetBreedingEvent(pair)).Child;
}
