using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Messages;

namespace ZOLT.Server;

internal sealed class PullMessagesEffect : ActionEffect<PullMessagesAction>
{
    protected override object Run(ActionTurn turn, PullMessagesAction action) => new PlayerMessageListDto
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

/// <remarks>The handler grants the items that the client names; so they must be those of the message.</remarks>
internal sealed class ProcessMessageEffect : ActionEffect<ProcessMessageAction>
{
    protected override void Check(ActionTurn turn, ProcessMessageAction action)
    {
        if (Mailbox.Find(turn.Services.Database, turn.Player.ProfileId, action.messageId) is not { } message || message.IsExpired(turn.Time))
        {
            throw Refused(GameActionExceptionCode.ProcessMessageInvalidMessageId, "There is no such message");
        }

        if (message.isRead)
        {
            throw Refused(GameActionExceptionCode.ProcessMessageAlreadyRead, "The message has been read");
        }

        if (message.msgCategory != action.messageCategory || message.msgType != action.messageType)
        {
            throw Refused(GameActionExceptionCode.InvalidMessageCategory, "The message is of another kind");
        }

        if (!Items(message.attachedItems).SequenceEqual(Items(action.messageItems)))
        {
            throw Refused(GameActionExceptionCode.ProcessMessageMismatchItems, "The message brings other items");
        }
    }

    protected override object? Run(ActionTurn turn, ProcessMessageAction action)
    {
        turn.Write(action.deleteAfterRead
            ? Mailbox.Delete(turn.Player.ProfileId, action.messageId)
            : Mailbox.MarkRead(turn.Player.ProfileId, action.messageId));
        return null;
    }

    private static IEnumerable<(int, long)> Items(List<PlayerMessageItemDTO>? items) =>
        (items ?? []).Select(item => (item.ItemId, item.Amount));

    private static BaseActionException Refused(GameActionExceptionCode code, string message) => new((int)code, message);
}

internal sealed class DeleteMessageEffect : ActionEffect<DeleteMessageAction>
{
    protected override object? Run(ActionTurn turn, DeleteMessageAction action)
    {
        turn.Write(Mailbox.Delete(turn.Player.ProfileId, action.messageId));
        return null;
    }
}
