namespace Dorvane.BaseGame.SerializableData;

/// <summary>How an enumeration member is written.</summary>
public enum SerializeMethod
{
    Auto = 0,
    AsInt = 1,
    AsString = 2,
}

/// <summary>Declares a record class: its name on the wire and the version of its layout.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public class SerializableDataClassAttribute(string? className = null) : Attribute
{
    private int nowVersion = 1;

    /// <summary>The wire name; the class's simple name stands in when it is empty.</summary>
    public string? ClassName { get; protected init; } = className;

    public int NowVersion
    {
        get => nowVersion;
        set => nowVersion = value >= 2 ? value : 1;
    }
}

/// <summary>Declares a member of a record: its JSON key and the class versions that have it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public class SerializableDataFieldAttribute(string fieldName) : Attribute
{
    private int fromVersion = 1;
    private int deprecatedVersion;

    public string FieldName { get; } = fieldName;

    public int FromVersion
    {
        get => fromVersion;
        set => fromVersion = value >= 2 ? value : 1;
    }

    /// <summary>First version without the member; 0 means that it is never dropped.</summary>
    public int DeprecatedVersion
    {
        get => deprecatedVersion;
        set => deprecatedVersion = Math.Max(value, 0);
    }

    public SerializeMethod EnumSerializeMethod { get; set; } = SerializeMethod.Auto;

    public bool IsAvailalbe(int version) =>
        FromVersion <= version && (DeprecatedVersion == 0 || version < DeprecatedVersion);
}
