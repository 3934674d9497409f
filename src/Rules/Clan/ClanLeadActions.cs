using Dorvane.BaseGame.Core.Actions;
using ZOLT.Data.ClanNext;
using ZOLT.DTO.ClanNext;

namespace ZOLT.GameAction.ClanNext;

/// <summary>Founds a clan, whose master the player becomes.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class CreateClan : ReplayAction
{
    [ActionParameter("clan_data")]
    public ClanData? clanData;

    [ActionParameter("clan_action_context")]
    public ClanActionContextDTO? clanActionContext;
}

/// <summary>Changes what the master decides.</summary>
[Action(ActionChannel.Clan)]
public sealed class SetClan : ActorAction
{
    [ActionParameter("clan_data")]
    public ClanData? clanData;
}

/// <summary>Answers somebody's wish to join.</summary>
[Action(ActionChannel.Clan)]
public sealed class HandleRequest : ActorAction
{
    [ActionParameter("request_id")]
    public string? requestId;

    [ActionParameter("is_accept")]
    public bool acceptOrReject;
}

[Action(ActionChannel.Clan)]
public sealed class ClanKickMember : ActorAction
{
    [ActionParameter("member_id")]
    public string? memberId;
}

/// <summary>Gives a member another role below that of the master.</summary>
[Action(ActionChannel.Clan)]
public sealed class ClanSetMember : ActorAction
{
    [ActionParameter("member_id")]
    public string? memberId;

    [ActionParameter("role")]
    public ClanMemberRoleType type;
}

/// <summary>Sends a friend a mail that lets them in, whatever the clan asks of others.</summary>
[Action(ActionChannel.Clan)]
public sealed class InviteFriendJoinClanAction : ActorAction
{
    [ActionParameter("friend_id")]
    public string? friendId;
}

[Action(ActionChannel.Clan)]
public sealed class AcceptJoinClanInvitationAction : ActorAction
{
    [ActionParameter("clan_id")]
    public string? clanId;
}
