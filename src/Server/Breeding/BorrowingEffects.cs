using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.GameAction.Breeding;
using static ZOLT.BorrowSharkWorldWideMsgProps;

namespace ZOLT.Server;

/// <summary>Tells other players that somebody looks for a shark.</summary>
internal sealed class BorrowSharkWorldWideEffect : ActionEffect<BorrowSharkWorldWide>
{
    /// <summary>Who was asked for what. Clients drop the messages when they have announced them.</summary>
    public const string Schema = """
        CREATE TABLE IF NOT EXISTS shark_request (
            profile_id TEXT NOT NULL, session TEXT NOT NULL, beggar TEXT NOT NULL, breed TEXT NOT NULL, expires INTEGER NOT NULL,
            PRIMARY KEY (profile_id, session)) WITHOUT ROWID;
        """;

    private const int MostAsked = 20;

    /// <summary>A player who asks, withdraws and asks again must not fill the mailboxes of others.</summary>
    private const int MostOpenRequests = 10;

    /// <summary>Asks a player for a shark, and notes who may be paid for it.</summary>
    public static void Ask(ActionTurn turn, string recipientId, string beggarId, string beggarName, string session, string breedId, long expires)
    {
        turn.SendMessage(recipientId, PlayerMessageCategory.NotificationMessage, new PlayerMessage
        {
            msgId = MessageIdOf(session),
            msgType = MsgTypes.BORROW_SHARK_WORLD_WIDE,
            sourceId = beggarId,
            timestamp = turn.Time,
            expireTime = expires,
            properties = new() { [SHARK_BREED_ID] = breedId, [PROFILE_ID] = beggarId, [ROLE_NAME] = beggarName, [SESSION_ID] = session },
        });
        turn.Write("INSERT OR REPLACE INTO shark_request VALUES ($1, $2, $3, $4, $5)", recipientId, session, beggarId, breedId, expires);
    }

    public static string MessageIdOf(string session) => $"borrow-{session}";

    protected override object? Run(ActionTurn turn, BorrowSharkWorldWide action)
    {
        BreedingStatusData session = turn.World.Player.GetBreedingStatuses().Get(action.breedingRoomId!);
        turn.Write("DELETE FROM shark_request WHERE expires <= $1", turn.Time);
        List<string> others = turn.Services.Database.Query(
            "SELECT DISTINCT profile_id FROM device WHERE profile_id <> $1 ORDER BY RANDOM() LIMIT $2",
            row => row.GetString(0),
            turn.Player.ProfileId,
            MostAsked);
        foreach (string other in others.Where(other => CountOpenRequests(turn, other) < MostOpenRequests))
        {
            Ask(turn, other, turn.Player.ProfileId, turn.PlayerName, session.sessionId!, session.GetBorrowedBreed(), session.borrowExpiredTime);
        }

        return null;
    }

    private static int CountOpenRequests(ActionTurn turn, string recipientId) => turn.Services.Database.Query(
        "SELECT COUNT(*) FROM shark_request WHERE profile_id = $1 AND beggar = $2 AND expires > $3",
        static row => row.GetInt32(0),
        recipientId,
        turn.Player.ProfileId,
        turn.Time)[0];
}

/// <summary>A player who says that another one has lent the shark needs that other one's word.</summary>
internal static class LentSharks
{
    /// <exception cref="ValidationException">Nobody has, and the game would not do so yet.</exception>
    public static void RequireLender(ActionTurn turn, string? roomId, bool isPlayer)
    {
        if (isPlayer
            && turn.World.Player.GetBreedingStatuses().Find(roomId ?? "") is { state: BreedingState.WAITING_HELP, sessionId: { Length: > 0 } session }
            && !BreedingActionHelper.ShouldAIHelp(turn.World.Player, roomId!, turn.Time)
            && !Mailbox.Mentions(turn.Services.Database, turn.Player.ProfileId, session))
        {
            throw new ValidationException("nobody has lent the player a shark");
        }
    }
}

internal sealed class AcceptLentSharkWorldWideEffect : ActionEffect<AcceptLentSharkWorldWide>
{
    protected override void Check(ActionTurn turn, AcceptLentSharkWorldWide action) =>
        LentSharks.RequireLender(turn, action.breedingRoomId, action.isPlayer);

    protected override object? Run(ActionTurn turn, AcceptLentSharkWorldWide action) => null;
}

/// <summary>Brings the lent shark to whoever asked for it.</summary>
internal sealed class LentSharkWorldWideEffect : ActionEffect<LentSharkWorldWide>
{
    /// <remarks>Only who was asked can help, only with the species that was asked for, and is paid for it once.</remarks>
    protected override void Check(ActionTurn turn, LentSharkWorldWide action)
    {
        List<string> wanted = turn.Services.Database.Query(
            "SELECT breed FROM shark_request WHERE profile_id = $1 AND session = $2 AND beggar = $3 AND expires > $4",
            static row => row.GetString(0),
            turn.Player.ProfileId,
            action.sessionId,
            action.beggarId,
            turn.Time);
        if (wanted is not [var breed] || breed != turn.World.Player.GetFishes().Get(action.sharkId)?.BreedId)
        {
            throw new BaseActionException((int)GameActionExceptionCode.ProcessMessageInvalidMessageId, "Nobody has asked for the shark");
        }
    }

    protected override object? Run(ActionTurn turn, LentSharkWorldWide action)
    {
        if (ComputerPlayers.NumberOf(action.beggarId!) is null)
        {
            turn.SendMessage(action.beggarId!, PlayerMessageCategory.NotificationMessage, new PlayerMessage
            {
                msgId = $"lent-{action.sessionId}",
                msgType = MsgTypes.LENT_SHARK_WORLD_WIDE,
                sourceId = turn.Player.ProfileId,
                timestamp = turn.Time,
                properties = new() { [SESSION_ID] = action.sessionId!, [PROFILE_ID] = turn.Player.ProfileId, [ROLE_NAME] = turn.PlayerName },
            });
        }

        turn.Write("DELETE FROM shark_request WHERE profile_id = $1 AND session = $2", turn.Player.ProfileId, action.sessionId);
        return null;
    }
}
