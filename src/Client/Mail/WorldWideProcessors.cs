/*
 * Turns two kinds of player messages about borrowed sharks into notifications. A request for a
 * shark is announced if it is usable, and its message is deleted either way. A lent shark is
 * announced if a breeding room waits for it, and only otherwise does the processor delete the
 * message.
 */
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.Client;
using static ZOLT.BorrowSharkWorldWideMsgProps;

namespace ZOLT;

/// <summary>Announces that somebody, anywhere, needs a shark.</summary>
public sealed class BorrowSharkWorldWideProcessor : PlayerMessageProcessor
{
    protected override IReadOnlyCollection<string> MessageTypes { get; } = [MsgTypes.BORROW_SHARK_WORLD_WIDE];

    protected override void ProcessMsg(PlayerMessage message)
    {
        // The request has to name a role and a breed that the records know.
        if (message.properties is { } request && request.ContainsKey(ROLE_NAME)
            && DataManager.Breeds.Find<Breed>(request.GetValueOrDefault(SHARK_BREED_ID) ?? "") is not null)
        {
            NotificationManager.ScheduleNotification(Notification.Type.BorrowSharkWorldWide, message.timestamp, message.sourceId, message);
        }

        // Stands outside the condition, so that an unusable request is deleted too.
        BreedingHelper.Mail.RunMessageActionAndDelete(message.msgId);
    }
}

/// <summary>Announces the shark that somebody has lent. The nest takes the message; one that no nest waits for is done with.</summary>
public sealed class LentSharkWorldWideProcessor : PlayerMessageProcessor
{
    protected override IReadOnlyCollection<string> MessageTypes { get; } = [MsgTypes.LENT_SHARK_WORLD_WIDE];

    protected override void ProcessMsg(PlayerMessage message)
    {
        // A room matches if it waits for help and its session id equals the one in the message.
        // The first match wins, and a room without a status is passed over.
        if (BreedingHelper.GetSocialBreedingRooms().Select(static room => DataManager.BreedingStatuses!.Find(room.Id!)).FirstOrDefault(status =>
            status is { state: BreedingState.WAITING_HELP } && status.sessionId == message.properties?.GetValueOrDefault(SESSION_ID)) is { } waiting)
        {
            NotificationManager.ScheduleNotification(
                Notification.Type.ReceiveBreedingHelpWorldWide, message.timestamp, message.sourceId, message.properties!.GetValueOrDefault(ROLE_NAME),
                waiting.GetBorrowedBreed());
        }
        else
        {
            PlayerMessageManager.RunMessageActionAndDelete(message.msgId);
        }
    }
}
