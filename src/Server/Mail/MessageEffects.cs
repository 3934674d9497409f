/*
 * Carries out the players' message actions on the Mailbox: listing, claiming, reading in batches
 * and deleting. A Check refuses an action by throwing, while Run tests nothing itself and passes
 * its change to the turn as a statement. Single and batch reading share one static Check, so both
 * refuse for the same reasons.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Messages;

namespace ZOLT.Server;

internal sealed class PullMessagesEffect : ActionEffect<PullMessagesAction>
{
    /// <summary>
    /// Each entry of the list pairs a category with a number, and only messages behind it are
    /// returned: 7 brings those from 8 on. A null list gives an empty answer.
    /// </summary>
    protected override object Run(ActionTurn turn, PullMessagesAction action)
    {
        Strangers.AskNowAndThen(turn);
        return new PlayerMessageListDto
        {
            Msgs =
            [
                .. from category in action.start_list ?? []
                   from message in Mailbox.List(turn.Services.Database, turn.Player.ProfileId, category.Key, category.Value)
                   where !message.IsExpired(turn.Time)
                   select message,
            ],
        };
    }
}

/// <remarks>The handler grants the items that the client names; so they must be those of the message.</remarks>
internal sealed class ProcessMessageEffect : ActionEffect<ProcessMessageAction>
{
    protected override void Check(ActionTurn turn, ProcessMessageAction action) =>
        Check(turn, action.messageId, action.messageCategory, action.messageType, action.messageItems);

    /// <summary>Asks whether the player has an unread message of this kind that brings these items.</summary>
    public static void Check(ActionTurn turn, string? id, string? category, string? type, List<PlayerMessageItemDTO>? items)
    {
        // Find skips deleted rows, so unknown, deleted and expired messages are refused alike.
        if (Mailbox.Find(turn.Services.Database, turn.Player.ProfileId, id) is not { } message || message.IsExpired(turn.Time))
        {
            throw Refused(GameActionExceptionCode.ProcessMessageInvalidMessageId, "There is no such message");
        }

        // A read message can still be found; without this its items could be claimed again.
        if (message.isRead)
        {
            throw Refused(GameActionExceptionCode.ProcessMessageAlreadyRead, "The message has been read");
        }

        if (message.msgCategory != category || message.msgType != type)
        {
            throw Refused(GameActionExceptionCode.InvalidMessageCategory, "The message is of another kind");
        }

        // Order counts: items (1, 5), (2, 3) do not match (2, 3), (1, 5). Null equals an empty
        // list.
        if (!Items(message.attachedItems).SequenceEqual(Items(items)))
        {
            throw Refused(GameActionExceptionCode.ProcessMessageMismatchItems, "The message brings other items");
        }
    }

    protected override object? Run(ActionTurn turn, ProcessMessageAction action)
    {
        // Either statement marks the row as read; Delete also clears its text.
        turn.Write(action.deleteAfterRead
            ? Mailbox.Delete(turn.Player.ProfileId, action.messageId)
            : Mailbox.MarkRead(turn.Player.ProfileId, action.messageId));
        return null;
    }

    private static IEnumerable<(int, long)> Items(List<PlayerMessageItemDTO>? items) =>
        (items ?? []).Select(item => (item.ItemId, item.Amount));

    private static BaseActionException Refused(GameActionExceptionCode code, string message) => new((int)code, message);
}

/// <remarks>Nobody grants items here. A message that brings some stays unread, so that the player can still claim them.</remarks>
internal sealed class ProcessBatchMessagesEffect : ActionEffect<ProcessBatchMessagesAction>
{
    /// <summary>
    /// Null items compare as an empty list, so a message with attached items is refused as a
    /// mismatch.
    /// </summary>
    protected override void Check(ActionTurn turn, ProcessBatchMessagesAction action) => action.messages?.ForEach(
        read => ProcessMessageEffect.Check(turn, read.messageId, read.messageCategory, read.messageType, items: null));

    protected override object? Run(ActionTurn turn, ProcessBatchMessagesAction action)
    {
        action.messages?.ForEach(read => turn.Write(Mailbox.MarkRead(turn.Player.ProfileId, read.messageId)));
        return null;
    }
}

internal sealed class DeleteMessageEffect : ActionEffect<DeleteMessageAction>
{
    protected override object? Run(ActionTurn turn, DeleteMessageAction action)
    {
        // An id that is null or unknown matches no row, and nothing changes.
        turn.Write(Mailbox.Delete(turn.Player.ProfileId, action.messageId));
        return null;
    }
}
