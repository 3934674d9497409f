using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Pedia;

/// <summary>Unlocks a species: one of a running event, a secret one whose family is complete, or any other for hearts.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class UnlockBreed : ReplayAction
{
    [ActionParameter("breed_id")]
    public string? breedId;

    /// <summary>The type of the event that offers the species; empty for all others.</summary>
    [ActionParameter("event_id")]
    public string? eventID;

    [ActionParameter("from_pedia")]
    public bool fromPedia;
}

/// <summary>Takes back a species that an event offered and the player never had.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class LockBreed : ReplayAction
{
    [ActionParameter("breed_id")]
    public string? breedId;
}

/// <summary>The player has looked at species.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ViewPedia : ReplayAction
{
    [ActionParameter("breed_list")]
    public List<string>? breedIds;
}

/// <summary>The player has looked at sharks.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ViewShark : ReplayAction
{
    [ActionParameter("fishes")]
    public List<string>? fishIds;
}
