using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What pages ask about one room. A step keeps no breeding of its own: it reads the room's session.</summary>
public abstract class Step(string breedingRoomID)
{
    private const string HappyBreeding = "HappyBreedingPromotion";

    public string GetBreedingRoomID() => breedingRoomID;

    /// <summary>The type of the running event that makes breeding cheaper, or null.</summary>
    public static string? GetEventID() =>
        ExclusiveBreedingEventHelper.GetCurrectLiveEvent(BreedingHelper.World, TimeUtil.ServerTime, HappyBreeding)?.EventType;

    /// <summary>Percent that this event takes off.</summary>
    public static int ComputeDiscount() => BreedingActionHelper.ComputeDiscount(BreedingHelper.World, TimeUtil.ServerTime, GetEventID(), null, "");

    /// <summary>Percent that an event with recipes of its own adds to the price of a species.</summary>
    protected static int ComputeDelta(string? breedingEvent, string breedID) =>
        -BreedingActionHelper.ComputeDiscount(BreedingHelper.World, TimeUtil.ServerTime, null, breedingEvent, breedID);
}

/// <summary>The room is free.</summary>
public sealed class IdleStep(string breedingRoomID) : Step(breedingRoomID);

/// <summary>The child is on its way.</summary>
public sealed class BreedingStep(string breedingRoomID) : Step(breedingRoomID);

/// <summary>The child waits to be taken.</summary>
public sealed class PutChildStep(string breedingRoomID) : Step(breedingRoomID);

/// <summary>The clan has been asked for a parent.</summary>
public sealed class WaitClanHelpStep(string breedingRoomID) : Step(breedingRoomID);

/// <summary>Everybody has been asked for a parent.</summary>
public sealed class WaitWorldHelpStep(string breedingRoomID) : Step(breedingRoomID);

public static class StepFactory
{
    /// <summary>The step at which a room stands; null for a session that waits for nobody.</summary>
    public static Step? CreateStep(string breedingRoomID) => DataManager.BreedingStatuses?.Find(breedingRoomID) switch
    {
        null or { state: BreedingState.NULL } => new IdleStep(breedingRoomID),
        { state: BreedingState.CHOOSING } => new PrepareStep(breedingRoomID),
        { state: BreedingState.CHOOSED } => new GamblingStep(breedingRoomID),
        { state: BreedingState.BREEDING } =>
            BreedingHelper.IsBreedingFinished(breedingRoomID) ? new PutChildStep(breedingRoomID) : new BreedingStep(breedingRoomID),
        { state: BreedingState.WAITING_HELP, type: BreedingType.Clan } => new WaitClanHelpStep(breedingRoomID),
        { state: BreedingState.WAITING_HELP, type: BreedingType.WorldWide } => new WaitWorldHelpStep(breedingRoomID),
        _ => null,
    };
}
