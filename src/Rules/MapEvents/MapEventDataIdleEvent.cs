using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>An event on which sharks are sent and come back later.</summary>
[SerializableDataClass("MapEventDataIdleEvent")]
public sealed class MapEventDataIdleEvent : MapEventData
{
    /// <summary>The sharks sent; cleared when the event ends.</summary>
    [SerializableDataField("fishes")]
    public List<string>? fishes;

    /// <summary>The event has ended and its sharks are free again.</summary>
    [SerializableDataField("fish_freed")]
    public bool fishFreed;

    public MapEventDataIdleEvent()
    {
    }

    public MapEventDataIdleEvent(MapEventData other)
        : base(other)
    {
    }
}
