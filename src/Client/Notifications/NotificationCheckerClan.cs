/*
 * Turns clan messages into queued notifications. Check compares them with the stored read
 * timestamp, moves that mark by a game action, and then hands each message to the subclass, which
 * passes sender and arguments to NotificationManager. The log type that a subclass gives decides
 * which mark is read and moved.
 */
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Announces the clan's requests of one kind that are newer than the last one announced.</summary>
public abstract class NotificationCheckerClan<TRequest>(ClanNotificationLogType logType) : NotificationFeatureChecker
    where TRequest : ClubMessageData
{
    public override void Check(NotificationManager manager)
    {
        long announced = DataManager.NewHint!.GetClanNotificationReadTimestamp(logType);
        List<ClubMessage> news = manager.ClanManager.Messages
            .GetWithCondition(message => message.createTime > announced && message.data is TRequest request && IsOpen(request));
        // The count is tested first because Max throws on an empty list. With the mark at 100 and
        // open requests at 90, 110 and 130, the action carries 130 and the last two are scheduled;
        // if it does not run, nothing is, and a later check can find them again.
        if (news.Count > 0 && manager.GameActionManager.TryRunAction(
            new ReadClanNotification { type = logType, timestamp = news.Max(static message => message.createTime) }))
        {
            news.ForEach(message => ScheduleNotification(manager, message.createTime, (TRequest)message.data!));
        }
    }

    /// <summary>Whether the request still waits for help.</summary>
    protected virtual bool IsOpen(TRequest request) => true;

    protected abstract void ScheduleNotification(NotificationManager manager, long time, TRequest request);
}

public sealed class NotificationCheckerRequestFood() : NotificationCheckerClan<ClubMessageDataFoodRequest>(ClanNotificationLogType.RequestFood)
{
    protected override void ScheduleNotification(NotificationManager manager, long time, ClubMessageDataFoodRequest request) =>
        manager.ScheduleNotification(Notification.Type.RequestFood, time, request.requestProfileId, request.requestPlayerName);
}

public sealed class NotificationFeatureCheckerBorrowSharkClan() : NotificationCheckerClan<ClubMessageDataBreedingRequest>(ClanNotificationLogType.BorrowShark)
{
    protected override bool IsOpen(ClubMessageDataBreedingRequest request) => request.state == ClubMessageDataBreedingRequest.State.WAITING;

    /// <summary>
    /// The name and the breed id land at positions 0 and 1, where NotificationFactory reads them.
    /// </summary>
    protected override void ScheduleNotification(NotificationManager manager, long time, ClubMessageDataBreedingRequest request) =>
        manager.ScheduleNotification(Notification.Type.BorrowSharkClan, time, request.requestProfileId, request.requestPlayerName, request.breedId);
}
