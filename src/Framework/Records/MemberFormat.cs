/*
 * Carries one record member between the record and JSON, which arrives either as running text or
 * as a parsed JToken. Create picks the class for a single value, list or map; that class reaches
 * the member through delegates from MemberAccess and leaves each value to a ValueFormat. Before a
 * text Read, the caller must already have read the value's first token. Lists and maps are built
 * anew and stored only when complete, so an error midway leaves the member's former value in
 * place.
 */
using System.Runtime.InteropServices;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dorvane.BaseGame.SerializableData;

/// <summary>Writes and reads one member of a record.</summary>
/// <param name="field">The member.</param>
/// <param name="valueName">What records call the class of its values.</param>
internal abstract class MemberFormat(GameDataClassField field, string valueName)
{
    public string Key { get; } = field.DataFieldAttribute.FieldName;

    public SerializableDataFieldAttribute Declaration { get; } = field.DataFieldAttribute;

    protected string ValueName => valueName;

    /// <summary>The key as it stands in the text, with quotes and colon.</summary>
    public string QuotedKey { get; } = JsonTextOutput.Quote(field.DataFieldAttribute.FieldName);

    /// <summary>
    /// Writes the key as well as the value, so that an implementation can leave out the whole
    /// entry.
    /// </summary>
    public abstract void Write(JsonTextOutput text, SerializableDataBase record);

    /// <summary>Stores the value on which the text stands.</summary>
    public abstract void Read(JsonTextInput text, SerializableDataBase record);

    public abstract void Read(JToken token, SerializableDataBase record);

    /// <summary>Takes the member's value away.</summary>
    public abstract void Reset(SerializableDataBase record);

    /// <summary>Makes the format of a member, or none when records do not hold its kind.</summary>
    public static MemberFormat? Create(GameDataClassField field, SerializableDataLibrary library)
    {
        object? value = library.FormatOf(field.FieldSingleType, field.DataFieldAttribute.EnumSerializeMethod);
        Type? format = field.CollectionType switch
        {
            SerializableDataFieldCollectionType.Single => typeof(SingleFormat<>),
            SerializableDataFieldCollectionType.Hash => typeof(MapFormat<>),
            SerializableDataFieldCollectionType.Array => typeof(ListFormat<>),
            _ => null,
        };
        // A List<int> member, for example, has the kind Array and the single type int, which gives
        // ListFormat<int>. The arguments are matched at run time, so the constructors of all three
        // formats must keep the order field, name, value.
        return value == null || format == null || !field.CanGetAndSet
            ? null
            : (MemberFormat)Activator.CreateInstance(
                format.MakeGenericType(field.FieldSingleType), field, library.GetDataClassNameByType(field.FieldSingleType), value)!;
    }
}

/// <summary>A member of type <typeparamref name="TMember"/>.</summary>
internal abstract class MemberFormat<TMember>(GameDataClassField field, string valueName) : MemberFormat(field, valueName)
{
    /// <summary>
    /// For an unconstrained type parameter the question mark adds no Nullable: an int member gives
    /// Func&lt;SerializableDataBase, int&gt;, as the emitted code requires.
    /// </summary>
    protected Func<SerializableDataBase, TMember?> Get { get; } = MemberAccess.Getter<TMember?>(field.Member);

    protected Action<SerializableDataBase, TMember?> Set { get; } = MemberAccess.Setter<TMember?>(field.Member);

    public override void Reset(SerializableDataBase record) => Set(record, default);
}

internal sealed class SingleFormat<T>(GameDataClassField field, string valueName, ValueFormat<T> value)
    : MemberFormat<T>(field, valueName)
{
    public override void Write(JsonTextOutput text, SerializableDataBase record)
    {
        // Written even when the member is null, whereas lists and maps then leave out their key.
        text.QuotedName(QuotedKey);
        value.Write(text, Get(record));
    }

    /// <summary>
    /// A value that TryRead turns down still overwrites the member, with null or zero.
    /// </summary>
    public override void Read(JsonTextInput text, SerializableDataBase record) =>
        Set(record, value.TryRead(text, out T? read) ? read : default);

    public override void Read(JToken token, SerializableDataBase record) =>
        Set(record, value.TryRead(token, out T? read) ? read : default);
}

internal sealed class ListFormat<T>(GameDataClassField field, string valueName, ValueFormat<T> value)
    : MemberFormat<List<T?>>(field, valueName)
{
    private readonly string memberName = field.Member.Name;

    public override void Write(JsonTextOutput text, SerializableDataBase record)
    {
        List<T?>? list = Get(record);
        if (list == null)
        {
            // A null list leaves no trace in the text, while an empty one is written as [].
            return;
        }

        text.QuotedName(QuotedKey);
        text.Open('[');
        // The span does not notice changes to the list, so nothing may add or remove elements
        // during the loop.
        foreach (T? element in CollectionsMarshal.AsSpan(list))
        {
            // Of three records whose second is null, only two are written and the third moves up
            // to index 1, unless KeepsEmptyPlaces is set. Null strings always keep their place,
            // and numbers are never null.
            if (element != null || typeof(T) == typeof(string) || text.KeepsEmptyPlaces)
            {
                text.Separate();
                value.Write(text, element);
            }
        }

        text.Close(']');
    }

    public override void Read(JsonTextInput text, SerializableDataBase record)
    {
        if (text.Kind == JsonToken.Null)
        {
            Reset(record);
            return;
        }

        if (text.Kind != JsonToken.StartArray)
        {
            throw text.Error($"Try to load field: '{memberName}' with array type: '{ValueName}', but is not an Array");
        }

        List<T?> list = [];
        while (text.ReadElement())
        {
            // ReadElement has already read the element's first token. If TryRead turns it down, a
            // class such as string still gets an entry, so later indexes hold; an int has no null
            // to stand for the gap, so the read ends.
            list.Add(value.TryRead(text, out T? read) || default(T) == null
                ? read
                : throw text.Error($"a list of '{ValueName}' cannot hold an empty place"));
        }

        Set(record, list);
    }

    public override void Read(JToken token, SerializableDataBase record)
    {
        List<T?> list = [];
        foreach (JToken element in token as JArray ?? throw new SerializableDataException($"'{Key}' is not an Array"))
        {
            // Elements that are turned down are dropped here, even for classes, so the list can be
            // shorter than the array.
            if (value.TryRead(element, out T? read))
            {
                list.Add(read);
            }
        }

        Set(record, list);
    }
}

internal sealed class MapFormat<T>(GameDataClassField field, string valueName, ValueFormat<T> value)
    : MemberFormat<Dictionary<string, T?>>(field, valueName)
{
    public override void Write(JsonTextOutput text, SerializableDataBase record)
    {
        Dictionary<string, T?>? map = Get(record);
        if (map == null)
        {
            return;
        }

        text.QuotedName(QuotedKey);
        text.Open('{');
        foreach ((string key, T? element) in map)
        {
            // Unlike a list, a map keeps entries whose value is null, because the key itself
            // carries meaning.
            text.Name(key);
            value.Write(text, element);
        }

        text.Close('}');
    }

    public override void Read(JsonTextInput text, SerializableDataBase record)
    {
        if (text.Kind == JsonToken.Null)
        {
            Reset(record);
            return;
        }

        if (text.Kind != JsonToken.StartObject)
        {
            throw text.Error($"Try to load '{ValueName}', but is not an Dictionary");
        }

        Dictionary<string, T?> map = [];
        while (text.ReadName())
        {
            // Must be taken before ReadValue, which moves the reader's text on to the value.
            string key = text.TextAsString;
            if (key.Length == 0)
            {
                throw text.Error("key in dictionary can't be null or empty");
            }

            // ReadName stops behind the colon, so the value still has to be read, unlike after
            // ReadElement.
            text.ReadValue();
            T? element = value.TryRead(text, out T? read) || default(T) == null
                ? read
                : throw text.Error($"a map of '{ValueName}' cannot hold an empty place");
            // Keys differ by case: "a" and "A" are two entries, but a second "a" ends the read
            // instead of replacing the first.
            if (!map.TryAdd(key, element))
            {
                throw text.Error($"key in dictionary occurs twice: '{key}'");
            }
        }

        Set(record, map);
    }

    public override void Read(JToken token, SerializableDataBase record)
    {
        Dictionary<string, T?> map = [];
        foreach ((string key, JToken? element) in token as JObject ?? throw new SerializableDataException($"'{Key}' is not an Object"))
        {
            // Entries that are turned down vanish along with their key. Add cannot meet a
            // duplicate, since a JObject holds each name once.
            if (element != null && value.TryRead(element, out T? read))
            {
                map.Add(key, read);
            }
        }

        Set(record, map);
    }
}
