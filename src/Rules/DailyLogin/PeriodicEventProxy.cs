/*
 * Records, clears and looks up received events by type, passing each call on to the player's
 * PeriodicEventData record.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Which occurrence of each recurring event the player has received.</summary>
public sealed class PeriodicEventProxy : RecordProxy<PeriodicEventData>
{
    public void ReceiveEvent(string eventType, PeriodicEventDatum datum) => Record.Add(eventType, datum);

    public void FinishEvent(string eventType) => Record.Remove(eventType);

    public PeriodicEventDatum? GetEventReceivedDatum(string eventType) => Record.Get(eventType);

    /// <summary>
    /// True for any stored occurrence of the type, even one whose end time has passed, until
    /// FinishEvent removes it.
    /// </summary>
    public bool IsEventReceived(string eventType) => Record.Get(eventType) is not null;

    /// <summary>
    /// Both times must match exactly, so an earlier occurrence of the type does not count. The key
    /// is not compared.
    /// </summary>
    public bool IsEventReceived(string eventType, long startTime, long endTime) =>
        Record.Get(eventType) is { } datum && datum.start_time == startTime && datum.end_time == endTime;
}
