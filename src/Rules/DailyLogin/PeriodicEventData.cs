/*
 * Stores at most one occurrence for each event type, so receiving a newer one replaces the older.
 * PeriodicEventProxy does its reading and writing through the small methods here.
 */
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The last received occurrence of each kind of periodic event.</summary>
[SerializableDataClass("PeriodicEventData")]
public sealed class PeriodicEventData : GameData
{
    [SerializableDataField("received")]
    public Dictionary<string, PeriodicEventDatum> received = [];

    public PeriodicEventDatum? Get(string eventType) => received.GetValueOrDefault(eventType);

    public void Add(string eventType, PeriodicEventDatum datum) => received[eventType] = datum;

    /// <summary>
    /// Does nothing when the type has no entry.
    /// </summary>
    public void Remove(string eventType) => received.Remove(eventType);
}

/// <summary>One occurrence of a periodic event.</summary>
[SerializableDataClass("PeriodicEventDatum")]
public sealed class PeriodicEventDatum : SerializableDataBase
{
    /// <summary>
    /// Completes a parameter name in ExclusiveBreedingEventHelper: key "3" selects
    /// ExclusiveBreedID3.
    /// </summary>
    [SerializableDataField("key")]
    public string? key;

    [SerializableDataField("start_time")]
    public long start_time;

    [SerializableDataField("end_time")]
    public long end_time;

    /// <summary>
    /// Compares the key as well as the times, so two occurrences in the same hours with different
    /// keys are not equal.
    /// </summary>
    public bool IsEqualTo(PeriodicEventDatum other) =>
        start_time == other.start_time && end_time == other.end_time && key == other.key;
}
