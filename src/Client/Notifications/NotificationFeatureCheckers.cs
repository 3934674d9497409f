using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Looks for news of one feature. The player's record keeps how far it has come, so that each is offered once.</summary>
public abstract class NotificationFeatureChecker
{
    public abstract void Check(NotificationManager manager);
}

/// <summary>Asks all checkers every two seconds.</summary>
public sealed class NotificationFeatureCheckers
{
    private const float Pause = 2;

    private readonly NotificationFeatureChecker[] checkers =
    [
        new NotificationFeatureCheckerBorrowSharkClan(), new NotificationCheckerRequestFood(), new NotificationCheckerDailyEvent(),
        new NotificationCheckerMapEvent(),
    ];

    private float cooldown;

    public void Update(NotificationManager manager, float dt)
    {
        cooldown += dt;
        if (cooldown > Pause)
        {
            cooldown = 0;
            Array.ForEach(checkers, checker => checker.Check(manager));
        }
    }
}

/// <summary>Announces the first of the day's events when it has begun.</summary>
public sealed class NotificationCheckerDailyEvent : NotificationFeatureChecker
{
    public override void Check(NotificationManager manager)
    {
        if (manager.DailyEventManager.OrderedEventList is [{ IsStarted: true } first, ..]
            && first.GetWindow()?.Start is { } start
            && DataManager.NewHint!.GetEventNotificationReadTimestamp(EventNotificationLogType.Daily) < start
            && manager.GameActionManager.TryRunAction(new ReadEventNotification { type = EventNotificationLogType.Daily, timestamp = start }))
        {
            manager.ScheduleNotification(Notification.Type.ReefEventStart, start, first.EventTypeID, first.NameLoc);
        }
    }
}

/// <summary>Announces every map event that has begun and is not over.</summary>
public sealed class NotificationCheckerMapEvent : NotificationFeatureChecker
{
    public override void Check(NotificationManager manager)
    {
        long now = TimeUtil.ServerTime;
        long announced = DataManager.NewHint!.GetEventNotificationReadTimestamp(EventNotificationLogType.Map);
        List<MapEventInstance> begun = DataManager.MapEvent!.GetEvents(one => one.GetStartTime() > announced && one.GetStartTime() <= now && !one.Expired(now));
        if (begun.Count > 0 && manager.GameActionManager.TryRunAction(
            new ReadEventNotification { type = EventNotificationLogType.Map, timestamp = begun.Max(static one => one.GetStartTime()) }))
        {
            begun.ForEach(one => manager.ScheduleNotification(Notification.Type.BattleEventStart, one.GetStartTime(), one.InstanceId, one));
        }
    }
}
