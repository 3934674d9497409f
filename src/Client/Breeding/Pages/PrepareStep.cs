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
        : Suggest(breedingRoomID);

    public int CurrentIndex { get; set; }

    /// <summary>Null when nothing can be suggested.</summary>
    public BreedingCandidate? Current => Candidates.ElementAtOrDefault(CurrentIndex);

    /// <summary>The player's half of a pair whose other half has to be borrowed.</summary>
    public FishData? OwnParent => DataManager.Fishes!.GetRecipeFish(Current!.Recipe.Parents.First(DataManager.Fishes.OwnsBreed), null);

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

    /// <remarks>The borrowed shark comes first. It isn't the player's and has no id: its species stands for it.</remarks>
    public BorrowSharkWorldWide BorrowWorldWide(string? from) => new()
    {
        breedingRoomId = RoomId,
        forSocial = true,
        parentUids = [Current!.BreedToBorrow!, OwnParent!.Id],
        parentBreedIds = [Current.BreedToBorrow!, OwnParent.BreedId],
        entranceUI = from,
        breedId = Current.BreedToBorrow,
        recipeIndex = CurrentIndex + 1,
        isRecommend = CurrentIndex == 0,
        eventID = BreedingHelper.GetPromotion(),
        breedingEventID = breedingEvent,
    };

    /// <summary>The same request, put to the clan.</summary>
    public BorrowShark BorrowInClan(string? from)
    {
        BorrowSharkWorldWide request = BorrowWorldWide(from);
        return new()
        {
            breedingRoomId = request.breedingRoomId,
            forSocial = request.forSocial,
            parentUids = request.parentUids,
            parentBreedIds = request.parentBreedIds,
            entranceUI = request.entranceUI,
            breedId = request.breedId,
            recipeIndex = request.recipeIndex,
            isRecommend = request.isRecommend,
            eventID = request.eventID,
            breedingEventID = request.breedingEventID,
        };
    }

    /// <summary>The room for borrowed sharks first suggests what only it can breed.</summary>
    private static List<BreedingCandidate> Suggest(string roomId) =>
    [
        .. RecommendRecipeService.Compute()
            .Select(static recipe => new BreedingCandidate(recipe.Parents, BreedingHelper.GetBreedingEvent()))
            .OrderBy(pair => BreedingActionHelper.IsSocialRoom(DataManager.PlayerData!, roomId) && pair.BreedToBorrow is null),
    ];
}
