using ZOLT.Client;
using ZOLT.GameAction.Breeding;

namespace ZOLT;

/// <summary>The choice of a pair for a free room: what is suggested, and how a breeding begins.</summary>
/// <param name="breedingRoomID">The room.</param>
/// <param name="defaultParentsBreedIDs">The pair that the player has in mind, or null.</param>
public sealed class PrepareStep(string breedingRoomID, string[]? defaultParentsBreedIDs)
{
    private readonly string? breedingEvent = BreedingHelper.GetBreedingEvent();

    public string RoomId => breedingRoomID;

    public List<BreedingCandidate> Candidates { get; } = defaultParentsBreedIDs is { Length: 2 }
        ? [new BreedingCandidate(defaultParentsBreedIDs, BreedingHelper.GetBreedingEvent())]
        : RecommendRecipeService.Compute().ConvertAll(static recipe => new BreedingCandidate(recipe.Parents, BreedingHelper.GetBreedingEvent()));

    public int CurrentIndex { get; set; }

    /// <summary>Null when nothing can be suggested.</summary>
    public BreedingCandidate? Current => Candidates.ElementAtOrDefault(CurrentIndex);

    /// <summary>Somebody else's shark can stand in for the first parent.</summary>
    public bool CanBorrow => BreedingActionHelper.IsSocialRoom(DataManager.PlayerData!, RoomId)
        && Current is { } pair && DataManager.Fishes!.OwnsBreed(pair.Recipe.Parents[1]);

    /// <summary>What borrowing costs.</summary>
    public Item GetBorrowCost() => BreedingActionHelper.GetBorrowWorldWideCost(
        Current!.GetTarget(), BreedingHelper.ComputeDiscount(Current.Recipe.Child));

    public StartBreeding StartWith(string? from)
    {
        string[] parents = Current!.Recipe.Parents;
        FishData? left = DataManager.Fishes!.GetRecipeFish(parents[0], null);
        return new StartBreeding
        {
            breedingRoomId = RoomId,
            parentUids = [left?.Id ?? "", DataManager.Fishes.GetRecipeFish(parents[1], left)?.Id ?? ""],
            parentBreedIds = [.. parents],
            entranceUI = from,
            eventID = BreedingHelper.GetPromotion(),
            recipeIndex = CurrentIndex + 1,
            isRecommend = CurrentIndex == 0,
            breedingEventID = breedingEvent,
        };
    }

    /// <remarks>The borrowed shark isn't the player's and has no id: its species stands for it.</remarks>
    public BorrowSharkWorldWide Borrow(string? from)
    {
        string[] parents = Current!.Recipe.Parents;
        return new BorrowSharkWorldWide
        {
            breedingRoomId = RoomId,
            forSocial = true,
            parentUids = [parents[0], DataManager.Fishes!.GetRecipeFish(parents[1], null)?.Id ?? ""],
            parentBreedIds = [.. parents],
            entranceUI = from,
            breedId = parents[0],
            recipeIndex = CurrentIndex + 1,
            isRecommend = CurrentIndex == 0,
            eventID = BreedingHelper.GetPromotion(),
            breedingEventID = breedingEvent,
        };
    }
}
