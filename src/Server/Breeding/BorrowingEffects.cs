using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.GameAction.Breeding;
using static ZOLT.BorrowSharkWorldWideMsgProps;

namespace ZOLT.Server;

/// <summary>Tells other players that somebody looks for a shark.</summary>
internal sealed class BorrowSharkWorldWideEffect : ActionEffect<BorrowSharkWorldWide>
{
    private const int MostAsked = 20;

    /// <summary>A player who asks, withdraws and asks again must not fill the mailboxes of others.</summary>
    private const int MostOpenRequests = 10;

    protected override object? Run(ActionTurn turn, BorrowSharkWorldWide action)
    {
        BreedingStatusData session = turn.World.Player.GetBreedingStatuses().Get(action.breedingRoomId!);
        List<string> others = turn.Services.Database.Query(
            "SELECT DISTINCT profile_id FROM device WHERE profile_id <> $1 ORDER BY RANDOM() LIMIT $2",
            row => row.GetString(0),
            turn.Player.ProfileId,
            MostAsked);
        foreach (string other in others.Where(other => CountOpenRequests(turn, other) < MostOpenRequests))
        {
            turn.SendMessage(other, PlayerMessageCategory.NotificationMessage, new PlayerMessage
            {
                msgId = $"borrow-{session.sessionId}",
                msgType = MsgTypes.BORROW_SHARK_WORLD_WIDE,
                sourceId = turn.Player.ProfileId,
                timestamp = turn.Time,
                expireTime = session.borrowExpiredTime,
                properties = new()
                {
                    [SHARK_BREED_ID] = session.GetBorrowedBreed(),
                    [PROFILE_ID] = turn.Player.ProfileId,
                    [ROLE_NAME] = turn.Player.Account!.Name ?? "",
                    [SESSION_ID] = session.sessionId!,
                },
            });
        }

        return null;
    }

    private static int CountOpenRequests(ActionTurn turn, string recipientId) => Mailbox
        .List(turn.Services.Database, recipientId, nameof(PlayerMessageCategory.NotificationMessage), after: 0)
        .Count(message => message.msgType == MsgTypes.BORROW_SHARK_WORLD_WIDE
            && message.sourceId == turn.Player.ProfileId && !message.IsExpired(turn.Time));
}

/// <summary>Brings the lent shark to whoever asked for it.</summary>
internal sealed class LentSharkWorldWideEffect : ActionEffect<LentSharkWorldWide>
{
    /// <remarks>Only who was asked can help, only with the species that was asked for, and is paid for it once.</remarks>
    protected override void Check(ActionTurn turn, LentSharkWorldWide action)
    {
        if (Mailbox.Find(turn.Services.Database, turn.Player.ProfileId, action.requestId) is not { isRead: false } request
            || request.msgType != MsgTypes.BORROW_SHARK_WORLD_WIDE
            || request.IsExpired(turn.Time)
            || request.sourceId != action.beggarId
            || request.properties?.GetValueOrDefault(SESSION_ID) != action.sessionId
            || request.properties?.GetValueOrDefault(SHARK_BREED_ID) != turn.World.Player.GetFishes().Get(action.sharkId)?.BreedId)
        {
            throw new BaseActionException((int)GameActionExceptionCode.ProcessMessageInvalidMessageId, "Nobody has asked for the shark");
        }
    }

    protected override object? Run(ActionTurn turn, LentSharkWorldWide action)
    {
        turn.SendMessage(action.beggarId!, PlayerMessageCategory.NotificationMessage, new PlayerMessage
        {
            msgId = $"lent-{action.sessionId}",
            msgType = MsgTypes.LENT_SHARK_WORLD_WIDE,
            sourceId = turn.Player.ProfileId,
            timestamp = turn.Time,
            properties = new() { [SESSION_ID] = action.sessionId!, [PROFILE_ID] = turn.Player.ProfileId, [ROLE_NAME] = turn.Player.Account!.Name ?? "" },
        });
        turn.Write("UPDATE message SET is_read = 1 WHERE profile_id = $1 AND id = $2", turn.Player.ProfileId, action.requestId);
        return null;
    }
}
