using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Breeding;

/// <summary>Brings two sharks together in a breeding room. The price comes with each turn of the wheel.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class StartBreeding : ReplayAction
{
    [ActionParameter("breeding_room_id")]
    public string? breedingRoomId;

    [ActionParameter("parent_uid_list")]
    public List<string>? parentUids;

    /// <summary>The species of the parents, in the same order.</summary>
    [ActionParameter("parent_breed_id_list")]
    public List<string>? parentBreedIds;

    /// <summary>Where the player came from, for tracking.</summary>
    [ActionParameter("entrance_ui")]
    public string? entranceUI;

    /// <summary>Type of the live event that makes breeding cheaper.</summary>
    [ActionParameter("event_id")]
    public string? eventID;

    /// <summary>Which suggestion it was, counted from 1, for tracking.</summary>
    [ActionParameter("recipe_index")]
    public int recipeIndex;

    [ActionParameter("is_recommend")]
    public bool isRecommend;

    /// <summary>Type of the live event that brings recipes of its own.</summary>
    [ActionParameter("breeding_event_id")]
    public string? breedingEventID;
}

/// <summary>Pays for a turn of the wheel and draws where it stops.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class SpinTheWheel : ReplayAction
{
    [ActionParameter("breeding_room_id")]
    public string? breedingRoomId;

    /// <inheritdoc cref="StartBreeding.eventID"/>
    [ActionParameter("event_id")]
    public string? eventID;
}

/// <summary>Where the wheel stops.</summary>
/// <param name="targetIndex">0 and 1 for the parents, 2 for the child.</param>
public sealed record SpinTheWheelPrehandleReturn(int targetIndex);

/// <summary>Buys better odds for one of the three outcomes.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class IncreaseFoalPossibility : ReplayAction
{
    [ActionParameter("breeding_room_id")]
    public string? breedingRoomId;

    [ActionParameter("index")]
    public int index;
}

/// <summary>Pays for the child to be there at once.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class SkipBreedingTime : ReplayAction
{
    [ActionParameter("breeding_room_id")]
    public string? breedingRoomId;
}

/// <summary>Lets the parents go. What was paid is gone.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class GiveUpBreeding : ReplayAction
{
    [ActionParameter("breeding_room_id")]
    public string? breedingRoomId;
}

/// <summary>Takes the newborn out of the breeding room.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class FinishBreeding : ReplayAction
{
    [ActionParameter("breeding_room_id")]
    public string? breedingRoomId;

    [ActionParameter("shark_name")]
    public string? sharkName;

    /// <summary>The room is the one for borrowed parents.</summary>
    [ActionParameter("is_social")]
    public bool socialBreeding;

    /// <summary>The player pays for a newborn of the highest level.</summary>
    [ActionParameter("rapid_growth")]
    public bool rapidGrowth;
}
