namespace Dorvane.BaseGame.SerializableData;

/// <summary>Options of one write or read.</summary>
public sealed class JsonSerializeOptions
{
    public static readonly JsonSerializeOptions DefaultJsonSerializeOptions = new();

    /// <summary>A record of an unknown class is read as none instead of ending the read.</summary>
    public bool ignoreMissedClass { get; init; }

    /// <summary>The text is indented.</summary>
    public bool prettyOutput { get; init; }

    /// <summary>An enumeration value that cannot be read leaves its member at zero instead of ending the read.</summary>
    public bool ignoreUndefinedEnumType { get; init; }
}
