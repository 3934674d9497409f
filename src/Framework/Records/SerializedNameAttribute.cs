namespace Dorvane.BaseGame.SerializableData;

/// <summary>Among several names of one enumeration value, marks the one that is written. All of them can be read.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SerializedNameAttribute : Attribute;
