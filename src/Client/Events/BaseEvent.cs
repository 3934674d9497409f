namespace ZOLT;

/// <summary>What kind of event it is. Live events and telemetry know the kinds by these names.</summary>
public enum BaseEventType
{
    Null = 0,
    ExclusiveBreeding = 1,
    EarlyShark = 2,
    HappyTraining = 3,
    HappyBreedingPromotion = 4,
    HappyFeeding = 5,
    MapIdleEvent = 6,
    MapTeaseBattle = 7,
    MapNstarBattle = 8,
    MapEndLessBattle = 9,
    MapBossFight = 10,
    ShopPromotion = 11,
}

/// <summary>Something that goes on for a while, as the board of events shows it.</summary>
public abstract class BaseEvent
{
    public abstract BaseEventType EventType { get; }

    /// <summary>Another one for every run of the event.</summary>
    public abstract string EventInstanceID { get; }

    /// <summary>The same for all runs; cards choose their reward by it.</summary>
    public virtual string EventID => EventTypeID;

    /// <summary>Key of its name.</summary>
    public abstract string NameLoc { get; }

    /// <summary>Key of what it brings.</summary>
    public abstract string DescLoc { get; }

    /// <summary>Fills the names in both texts.</summary>
    public virtual (string Name, object? Value)[] LocParameter => [];

    public abstract string Icon { get; }

    /// <summary>Tells the events of one story apart in the records of play.</summary>
    public virtual int TrackedId => 0;

    /// <summary>False for events that wait until the player has done them.</summary>
    public virtual bool CanExpire => true;

    public abstract bool IsStarted { get; }

    public virtual bool IsJoined => true;

    /// <summary>Nothing is left to do but to take what it has brought.</summary>
    public virtual bool CanClaim => false;

    public string EventTypeID => EventType.ToString();

    /// <summary>False for bonuses that simply hold wherever the player is.</summary>
    public virtual bool LeadsSomewhere => true;

    /// <summary>Seconds until it begins; 0 when it has begun, or when nobody knows.</summary>
    public abstract long GetWaitSeconds();

    /// <summary>Seconds until it ends.</summary>
    public abstract long GetLeftSeconds();

    /// <summary>Leads to where the player has something of it.</summary>
    public virtual void Go()
    {
    }
}

/// <summary>A manager that has events for the board.</summary>
public interface IBoardEvents
{
    IEnumerable<BaseEvent> BoardEvents { get; }
}
