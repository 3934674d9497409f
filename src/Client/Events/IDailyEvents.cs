namespace ZOLT;

/// <summary>The manager of the events that a day brings.</summary>
public interface IDailyEvents
{
    /// <summary>Looks which events are open to the player now.</summary>
    void FetchAndSortDailyEvents();

    /// <summary>The keys of the events that are on now, for the marks of what the player has not looked at today.</summary>
    IEnumerable<string> StartedEventKeys => [];
}
