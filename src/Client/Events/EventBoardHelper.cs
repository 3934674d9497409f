using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Chooses the events that the player gets to see, and remembers those that were announced.</summary>
public static class EventBoardHelper
{
    private static readonly EventRecommendPriorityLevelConfig Nothing = new();

    private static EventRecommendPriorityLevelConfig Band
    {
        get
        {
            int level = DataManager.PlayerStatus!.Level;
            EventRecommendPriorityLevelConfig? band = GlobalAssetbundleReference.GetInstance().EventPriorities?.Get(level);
            if (band is null)
            {
                GameEngine.Current.Log.Error($"Cannot get recommend event config, level = {level}");
            }

            return band ?? Nothing;
        }
    }

    /// <summary>What goes on now: the recommended event, then the others by their importance.</summary>
    public static List<BaseEvent> GetAllActiveEvents()
    {
        List<BaseEventType> order = Band.Priorities;
        List<BaseEvent> events =
        [
            .. OfManagers().Concat((DataManager.MapEvent?.GetAll() ?? []).Select(static instance => new MapBoardEvent(instance)))
                .Where(one => order.Contains(one.EventType) && one.IsStarted).OrderBy(one => order.IndexOf(one.EventType)),
        ];
        BaseEvent? recommended = events.Find(IsRecommendable);
        return [.. events.OrderBy(one => one != recommended)];
    }

    /// <summary>The event that begins next.</summary>
    public static BaseEvent? GetNextEvent()
    {
        List<BaseEventType> order = Band.Priorities;
        return OfManagers().Concat(ComingStories.Find())
            .Where(one => order.Contains(one.EventType) && one.GetWaitSeconds() > 0).MinBy(static one => one.GetWaitSeconds());
    }

    /// <summary>The event that the village's menu announces.</summary>
    public static BaseEvent? GetRecommendEvent() => GetAllActiveEvents().Find(IsRecommendable);

    public static void ViewRecommendEvent(BaseEvent seen)
    {
        GameEngine.Current.Part<SeenEvents>().Add(seen.EventInstanceID);
        GameEngine.Current.Preferences.SetInt(KeyOf(seen), 1);
    }

    /// <summary>An event that the player has seen and not joined is news again the next time the program runs.</summary>
    public static bool IsNews(BaseEvent item) =>
        !GameEngine.Current.Part<SeenEvents>().Contains(item.EventInstanceID) && !(item.IsJoined && GameEngine.Current.Preferences.Has(KeyOf(item)));

    private static bool IsRecommendable(BaseEvent item) => Band.Recommended.Contains(item.EventType);

    private static string KeyOf(BaseEvent item) => "view_" + item.EventInstanceID;

    private static IEnumerable<BaseEvent> OfManagers() =>
        ((string[])[ManagerName.DailyEvent, ManagerName.ShopPromotion])
            .Select(static key => AppFacade.Instance.GetManager<Manager>(key)).OfType<IBoardEvents>().SelectMany(static manager => manager.BoardEvents);

    /// <summary>The runs of events that were seen since the program started.</summary>
    private sealed class SeenEvents : HashSet<string>
    {
        public SeenEvents(GameEngine _)
        {
        }
    }
}
