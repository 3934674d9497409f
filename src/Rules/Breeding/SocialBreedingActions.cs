using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Breeding;

/// <summary>Asks others to lend the first parent.</summary>
public abstract class BorrowRequest : ReplayAction
{
    [ActionParameter("breeding_room_id")]
    public string? breedingRoomId;

    [ActionParameter("parent_uid_list")]
    public List<string>? parentUids;

    [ActionParameter("entrance_ui")]
    public string? entranceUI;

    /// <summary>The species to borrow.</summary>
    [ActionParameter("breed_id")]
    public string? breedId;

    [ActionParameter("recipe_index")]
    public int recipeIndex;

    [ActionParameter("is_recommend")]
    public bool isRecommend;

    [ActionParameter("event_id")]
    public string? eventID;

    [ActionParameter("breeding_event_id")]
    public string? breedingEventID;
}

/// <summary>Asks the clan.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class BorrowShark : BorrowRequest
{
    [ActionParameter("for_social")]
    public bool forSocial;

    [ActionParameter("parent_breed_uid_list")]
    public List<string>? parentBreedIds;
}

/// <summary>Asks players everywhere.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class BorrowSharkWorldWide : BorrowRequest
{
    [ActionParameter("is_social")]
    public bool forSocial;

    [ActionParameter("parent_breed_id_list")]
    public List<string>? parentBreedIds;
}

/// <summary>Lends a shark to a member of the clan.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class LentShark : ReplayAction
{
    /// <summary>The borrower's breeding session.</summary>
    [ActionParameter("session_id")]
    public string? sessionId;

    [ActionParameter("shark_id")]
    public string? sharkId;

    [ActionParameter("request_id")]
    public string? requestId;

    /// <summary>Seconds that the borrower has waited.</summary>
    [ActionParameter("request_duration")]
    public long requestDuration;
}

/// <summary>Lends a shark to a player anywhere.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class LentSharkWorldWide : ReplayAction
{
    [ActionParameter("beggar_id")]
    public string? beggarId;

    [ActionParameter("shark_id")]
    public string? sharkId;

    [ActionParameter("session_id")]
    public string? sessionId;

    [ActionParameter("request_id")]
    public string? requestId;
}

/// <summary>Takes the shark that the clan, or else the game, has lent.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class AcceptLentShark : ReplayAction
{
    [ActionParameter("request_id")]
    public string? requestId;

    [ActionParameter("breeding_room_id")]
    public string? breedingRoomId;

    /// <summary>A player has lent it, not the game.</summary>
    [ActionParameter("is_player")]
    public bool isPlayer;
}

/// <summary>Takes the shark that somebody, or else the game, has lent.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class AcceptLentSharkWorldWide : ReplayAction
{
    [ActionParameter("request_id")]
    public string? requestId;

    [ActionParameter("session_id")]
    public string? sessionId;

    [ActionParameter("breeding_room_id")]
    public string? breedingRoomId;

    /// <inheritdoc cref="AcceptLentShark.isPlayer"/>
    [ActionParameter("is_player")]
    public bool isPlayer;
}

/// <summary>Nobody in the clan has lent a shark, so the game does.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class TimeoutLentShark : ReplayAction
{
    [ActionParameter("breeding_room_id")]
    public string? breedingRoomId;

    [ActionParameter("request_id")]
    public string? requestId;

    [ActionParameter("request_create_time")]
    public long requestCreateTime;

    [ActionParameter("request_breed_id")]
    public string? requestBreedId;
}

/// <summary>Nobody anywhere has lent a shark, so the game does.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class TimeoutLentSharkWorldWide : ReplayAction
{
    [ActionParameter("breeding_room_id")]
    public string? breedingRoomId;
}

/// <summary>The player no longer wants to borrow a shark.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class CancelSocialBreeding : ReplayAction
{
    [ActionParameter("breeding_room_id")]
    public string? breedingRoomId;

    [ActionParameter("request_id")]
    public string? requestId;
}

/// <summary>A request for a shark has expired.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class BreedingTimeOut : ReplayAction
{
    [ActionParameter("breeding_room_id")]
    public string? breedingRoomId;

    [ActionParameter("request_id")]
    public string? requestId;
}
