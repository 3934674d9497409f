/*
 * Carries a request for a shark on the clan's board from its posting to its closing.
 * BorrowSharkEffect posts it, LentSharkEffect or TimeoutLentSharkEffect answers it, and the
 * effects derived from CloseSharkRequestEffect mark it as bred. The session id of the breeding
 * room ties a room to its request, so it has to be the same on both sides. Code here that changes
 * a request's data itself calls Touch afterwards with the visit's time.
 */
using Dorvane.BaseGame.Core.Actions;
using ZOLT.GameAction.Breeding;
using ZOLT.GameAction.ClanNext;
using static ZOLT.ClubMessageDataBreedingRequest;

namespace ZOLT.Server;

/// <summary>Puts the request for a shark on the clan's board.</summary>
internal sealed class BorrowSharkEffect : ClanEffect<BorrowShark>
{
    protected override object? Run(ClanVisit visit, BorrowShark action)
    {
        BreedingStatusData session = visit.Turn.World.Player.GetBreedingStatuses().Get(action.breedingRoomId!);
        // A player without a clan posts nothing, and the action still ends without an error.
        if (visit.Own is { } clan)
        {
            new ClanDoings(visit, clan, visit.Now).AskForShark(visit.PlayerId, session.sessionId!, session.GetBorrowedBreed());
        }

        return null;
    }
}

/// <remarks>Only who was asked and has such a shark is paid, and once. Of two who lend in the same moment both are.</remarks>
internal sealed class LentSharkEffect : ClanEffect<LentShark>
{
    protected override void Check(ClanVisit visit, LentShark action)
    {
        // The order matters: the first pattern fails on a missing clan or an unknown request and
        // binds the request that the next conditions read, and the shark has to be bound before
        // its breed is compared.
        if (visit.PeekAnswered(action.requestId)?.SharkRequests.Find(request => request.Id == action.requestId) is not { } request
            || request.Data.Owner == visit.PlayerId
            || request.Data.breedingSessionId != action.sessionId
            || request.Lenders.Contains(visit.PlayerId)
            || visit.Turn.World.Player.GetFishes().Get(action.sharkId) is not { IsAdult: true } shark
            || shark.BreedId != request.Data.breedId)
        {
            throw Refused("Nobody has asked the player for that shark");
        }
    }

    protected override object? Run(ClanVisit visit, LentShark action)
    {
        StoredClan clan = visit.Open(ClubMessage.ClanOf(action.requestId))!;
        // Looks the request up again in the opened clan; if it is no longer there, nobody is noted
        // as lender and nothing is thrown.
        if (clan.SharkRequests.Find(request => request.Id == action.requestId) is { } request)
        {
            new ClanDoings(visit, clan, visit.Now).Lend(request, visit.PlayerId);
        }

        return null;
    }
}

/// <summary>The drawn moment has come: a computer player of the clan lends the shark, or else the game itself.</summary>
internal sealed class TimeoutLentSharkEffect : ClanEffect<TimeoutLentShark>
{
    protected override object? Run(ClanVisit visit, TimeoutLentShark action)
    {
        string? session = visit.Turn.World.Player.GetBreedingStatuses().Get(action.breedingRoomId!).sessionId;
        // Without a clan, or without a request for the room's session, there is no message to
        // return.
        if (visit.Own is not { } clan || clan.SharkRequests.Find(request => request.Data.breedingSessionId == session) is not { } request)
        {
            return null;
        }

        // Only a waiting request is decided here. One that has left that state is returned
        // unchanged, so repeating the action draws no second lender for it.
        if (request.Data.state == State.WAITING)
        {
            if (clan.DrawFrom(clan.Members.FindAll(static member => member.Computer is not null)) is { } lender)
            {
                new ClanDoings(visit, clan, visit.Now).Lend(request, lender.ProfileId);
            }
            else
            {
                request.Data.state = State.TIMEOUT;
                request.Touch(visit.Now);
            }
        }

        return request.ToMessage();
    }
}

/// <summary>Takes the player's requests off the board for which no room waits any more.</summary>
internal abstract class CloseSharkRequestEffect<TAction> : ClanEffect<TAction>
    where TAction : BaseAction
{
    protected override object? Run(ClanVisit visit, TAction action)
    {
        BreedingProgressionProxy rooms = visit.Turn.World.Player.GetBreedingStatuses();
        // Sessions that still need their request. If rooms wait with sessions a and b and the
        // player's requests carry a and c, only c is closed.
        List<string?> waiting = rooms.GetRoomsWaitingForClan().ConvertAll(room => rooms.Get(room).sessionId);
        foreach (Posting<ClubMessageDataBreedingRequest> request in ClanOf(visit, action)?.SharkRequests ?? [])
        {
            // Requests already bred are passed over, so that they are not touched again with a new
            // time.
            if (request.Data.Owner == visit.PlayerId && request.Data.state != State.BREEDED && !waiting.Contains(request.Data.breedingSessionId))
            {
                request.Data.Breed();
                request.Touch(visit.Now);
            }
        }

        return null;
    }

    /// <summary>
    /// Lets a derived effect choose whose board is searched; null means that there is nothing to
    /// close.
    /// </summary>
    protected virtual StoredClan? ClanOf(ClanVisit visit, TAction action) => visit.Own;
}

internal sealed class AcceptLentSharkEffect : CloseSharkRequestEffect<AcceptLentShark>
{
    /// <summary>
    /// A claim with isPlayer false passes at once. Otherwise, while the room waits for help, either
    /// the game's own help must be due or a message in the player's mailbox must mention the
    /// session.
    /// </summary>
    protected override void Check(ClanVisit visit, AcceptLentShark action) =>
        LentSharks.RequireLender(visit.Turn, action.breedingRoomId, action.isPlayer);
}

internal sealed class CancelSocialBreedingEffect : CloseSharkRequestEffect<CancelSocialBreeding>;

internal sealed class BreedingTimeOutEffect : CloseSharkRequestEffect<BreedingTimeOut>;

internal sealed class ResetOnLeaveClanEffect : CloseSharkRequestEffect<ResetOnLeaveClan>
{
    /// <summary>
    /// The board is found by the action's clanId, because the player's own clan need not be the one
    /// that is being left.
    /// </summary>
    protected override StoredClan? ClanOf(ClanVisit visit, ResetOnLeaveClan action) => visit.Open(action.clanId);
}
