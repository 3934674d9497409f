using Newtonsoft.Json.Linq;

namespace Dorvane.BaseGame.SerializableData;

/// <summary>Turns records into JSON and back.</summary>
public sealed class SerializableDataLibrary
{
    private static readonly Lazy<SerializableDataLibrary> Process = new(() => new SerializableDataLibrary());

    /// <summary>The library of this process, which knows every record class of <see cref="GameAssemblies"/>.</summary>
    public static SerializableDataLibrary Instance => Process.Value;

    /// <summary>Writes a record without its class name: the reader is told the class.</summary>
    /// <returns>False when the class is not registered.</returns>
    public bool SerializeToJsonString(SerializableDataBase? record, out string? text, JsonSerializeOptions? options = null) =>
        throw new NotImplementedException();

    /// <summary>Writes a record with its class name in front, for a reader that does not know what comes.</summary>
    public bool SerializeToJsonStringAuto(SerializableDataBase? record, out string text, JsonSerializeOptions? options = null) =>
        throw new NotImplementedException();

    /// <inheritdoc cref="SerializeToJsonString"/>
    public bool SerializeToJsonObject(SerializableDataBase? record, out JObject? tree) =>
        throw new NotImplementedException();

    /// <inheritdoc cref="SerializeToJsonStringAuto"/>
    public bool SerializeToJsonObjectAuto(SerializableDataBase? record, out JObject? tree) =>
        throw new NotImplementedException();

    /// <summary>Reads a record of the declared class, or of a class derived from it that the text names.</summary>
    /// <exception cref="SerializableDataException">The text is no such record; the message says where.</exception>
    public bool SerializeFromJsonString(
        string? text, Type declaredClass, out SerializableDataBase? record, JsonSerializeOptions? options = null) =>
        throw new NotImplementedException();

    /// <inheritdoc cref="SerializeFromJsonString(string?, Type, out SerializableDataBase?, JsonSerializeOptions?)"/>
    public TGameData? SerializeFromJsonString<TGameData>(string? text, JsonSerializeOptions? options = null)
        where TGameData : SerializableDataBase =>
        SerializeFromJsonString(text, typeof(TGameData), out SerializableDataBase? record, options)
            ? record as TGameData
            : null;

    /// <summary>Reads a record of the declared class from a token tree.</summary>
    /// <returns>False when the declared class is not registered.</returns>
    public bool SerializeFromJsonObject(JObject? tree, Type declaredClass, out SerializableDataBase? record) =>
        throw new NotImplementedException();

    /// <inheritdoc cref="SerializeFromJsonObject(JObject?, Type, out SerializableDataBase?)"/>
    public TGameData? SerializeFromJsonObject<TGameData>(JObject? tree)
        where TGameData : SerializableDataBase =>
        SerializeFromJsonObject(tree, typeof(TGameData), out SerializableDataBase? record) ? record as TGameData : null;

    /// <summary>Reads a record of whatever registered class the tree names; none when it names none.</summary>
    public SerializableDataBase? SerializeFromJsonObjectAuto(JObject? tree) => throw new NotImplementedException();
}
