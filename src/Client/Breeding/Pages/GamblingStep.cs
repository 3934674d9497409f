using ZOLT.Client;
using ZOLT.GameAction.Breeding;

namespace ZOLT;

/// <summary>A room whose pair is chosen: the odds on its wheel, prices and consolations. Everything is read from the session anew.</summary>
public sealed class GamblingStep(string breedingRoomID)
{
    public string RoomId => breedingRoomID;

    public BreedingCandidate Candidate { get; } = BreedingHelper.GetSelectedCandidate(breedingRoomID)
        ?? throw new ArgumentException($"No pair was chosen for room {breedingRoomID}", nameof(breedingRoomID));

    private BreedingStatusData Session => DataManager.BreedingStatuses!.Find(RoomId)!;

    /// <summary>The odds of parent A, parent B and the child; they add up to 1.</summary>
    public float[] GetPossibilities() => [.. Session.possibilities.Select(static percent => percent / 100f)];

    /// <summary>The odds before the room's bonus.</summary>
    public float[] ComputeOriginalPossibilities() =>
        [.. BreedRecipeHelper.ComputePossibility(Candidate.Recipe).Select(static percent => percent / 100f)];

    public int GetPossibility(int index) => Session.possibilities[index];

    /// <summary>The room's bonus counts and nothing has been bought yet.</summary>
    public bool IsBonusNew => BreedingActionHelper.IsPremiumRoom(DataManager.PlayerData!, RoomId)
        && Session.all_increase_possibility_times.TrueForAll(static times => times == 0);

    /// <summary>What a turn that stops on a parent brings.</summary>
    public Item GetReward(int index) =>
        BreedingActionHelper.GetReward(DataManager.GameConfigCollection, DataManager.PlayerData!, RoomId, index);

    /// <summary>What the next turn costs.</summary>
    public Item GetCost() => GetCost(BreedingHelper.ComputeDiscount(Candidate.Recipe.Child));

    /// <summary>What it would cost without events.</summary>
    public Item GetOriginalCost() => GetCost(0);

    public SpinTheWheel Spin() => new() { breedingRoomId = RoomId, eventID = BreedingHelper.GetPromotion() };

    private Item GetCost(int discount) =>
        BreedingActionHelper.GetBreedingCost(ItemService.CreateItemActionContext(), RoomId, Candidate.GetTarget(), discount);
}
