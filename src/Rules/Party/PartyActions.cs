using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Party;

/// <summary>Begins the wait for a party. It costs nothing.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class PrepareParty : ReplayAction
{
    [ActionParameter("party_id")]
    public int partyId;
}

/// <summary>Pays for a party to be ready at once.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class SkipPrepareParty : ReplayAction
{
    [ActionParameter("party_uid")]
    public string? partyUId;
}

/// <summary>Gives the player's own party up, whatever its state.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class CancelParty : ReplayAction;

/// <summary>Draws everything about a party that chance decides: its bubbles and its guests.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class StartParty : ReplayAction
{
    [ActionParameter("party_uid")]
    public string? partyUId;
}

/// <summary>One more bubble has appeared. It is paid with the others when the party is over.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ClaimPartyBubble : ReplayAction
{
    [ActionParameter("party_uid")]
    public string? partyUId;
}

/// <summary>Answers the offer to raise a guest.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class SelectPartyRewardFish : ReplayAction
{
    [ActionParameter("party_uid")]
    public string? partyUId;

    /// <summary>The player would rather have another guest raised.</summary>
    [ActionParameter("ignore")]
    public bool ignore;
}

/// <summary>Pays the bubbles, raises the chosen guest, and makes room for the next party.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class FinishParty : ReplayAction
{
    [ActionParameter("party_uid")]
    public string? partyUId;
}
