using _SharedClientServerCode.GameAction.Actions.ClanNext;
using ZOLT.Data.ClanNext;
using ZOLT.DTO.ClanNext;
using ZOLT.GameAction.ClanNext;

namespace ZOLT.Server;

internal sealed class GetClanListEffect : ActionEffect<GetClanList>
{
    protected override object Run(ActionTurn turn, GetClanList action) => new GetClanListDTO { clanInfos = turn.Services.Clans.List(turn) };
}

internal sealed class SearchClanEffect : ActionEffect<SearchClan>
{
    protected override object Run(ActionTurn turn, SearchClan action) => new GetClanListDTO
    {
        clanInfos = turn.Services.Clans.List(turn)
            .FindAll(clan => clan.clanData.clanName!.Contains(action.clanName ?? "", StringComparison.OrdinalIgnoreCase)),
    };
}

internal sealed class GetClanInfoEffect : ActionEffect<GetClanInfo>
{
    protected override object Run(ActionTurn turn, GetClanInfo action) => turn.Services.Clans.FindOwn(turn) ?? new ClanInfoDTO();
}

internal sealed class JoinClanEffect : ActionEffect<JoinClan>
{
    protected override object Run(ActionTurn turn, JoinClan action) => turn.Services.Clans.Join(turn, action.clanId, isInvited: false);
}

internal sealed class QuitClanEffect : ActionEffect<QuitClan>
{
    protected override object Run(ActionTurn turn, QuitClan action) =>
        new QuitClanResponseDTO { result = turn.Leave(ClanStatus.JOINED) ? ErrorCode.SUCCESS : ErrorCode.QUIT_CLAN_NO_CLAN_YET };
}

internal sealed class ClanCancelRequestEffect : ActionEffect<ClanCancelRequest>
{
    protected override object Run(ActionTurn turn, ClanCancelRequest action) =>
        new CancelRequestResponseDTO { result = turn.Leave(ClanStatus.REQUESTING) ? ErrorCode.SUCCESS : ErrorCode.CANCEL_REQUEST_NOT_SENT_YET };
}

internal sealed class TutorialGetClanListEffect : ActionEffect<TutorialGetClanList>
{
    protected override object Run(ActionTurn turn, TutorialGetClanList action) => new GetClanListDTO { clanInfos = turn.Services.Clans.List(turn) };
}

internal sealed class TutorialGetClanListWithoutCacheEffect : ActionEffect<TutorialGetClanListWithoutCache>
{
    protected override object Run(ActionTurn turn, TutorialGetClanListWithoutCache action) =>
        new GetClanListDTO { clanInfos = turn.Services.Clans.List(turn) };
}

internal sealed class TutorialJoinClanEffect : ActionEffect<TutorialJoinClan>
{
    protected override object Run(ActionTurn turn, TutorialJoinClan action) => turn.Services.Clans.Join(turn, action.clanId, isInvited: true);
}

internal static class ClanTurnExtension
{
    /// <summary>Ends the player's membership or wish to join.</summary>
    /// <returns>False when there is none.</returns>
    public static bool Leave(this ActionTurn turn, ClanStatus status)
    {
        if (turn.Services.Clans.FindOwn(turn)?.status != status)
        {
            return false;
        }

        turn.Write("DELETE FROM clan_member WHERE profile_id = $1", turn.Player.ProfileId);
        return true;
    }
}
