/*
 * Writes a record as a JSON object and reads it back from text or from a token tree. Write puts
 * class name and version before the members, and the text reader depends on that order: it creates
 * the record at the first known member and judges members by the version read so far. The tree
 * reader looks both up by key first, so order does not matter there. Records of a known class then
 * pass through Upgrade. RecordFormat<T> applies the same path to a record held by a member.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dorvane.BaseGame.SerializableData;

/// <summary>Writes and reads records where one class is expected: that class itself, or one derived from it.</summary>
internal sealed class RecordFormat(GameDataClassHierarchy declared, SerializableDataLibrary library)
{
    private const string TypeKey = SerializableDataLibrary.JsonReservedClassTypeKey;
    private const string VersionKey = SerializableDataLibrary.JsonReservedVersionKey;

    /// <summary>
    /// Creating a format builds no members yet; when several threads need them first, Lazy lets one
    /// build while the others wait.
    /// </summary>
    private readonly Lazy<RecordMembers> members = new(() => new RecordMembers(declared, library));

    /// <summary>Compiled when the class is first written or read.</summary>
    private RecordMembers Members => members.Value;

    public void Write(JsonTextOutput text, SerializableDataBase record)
    {
        GameDataClassHierarchy actual = declared;
        text.Open('{');
        // A record of exactly the declared class goes without a name. One whose class is
        // unregistered or not accepted here is written with the declared class's members and no
        // name.
        if (record.GetType() != declared.ClassType
            && library.GetDataClassHierarchyByType(record.GetType()) is { } own && declared.Accepts(own))
        {
            actual = own;
            text.Name(TypeKey);
            text.Text(actual.ClassName);
        }

        if (actual.NowVersion != 1)
        {
            text.Name(VersionKey);
            text.Number((long)actual.NowVersion);
        }

        foreach (MemberFormat member in actual.Format.Members.Current)
        {
            member.Write(text, record);
        }

        text.Close('}');
    }

    /// <summary>Reads the object whose opening bracket the text has just passed.</summary>
    public SerializableDataBase? Read(JsonTextInput text)
    {
        if (text.Kind != JsonToken.StartObject)
        {
            throw text.Error($"Try to load '{declared.ClassName}', but is not an object");
        }

        // Turns null when the text names an unknown class and the options allow it; members are
        // passed over while it is null.
        GameDataClassHierarchy? actual = declared;
        SerializableDataBase? record = null;
        int version = 1;

        // Records name their members in the order in which they are written, so the next one is mostly known.
        int next = 0;
        while (text.ReadName(actual?.Format.Members.KeyAt(next), out bool isNext))
        {
            // Take keys a, b, c and a text with only a and c. After a, next is 1; c is not b, so
            // the lookup gives 2 and next becomes 3, where KeyAt has no guess left. An unknown key
            // leaves next unchanged.
            int index = isNext ? next : actual?.Format.Members.IndexOf(text.Text) ?? -1;
            if (index >= 0)
            {
                MemberFormat member = actual!.Format.Members.All[index];
                next = index + 1;
                // From here on a type key can no longer switch to another class, because the
                // record exists.
                record ??= Construct(actual, text);
                text.ReadValue();
                // Without a version in the text, a member with FromVersion 2 is judged by version
                // 1: it is reset, and its value is skipped so that reading can go on at the next
                // name.
                if (member.Declaration.IsAvailalbe(version))
                {
                    member.Read(text, record);
                }
                else
                {
                    member.Reset(record);
                    text.SkipValue();
                }

                continue;
            }

            if (text.Text.IsEmpty)
            {
                throw text.Error("property name can't be null or empty");
            }

            // Both tests must come before ReadValue, after which text.Text holds the value and no
            // longer the key.
            bool isType = text.Text.SequenceEqual(TypeKey);
            bool isVersion = text.Text.SequenceEqual(VersionKey);

            text.ReadValue();
            if (isType)
            {
                actual = Resolve(text, actual, isOpen: record == null);
            }
            else if (isVersion)
            {
                version = ReadVersion(text, version);
                CheckVersion(version, actual, text);
            }
            else
            {
                text.SkipValue();
            }
        }

        // An object without known members still gives a new record. If the class is unknown, the
        // result is what was read before its name, or null, and no upgrade runs.
        return actual == null ? record : Upgrade(record ?? Construct(actual, text), version, actual.NowVersion);
    }

    public SerializableDataBase Read(JObject tree)
    {
        GameDataClassHierarchy actual = declared;
        if (tree[TypeKey] is JValue type && ScalarFormats.TextOf(type) is { Length: > 0 } name)
        {
            GameDataClassHierarchy named = library.GetDataClassHierarchy(name)
                ?? throw new SerializableDataException($"Can't find ClassHierarchy{name}");
            // A known class that is not accepted gives way to the declared one, but an unknown
            // name throws, with no option to ignore it.
            actual = declared.Accepts(named) ? named : declared;
        }

        // A missing or unreadable version, or one below 1, counts as 1; the text reader throws on
        // an unreadable one.
        int version = tree[VersionKey] is JValue stored
            && int.TryParse(ScalarFormats.TextOf(stored), NumberStyles.Integer, CultureInfo.InvariantCulture, out int number)
                ? Math.Max(number, 1)
                : 1;
        CheckVersion(version, actual, null);
        SerializableDataBase record = Construct(actual, null);
        // Members dropped since the stored version are read too, so upgrade routines can still use
        // their values.
        foreach (MemberFormat member in actual.Format.Members.All)
        {
            if (!member.Declaration.IsAvailalbe(version))
            {
                member.Reset(record);
            }
            else if (tree[member.Key] is { } token)
            {
                member.Read(token, record);
            }
        }

        return Upgrade(record, version, actual.NowVersion);
    }

    /// <summary>An error at the text's present place, or without a place when a tree is read.</summary>
    private static SerializableDataException Error(JsonTextInput? text, string message, Exception? inner = null) =>
        text?.Error(message, inner) ?? new SerializableDataException(message, inner);

    private static void CheckVersion(int version, GameDataClassHierarchy? actual, JsonTextInput? text)
    {
        if (actual != null && actual.NowVersion < version)
        {
            throw Error(text, "Version is newer than current class define");
        }
    }

    /// <summary>
    /// Failures of the constructor, and the refusal to create an abstract class, leave here as
    /// SerializableDataException.
    /// </summary>
    private static SerializableDataBase Construct(GameDataClassHierarchy actual, JsonTextInput? text)
    {
        try
        {
            return actual.Format.Members.Construct();
        }
        catch (Exception failure)
        {
            throw text is null
                ? new SerializableDataException($"Can't create CreateInstance{actual.ClassType}", failure)
                : text.Error($"Can't create CreateInstance: '{actual.ClassType}', exception: {failure.Message}", failure);
        }
    }

    /// <summary>
    /// The version never goes down: after 3, a second key with 2 leaves 3. Null changes nothing,
    /// and a number too large for an int throws.
    /// </summary>
    private static int ReadVersion(JsonTextInput text, int version)
    {
        if (text.Kind == JsonToken.Null)
        {
            return version;
        }

        return text.Kind is JsonToken.Integer or JsonToken.String
            && int.TryParse(text.Text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number)
                ? Math.Max(number, version)
                : throw text.Error($"failed to read version information as Int: {text.Kind}");
    }

    /// <param name="isOpen">No member has been read yet, so the class can still change.</param>
    private GameDataClassHierarchy? Resolve(JsonTextInput text, GameDataClassHierarchy? actual, bool isOpen)
    {
        if (text.Kind is JsonToken.StartObject or JsonToken.StartArray)
        {
            throw text.Error($"a class name cannot be a {text.Kind}");
        }

        if (text.Kind == JsonToken.Null || text.Text.IsEmpty)
        {
            return actual;
        }

        string name = text.TextAsString;
        // A known class that comes too late or is not accepted leaves the present one in place. An
        // unknown one gives null or throws, even after members have been read.
        return library.GetDataClassHierarchy(name) is { } named ? isOpen && declared.Accepts(named) ? named : actual
            : text.Options.ignoreMissedClass ? null
            : throw text.Error($"Can't find ClassHierarchy: '{name}'");
    }

    /// <summary>Runs the declared class's routines, one version after the other; each may replace the record.</summary>
    private SerializableDataBase Upgrade(SerializableDataBase record, int version, int nowVersion)
    {
        // From version 1 to 3 this looks up routines 1 and 2; a version without one leaves the
        // record as it is.
        for (; version < nowVersion; version++)
        {
            if (declared.UpgradeDelegates.TryGetValue(version, out SerializableDataUpgradeDelegate? upgrade))
            {
                upgrade(version, ref record);
            }
        }

        return record;
    }
}

/// <summary>A record as the value of a member of type <typeparamref name="T"/>.</summary>
internal sealed class RecordFormat<T>(GameDataClassHierarchy declared) : ValueFormat<T>
    where T : class
{
    /// <remarks>A member declared as a plain object may hold something else; that is never sent.</remarks>
    public override void Write(JsonTextOutput text, T? value)
    {
        if (value is SerializableDataBase record)
        {
            declared.Format.Write(text, record);
        }
        else
        {
            text.Raw("null");
        }
    }

    public override bool TryRead(JsonTextInput text, [MaybeNullWhen(false)] out T value)
    {
        if (text.Kind is not (JsonToken.StartObject or JsonToken.Null))
        {
            throw text.Error(
                $"serialize object failed, declared type: '{declared.ClassName}' not match with '{text.Kind}' has been detected");
        }

        // The cast goes through object because T is only known to be a class. An ignored unknown
        // class gives null and so false, just like a JSON null.
        value = text.Kind == JsonToken.Null ? null : (T?)(object?)declared.Format.Read(text);
        return value != null;
    }

    public override bool TryRead(JToken token, [MaybeNullWhen(false)] out T value)
    {
        // A token that is not an object gives false here, where the text reader throws for
        // anything but an object or null.
        value = token is JObject tree ? (T)(object)declared.Format.Read(tree) : null;
        return value != null;
    }
}
