using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.LiveEvents;
using ZOLT.Client;
using ZOLT.GameAction;
using ZOLT.GameAction.Pedia;

namespace ZOLT;

/// <summary>The bonuses and the exclusive species that come with the hours and days.</summary>
/// <remarks>Events are read anew whenever someone asks, so that none begins or ends unnoticed.</remarks>
[ManagerKey(ManagerName.DailyEvent)]
public sealed class DailyEventManager : Manager, IBoardEvents
{
    private static readonly string Exclusive = BaseEventType.ExclusiveBreeding.ToString();

    /// <summary>Events that were announced wrongly, and have been logged.</summary>
    private readonly HashSet<LiveEventItem> malformed = [];

    /// <summary>What has begun comes first, then what begins soonest.</summary>
    public List<LiveEvent> OrderedEventList =>
        IsUnlocked ? [.. Read().OrderBy(static one => one.IsStarted ? 0 : 1).ThenBy(static one => one.GetWindow()?.Start)] : [];

    public IEnumerable<BaseEvent> BoardEvents => OrderedEventList;

    /// <summary>Something is on that the player has not looked at today.</summary>
    public bool HasNews => Hints.Any(static hint => DataManager.NewHint!.GetDaily(hint, TimeUtil.ServerTime) != NewDailyHintState.READ);

    private IEnumerable<string> Hints =>
        OrderedEventList.Where(static one => one.IsStarted).Select(static one => $"{NewHintType.DAILY_EVENT}_{one.LiveEventKey}");

    private static bool IsUnlocked => DataManager.PlayerData is { } player && DailyEventHelper.IsUnlocked(DataManager.GameConfigCollection, player);

    /// <summary>The bonus of a kind that counts right now, or null.</summary>
    public static DailyEvent? Running(BaseEventType type) => AppFacade.Instance.GetManager<DailyEventManager>(ManagerName.DailyEvent)?.OrderedEventList
        .OfType<DailyEvent>().FirstOrDefault(one => one.EventType == type && one.IsStarted);

    /// <summary>Keeps for today how far the player has come with the events that are on now.</summary>
    public void Note(NewDailyHintState reached)
    {
        Dictionary<string, NewDailyHintState> updates = Hints
            .Where(hint => DataManager.NewHint!.GetDaily(hint, TimeUtil.ServerTime) < reached).ToDictionary(static hint => hint, _ => reached);
        if (updates.Count > 0)
        {
            GameActionManager.TryRunAction(new NewDailyHint { updates = updates });
        }
    }

    public override void Init() => FetchAndSortDailyEvents();

    public override void Restart() => malformed.Clear();

    /// <summary>A new level may open events, or another offer of the exclusive one.</summary>
    public void FetchAndSortDailyEvents()
    {
        CheckExclusiveEvent();
        LockBreeds();
    }

    protected override void OnStart() => StartTimer(nameof(CheckExclusiveEvent), 1, CheckExclusiveEvent, 1);

    private IEnumerable<LiveEvent> Read()
    {
        foreach (BaseEventType type in DailyEvent.Types)
        {
            LiveEventItem? item = DailyEventHelper.GetFirstActiveEvent(DataManager.LiveEventData, type.ToString(), TimeUtil.ServerTime);
            if (Make(item, found => new DailyEvent(type, found) is var one && one.GetWindow() is not null ? one : null) is { } daily)
            {
                yield return daily;
            }
        }

        if (ReadExclusive() is { } exclusive)
        {
            yield return exclusive;
        }
    }

    private ExclusiveBreedingEvent? ReadExclusive() => Make(
        ExclusiveBreedingEventHelper.GetFirstActiveEvent(DataManager.LiveEventData, Exclusive, TimeUtil.ServerTime),
        static item => new ExclusiveBreedingEvent(item) is var one && one.CheckValid() ? one : null);

    /// <summary>An event that was announced wrongly is logged once and left out; it spoils no other.</summary>
    private T? Make<T>(LiveEventItem? item, Func<LiveEventItem, T?> make)
        where T : LiveEvent
    {
        T? made = null;
        if (item is not null && malformed.Add(item))
        {
            Engine.Guard.Run(this, _ =>
            {
                made = make(item);
                malformed.Remove(item);
            });
        }

        return made;
    }

    /// <summary>Notes the species of a run that has begun, and forgets the one of a run that is over.</summary>
    private void CheckExclusiveEvent()
    {
        if (!IsUnlocked)
        {
            return;
        }

        PeriodicEventProxy received = DataManager.PeriodicEvent!;
        int level = DataManager.PlayerStatus!.Level;
        if (ReadExclusive() is { LiveEventItem: { } item } exclusive && exclusive.GetWindow() is (long start, long end))
        {
            if (!received.IsEventReceived(Exclusive, start, end)
                && GameActionManager.TryRunAction(new ReceivePeriodicEvent
                {
                    eventType = Exclusive,
                    receiveKey = ExclusiveBreedingEventHelper.GetUtmostIndexForCurrentLevel(item, level).ToString(),
                    startTime = start,
                    endTime = end,
                }))
            {
                GameActionManager.TryRunAction(new UnlockBreed { breedId = exclusive.GetAvailableBreedID(), eventID = Exclusive });
            }
        }
        else if (received.IsEventReceived(Exclusive))
        {
            GameActionManager.TryRunAction(new FinishPeriodicEvent { eventType = Exclusive });
            LockBreeds();
        }
    }

    /// <summary>Takes back the species of past events of which the player has no shark.</summary>
    private void LockBreeds()
    {
        if (!IsUnlocked)
        {
            return;
        }

        List<string> offered = ReadExclusive() is { } running ? ExclusiveBreedingEventHelper.GetAllBreedIDs(running.LiveEventItem) : [];
        foreach (IBreedGettable breed in DataManager.Breeds.GetBreedsWithConditon<IBreedGettable>(
            breed => !offered.Contains(breed.Id) && breed.IsLent(DataManager.PlayerData!)))
        {
            GameActionManager.TryRunAction(new LockBreed { breedId = breed.Id });
        }
    }
}
