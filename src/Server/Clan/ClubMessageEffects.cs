using ZOLT.DTO.ClanNext;
using ZOLT.GameAction.ClanNext;
using static ZOLT.ClubMessageDataBreedingRequest;

namespace ZOLT.Server;

internal sealed class GetClanMsgEffect : ClanEffect<GetClanMsg>
{
    protected override object Run(ClanVisit visit, GetClanMsg action) => new GetClanMsgResponseDTO
    {
        messages =
        [
            .. visit.Own is { } clan ? BoardOf(visit, clan) : [],
            .. ClanAnswers.List(visit.Turn.Services.Database, visit.PlayerId),
        ],
    };

    /// <summary>The requests of those who are still members; an answered one only for whoever waits for the answer.</summary>
    /// <remarks>Only computer players give food. So a person hears of the others' hunger now and then, not of each of them.</remarks>
    private static IEnumerable<ClubMessage> BoardOf(ClanVisit visit, StoredClan clan)
    {
        int patience = visit.Tables.GetBreedingSettingConfig().BorrowSharkExpireTime;
        IEnumerable<ClubMessage> food = clan.FoodRequests
            .Where(request => !request.Data.IsFullProgress && visit.Now - request.Created < TimeSpan.SecondsPerDay && clan.Find(request.Data.Owner) is not null)
            .GroupBy(request => request.Data.Owner == visit.PlayerId, static (_, all) => all.Last().ToMessage());
        IEnumerable<ClubMessage> sharks = clan.SharkRequests
            .Where(request => request.Data.Owner == visit.PlayerId
                ? request.Data.state != State.BREEDED
                : request.Data.state == State.WAITING && visit.Now - request.Created < patience)
            .Select(static request => request.ToMessage());
        return food.Concat(sharks)
            .Where(message => clan.Find(message.data!.Owner) is not null)
            .Concat(clan.IsLedBy(visit.PlayerId) ? clan.Applicants.Select(static wish => wish.ToMessage()) : []);
    }
}

/// <remarks>Requests leave the board by being answered or withdrawn; all that a player can throw away is a clan's answer to them.</remarks>
internal sealed class ClanDeleteMessageEffect : ActionEffect<ClanDeleteMessage>
{
    protected override object? Run(ActionTurn turn, ClanDeleteMessage action)
    {
        turn.Write(ClanAnswers.Delete(turn.Player.ProfileId, action.messageId));
        return null;
    }
}
