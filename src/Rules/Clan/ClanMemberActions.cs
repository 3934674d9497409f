using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.ClanNext;

/// <summary>Asks for the clan's board, and for what clans have answered the player.</summary>
[Action(ActionChannel.Clan)]
public sealed class GetClanMsg : ActorAction;

[Action(ActionChannel.Clan)]
public sealed class GetClanMemberSharkList : ActorAction;

/// <summary>Throws away a clan's answer to the player.</summary>
[Action(ActionChannel.Clan)]
public sealed class ClanDeleteMessage : ActorAction
{
    [ActionParameter("message_id")]
    public string? messageId;
}

/// <summary>Asks where the clan talks.</summary>
[Action(ActionChannel.Clan)]
public sealed class ClanUpdateChatParticipant : ActorAction
{
    [ActionParameter("federated_id")]
    public string? federatedId;
}

/// <summary>Ends what the player had going with a clan.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ResetOnLeaveClan : ReplayAction
{
    [ActionParameter("clan_id")]
    public string? clanId;
}
