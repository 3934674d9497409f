using ZOLT.Client;

namespace ZOLT;

/// <summary>A room whose pair is chosen: the odds on its wheel, prices and consolations.</summary>
public sealed class GamblingStep(string breedingRoomID) : Step(breedingRoomID)
{
    /// <summary>The pair, as it was when the step was made.</summary>
    public BreedingCandidate Candidate { get; } = BreedingHelper.GetSelectedCandidate(breedingRoomID)
        ?? throw new ArgumentException($"No pair was chosen for room {breedingRoomID}", nameof(breedingRoomID));

    public bool IsPossibilityIncreased => Session.all_increase_possibility_times.Sum() > 0;

    /// <summary>The room adds to the child's odds.</summary>
    public bool HasPossibilityBonus => BreedingHelper.ComputeTargetBonusPossibilityByBuilding(GetBreedingRoomID()) > 0;

    /// <summary>The child is the species of the event in which the pair was chosen.</summary>
    public bool IsBreedingEventTarget => GetValidBreedingEventID() is { } name && BreedingHelper.GetEventBreedID(name) == GetChildBreedId();

    /// <summary>The player has what a turn costs now.</summary>
    public bool CanPay => ComputePrice(ComputeDiscount()) is var price
        && AppFacade.Instance.RequireManager<ProduceManager>(ManagerName.Produce).GetFoodAmount(price.ItemId) >= price.Amount;

    private BreedingStatusData Session => DataManager.BreedingStatuses!.Find(GetBreedingRoomID())!;

    public int GetCandidateCount() => Session.possibilities.Count;

    /// <summary>Percent.</summary>
    public int GetPossibility(int index) => Session.possibilities[index];

    /// <summary>The odds of parent A, parent B and the child; they add up to 1.</summary>
    public float[] GetPossibilities() => Shares(Session.possibilities);

    /// <summary>The odds before the room's bonus.</summary>
    public float[] ComputeOriginalPossibilities() =>
        Shares(BreedRecipeHelper.ComputePossibility(DataManager.BreedRecipes.GetRecipe(Candidate.ParentBreedIds, Session.breedingEvent)));

    public string[] GetParentsBreedId() => [.. Session.parents_breed];

    public string GetChildBreedId() => Candidate.GetTarget().BreedId;

    public string? GetValidBreedingEventID() => Session.breedingEvent;

    /// <summary>Percent that the session's own event adds to the price; one that has begun since adds nothing.</summary>
    public int GetBreedingEventDelta(string breedID) => ComputeDelta(GetValidBreedingEventID(), breedID);

    /// <summary>What a turn costs.</summary>
    /// <param name="discount">Percent that a running event takes off.</param>
    public Item ComputePrice(int discount) => BreedingActionHelper.GetBreedingCost(
        ItemService.CreateItemActionContext(), GetBreedingRoomID(), Candidate.GetTarget(), discount - GetBreedingEventDelta(GetChildBreedId()));

    /// <summary>What a turn that stops on a parent brings.</summary>
    public Item GetReward(int index) => BreedingActionHelper.GetReward(DataManager.GameConfigCollection, DataManager.PlayerData!, GetBreedingRoomID(), index);

    private static float[] Shares(IEnumerable<int> percents) => [.. percents.Select(static percent => percent / 100f)];
}
