/*
 * Turns the state of a room's step into the game action that a page then runs. The methods only
 * read: room, pair and page index come from the step, the events from static lookups at the moment
 * of the call, so an action is a snapshot to be built right before it is checked or run. Those
 * that take a PrepareStep read its current pair, which throws when there is none.
 */
using ZOLT.GameAction.Breeding;

namespace ZOLT;

// Each fills one action from a step. Parents are named by their species in both lists: no shark of the player's is held by a breeding.

public static class StartBreedingAssembler
{
    /// <param name="step">Its current pair begins.</param>
    /// <param name="from">Where the player comes from, for tracking.</param>
    public static StartBreeding ConvertGameAction(PrepareStep step, string? from) => new()
    {
        breedingRoomId = step.GetBreedingRoomID(),
        parentUids = [.. step.Current.ParentBreedIds],
        parentBreedIds = [.. step.Current.ParentBreedIds],
        entranceUI = from,
        eventID = Step.GetEventID(),
        recipeIndex = step.GetBreedingCandidates().CurrentIndex + 1,
        isRecommend = step.IsRecommended,
        breedingEventID = BreedingHelper.GetBreedingEvent(),
    };
}

/// <summary>
/// The event is looked up at each call, just as the discount on the button is, and is null when
/// none runs.
/// </summary>
public static class SpinTheWheelAssembler
{
    /// <remarks>Without the event the turn would cost more than its button says.</remarks>
    public static SpinTheWheel ConvertGameAction(GamblingStep step) => new() { breedingRoomId = step.GetBreedingRoomID(), eventID = Step.GetEventID() };
}

/// <summary>
/// The index goes out as given, whereas recipeIndex elsewhere gets one added.
/// </summary>
public static class IncreaseFoalPossibilityAssembler
{
    public static IncreaseFoalPossibility ConvertGameAction(GamblingStep step, int index) => new() { breedingRoomId = step.GetBreedingRoomID(), index = index };
}

public static class GiveUpBreedingAssembler
{
    public static GiveUpBreeding ConvertGameAction(GamblingStep step) => new() { breedingRoomId = step.GetBreedingRoomID() };
}

public static class BorrowSharkAssembler
{
    /// <summary>
    /// The species asked for is the first parent, the one that IsFirstParentBorrowable tests: for
    /// the pair A and B both lists hold A, B and breedId is A.
    /// </summary>
    public static BorrowShark ConvertGameAction(PrepareStep step) => new()
    {
        breedingRoomId = step.GetBreedingRoomID(),
        forSocial = true,
        parentUids = [.. step.Current.ParentBreedIds],
        parentBreedIds = [.. step.Current.ParentBreedIds],
        entranceUI = TrackingAggregate.Instance?.GetTrackerBranchName(TrackingAggregate.BreedingStart),
        breedId = step.Current.GetParent(0).BreedId,
        recipeIndex = step.GetBreedingCandidates().CurrentIndex + 1,
        isRecommend = step.IsRecommended,
        eventID = Step.GetEventID(),
        breedingEventID = BreedingHelper.GetBreedingEvent(),
    };
}

public static class BorrowSharkWorldWideAssembler
{
    /// <summary>
    /// Counts each page but the customize page as recommended: with three pairs that page has index
    /// 3, so 0 to 2 qualify, while BorrowShark accepts 0 alone.
    /// </summary>
    public static BorrowSharkWorldWide ConvertGameAction(PrepareStep step, bool fromBuilding) => new()
    {
        breedingRoomId = step.GetBreedingRoomID(),
        forSocial = true,
        parentUids = [.. step.Current.ParentBreedIds],
        parentBreedIds = [.. step.Current.ParentBreedIds],
        entranceUI = fromBuilding ? "breeding_room" : "shark_pedia",
        breedId = step.Current.GetParent(0).BreedId,
        recipeIndex = step.GetBreedingCandidates().CurrentIndex + 1,
        isRecommend = step.GetBreedingCandidates().CurrentIndex != step.GetCustomizeRecipePageIndex(),
        eventID = Step.GetEventID(),
        breedingEventID = BreedingHelper.GetBreedingEvent(),
    };
}
