namespace ZOLT;

/// <summary>The manager of the events that a day brings.</summary>
public interface IDailyEvents
{
    /// <summary>Looks which events are open to the player now.</summary>
    void FetchAndSortDailyEvents();
}
