/*
 * Names a place by area and slot and compares it by value, so that a newly made point equals one
 * from a list of free points, as MapEventFactory needs.
 */
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>A place for an event on the globe.</summary>
[SerializableDataClass("MapEventPoint")]
public sealed class MapEventPoint : SerializableDataBase, IEquatable<MapEventPoint>
{
    [SerializableDataField("area_id")]
    public int AreaId { get; set; }

    /// <summary>Counted from 0 within the area.</summary>
    [SerializableDataField("slot")]
    public int Slot { get; set; }

    public static bool operator ==(MapEventPoint? p1, MapEventPoint? p2) => p1 is null ? p2 is null : p1.Equals(p2);

    public static bool operator !=(MapEventPoint? p1, MapEventPoint? p2) => !(p1 == p2);

    public bool Equals(MapEventPoint? other) => other is not null && AreaId == other.AreaId && Slot == other.Slot;

    public override bool Equals(object? obj) => Equals(obj as MapEventPoint);

    /// <summary>
    /// Both fields can be set, so don't change a point while it is a key.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(AreaId, Slot);
}
