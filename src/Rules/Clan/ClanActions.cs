using Dorvane.BaseGame.Core.Actions;
using ZOLT.DTO.ClanNext;

namespace ZOLT.GameAction.ClanNext
{
    /// <summary>Asks for clans to join.</summary>
    [Action(ActionChannel.Clan)]
    public sealed class GetClanList : ActorAction;

    [Action(ActionChannel.Clan)]
    public sealed class SearchClan : ActorAction
    {
        [ActionParameter("clan_name")]
        public string? clanName;
    }

    /// <summary>Asks for the player's own clan.</summary>
    [Action(ActionChannel.Clan)]
    public sealed class GetClanInfo : ActorAction;

    [Action(ActionChannel.Clan)]
    public sealed class JoinClan : ActorAction
    {
        [ActionParameter("clan_id")]
        public string? clanId;

        [ActionParameter("clan_action_context")]
        public ClanActionContextDTO? clanActionContext;
    }

    [Action(ActionChannel.Clan)]
    public sealed class QuitClan : ActorAction
    {
        [ActionParameter("clan_action_context")]
        public ClanActionContextDTO? clanActionContext;
    }

    /// <summary>Takes back the wish to join.</summary>
    [Action(ActionChannel.Clan)]
    public sealed class ClanCancelRequest : ActorAction
    {
        [ActionParameter("clan_action_context")]
        public ClanActionContextDTO? clanActionContext;
    }
}

namespace _SharedClientServerCode.GameAction.Actions.ClanNext
{
    /// <summary>Asks for clans during the clan's introduction.</summary>
    [Action(ActionChannel.Clan)]
    public sealed class TutorialGetClanList : ActorAction;

    /// <summary>Asks again when none of those had a place.</summary>
    [Action(ActionChannel.Clan)]
    public sealed class TutorialGetClanListWithoutCache : ActorAction;

    /// <summary>Joins during the clan's introduction, whatever the clan asks of others.</summary>
    [Action(ActionChannel.Clan)]
    public sealed class TutorialJoinClan : ActorAction
    {
        [ActionParameter("clan_id")]
        public string? clanId;

        [ActionParameter("clan_action_context")]
        public ClanActionContextDTO? clanActionContext;
    }
}
