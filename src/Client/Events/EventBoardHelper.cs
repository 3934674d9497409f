using ZOLT.Client;

namespace ZOLT;

/// <summary>Chooses the events that the player gets to see.</summary>
public static class EventBoardHelper
{
    private static readonly EventRecommendPriorityLevelConfig Nothing = new();

    private static EventRecommendPriorityLevelConfig Band =>
        GlobalAssetbundleReference.GetInstance().EventPriorities?.Get(DataManager.PlayerStatus?.Level ?? 0) ?? Nothing;

    /// <summary>What goes on now, the most important first.</summary>
    public static List<BaseEvent> GetAllActiveEvents()
    {
        List<BaseEventType> order = Band.Priorities;
        return
        [
            .. OfManagers().Concat((DataManager.MapEvent?.GetAll() ?? []).Select(static instance => new MapBoardEvent(instance)))
                .Where(one => order.Contains(one.EventType) && one.IsStarted).OrderBy(one => order.IndexOf(one.EventType)),
        ];
    }

    /// <summary>The event that begins next.</summary>
    public static BaseEvent? GetNextEvent()
    {
        List<BaseEventType> order = Band.Priorities;
        return OfManagers().Where(one => order.Contains(one.EventType) && one.GetWaitSeconds() > 0).MinBy(static one => one.GetWaitSeconds());
    }

    /// <summary>The event that the village's menu announces.</summary>
    public static BaseEvent? GetRecommendEvent()
    {
        List<BaseEventType> recommended = Band.Recommended;
        return GetAllActiveEvents().Find(one => recommended.Contains(one.EventType));
    }

    private static IEnumerable<BaseEvent> OfManagers() =>
        ((string[])[ManagerName.DailyEvent, ManagerName.ShopPromotion])
            .Select(static key => AppFacade.Instance.GetManager<Manager>(key)).OfType<IBoardEvents>().SelectMany(static manager => manager.BoardEvents);
}
