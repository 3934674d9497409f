using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using Dorvane.BaseGame.Core.Log;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dorvane.BaseGame.SerializableData;

/// <summary>Knows all record classes and turns records into JSON and back.</summary>
/// <remarks>Nothing changes once it is built, so any number of threads may write and read at once.</remarks>
public sealed class SerializableDataLibrary
{
    /// <summary>Names a record's class where it is not the one that the reader expects.</summary>
    public const string JsonReservedClassTypeKey = "s_t";

    /// <summary>Gives the version of a record's class where it is not 1.</summary>
    public const string JsonReservedVersionKey = "s_v";

    /// <summary>Databases add this key; readers pass over it.</summary>
    public const string RevervedIdKey = "_id";

    private static readonly Lazy<SerializableDataLibrary> Process = new(LoadGameAssemblies);

    private static readonly JsonSerializerOptions Indented =
        new() { WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, MaxDepth = JsonTextInput.MaxDepth };

    private readonly Dictionary<string, GameDataClassHierarchy> classHierarchyDictionary = [];
    private readonly Dictionary<Type, GameDataClassHierarchy> typedClassHierarchyDictionary = [];

    /// <summary>Builds a library of its own for the given record classes; the game uses <see cref="Instance"/>.</summary>
    public SerializableDataLibrary(IEnumerable<Type> classes)
    {
        EnumHierarchy = new GameDataClassHierarchy("enum", null, this);
        foreach ((string name, Type type) in new[]
        {
            ("int", typeof(int)), ("long", typeof(long)), ("string", typeof(string)), ("bool", typeof(bool)),
            ("float", typeof(float)), ("double", typeof(double)), ("byte", typeof(byte)), ("object", typeof(object)),
        })
        {
            Add(new GameDataClassHierarchy(name, type, this));
        }

        foreach (Type type in classes.Where(type => type.IsAssignableTo(typeof(SerializableDataBase))))
        {
            Register(type);
        }

        Faults = [.. typedClassHierarchyDictionary.Values
            .Where(entry => entry.ClassAttribute != null)
            .SelectMany(entry => RecordDeclarations.FaultsOf(entry, type => GetDataClassHierarchyByType(type) != null))];
    }

    /// <summary>The library of this process, which knows every record class of <see cref="GameAssemblies"/>.</summary>
    public static SerializableDataLibrary Instance => Process.Value;

    /// <summary>Stands for all enumerations.</summary>
    public GameDataClassHierarchy EnumHierarchy { get; }

    public IReadOnlyCollection<string> RegisteredClassNames => classHierarchyDictionary.Keys;

    private GameDataClassHierarchy AnyRecord => typedClassHierarchyDictionary[typeof(object)];

    /// <summary>Declared members that records would silently lose. There must be none.</summary>
    public IReadOnlyList<string> Faults { get; }

    public GameDataClassHierarchy? GetDataClassHierarchy(string className) =>
        className == EnumHierarchy.ClassName ? EnumHierarchy : classHierarchyDictionary.GetValueOrDefault(className);

    public GameDataClassHierarchy? GetDataClassHierarchyByType(Type type) =>
        type.IsEnum ? EnumHierarchy : typedClassHierarchyDictionary.GetValueOrDefault(type);

    public string? GetDataClassNameByType(Type type) => GetDataClassHierarchyByType(type)?.ClassName;

    /// <summary>Writes a record without its class name: the reader is told the class.</summary>
    /// <returns>False when the class is not registered.</returns>
    public bool SerializeToJsonString(SerializableDataBase? record, out string? text, JsonSerializeOptions? options = null)
    {
        text = null;
        if (record != null && GetDataClassHierarchyByType(record.GetType()) is { } own)
        {
            text = Write(record, own, options);
        }

        return record == null || text != null;
    }

    /// <summary>Writes a record with its class name in front, for a reader that does not know what comes.</summary>
    public bool SerializeToJsonStringAuto(SerializableDataBase? record, out string text, JsonSerializeOptions? options = null)
    {
        text = record == null ? string.Empty : Write(record, AnyRecord, options);
        return true;
    }

    /// <inheritdoc cref="SerializeToJsonString"/>
    public bool SerializeToJsonObject(SerializableDataBase? record, out JObject? tree)
    {
        tree = null;
        if (record != null && GetDataClassHierarchyByType(record.GetType()) is { } own)
        {
            tree = WriteTree(record, own);
        }

        return record == null || tree != null;
    }

    /// <inheritdoc cref="SerializeToJsonStringAuto"/>
    public bool SerializeToJsonObjectAuto(SerializableDataBase? record, out JObject? tree)
    {
        tree = record == null || GetDataClassHierarchyByType(record.GetType()) == null ? null : WriteTree(record, AnyRecord);
        return true;
    }

    /// <summary>Reads a record of the declared class, or of a class derived from it that the text names.</summary>
    /// <exception cref="SerializableDataException">The text is no such record; the message says where.</exception>
    public bool SerializeFromJsonString(
        string? text, Type declaredClass, out SerializableDataBase? record, JsonSerializeOptions? options = null)
    {
        record = null;
        if (string.IsNullOrEmpty(text))
        {
            return true;
        }

        GameDataClassHierarchy declared = GetDataClassHierarchyByType(declaredClass)
            ?? throw new SerializableDataException($"can't get data class hierarchy for type: {declaredClass.FullName}");
        JsonTextInput input = new(text, options ?? JsonSerializeOptions.DefaultJsonSerializeOptions);
        try
        {
            input.ReadValue();
            record = declared.Format.Read(input);
            return true;
        }
        catch (Exception failure) when (failure is not SerializableDataException)
        {
            // Records may refuse a value in a setter or an upgrade; the caller learns the place all the same.
            throw input.Error(failure.Message, failure);
        }
    }

    /// <inheritdoc cref="SerializeFromJsonString(string?, Type, out SerializableDataBase?, JsonSerializeOptions?)"/>
    public TGameData? SerializeFromJsonString<TGameData>(string? text, JsonSerializeOptions? options = null)
        where TGameData : SerializableDataBase =>
        SerializeFromJsonString(text, typeof(TGameData), out SerializableDataBase? record, options)
            ? record as TGameData
            : null;

    /// <summary>Reads a record of the declared class from a token tree.</summary>
    /// <returns>False when the declared class is not registered.</returns>
    public bool SerializeFromJsonObject(JObject? tree, Type declaredClass, out SerializableDataBase? record)
    {
        record = null;
        GameDataClassHierarchy? declared = GetDataClassHierarchyByType(declaredClass);
        if (tree != null && declared != null)
        {
            record = ReadTree(tree, declared);
        }

        return tree == null || declared != null;
    }

    /// <inheritdoc cref="SerializeFromJsonObject(JObject?, Type, out SerializableDataBase?)"/>
    public TGameData? SerializeFromJsonObject<TGameData>(JObject? tree)
        where TGameData : SerializableDataBase =>
        SerializeFromJsonObject(tree, typeof(TGameData), out SerializableDataBase? record) ? record as TGameData : null;

    /// <summary>Reads a record of whatever registered class the tree names; none when it names none.</summary>
    public SerializableDataBase? SerializeFromJsonObjectAuto(JObject? tree) =>
        tree?[JsonReservedClassTypeKey] is JValue name && ScalarFormats.TextOf(name) is { } className
            && GetDataClassHierarchy(className) is { ClassAttribute: not null } declared
                ? ReadTree(tree, declared)
                : null;

    internal static bool IsReserved(string key) =>
        key is JsonReservedClassTypeKey or JsonReservedVersionKey or RevervedIdKey;

    /// <summary>The format of a single value, or none when records do not hold its kind.</summary>
    internal object? FormatOf(Type type, SerializeMethod method)
    {
        if (ScalarFormats.All.TryGetValue(type, out object? scalar))
        {
            return scalar;
        }

        if (type.IsEnum)
        {
            return type.GetEnumUnderlyingType() == typeof(int)
                ? Activator.CreateInstance(typeof(EnumFormat<>).MakeGenericType(type), method)
                : null;
        }

        return GetDataClassHierarchyByType(type) is { } record
            ? Activator.CreateInstance(typeof(RecordFormat<>).MakeGenericType(type), record)
            : null;
    }

    private static SerializableDataLibrary LoadGameAssemblies()
    {
        SerializableDataLibrary library = new(GameAssemblies.All.SelectMany(GameAssemblies.ClassesOf));
        foreach (string fault in library.Faults)
        {
            ShareLog.Instance.Error(fault);
        }

        return library;
    }

    private static string Write(SerializableDataBase record, GameDataClassHierarchy declared, JsonSerializeOptions? options)
    {
        JsonTextOutput output = new();
        declared.Format.Write(output, record);
        string text = output.ToString();
        return options is { prettyOutput: true }
            ? System.Text.Json.JsonSerializer.Serialize(System.Text.Json.JsonSerializer.Deserialize<JsonElement>(text, Indented), Indented)
            : text;
    }

    private static JObject WriteTree(SerializableDataBase record, GameDataClassHierarchy declared)
    {
        JsonTextOutput output = new() { KeepsEmptyPlaces = true };
        declared.Format.Write(output, record);
        using JsonTextReader reader = new(new StringReader(output.ToString()))
        {
            DateParseHandling = DateParseHandling.None,
            MaxDepth = JsonTextInput.MaxDepth,
        };
        return JObject.Load(reader);
    }

    private static SerializableDataBase ReadTree(JObject tree, GameDataClassHierarchy declared)
    {
        try
        {
            return declared.Format.Read(tree);
        }
        catch (Exception failure) when (failure is not SerializableDataException)
        {
            throw new SerializableDataException(failure.Message, failure);
        }
    }

    private void Register(Type type)
    {
        SerializableDataClassAttribute? declaration = type.GetCustomAttributes<SerializableDataClassAttribute>().FirstOrDefault();
        if (declaration == null)
        {
            return;
        }

        if (!type.IsAbstract && type.GetConstructor(Type.EmptyTypes) == null)
        {
            throw new InvalidOperationException($"ClassType:{type.FullName} don't have constructor with no parameters");
        }

        string name = string.IsNullOrEmpty(declaration.ClassName) ? type.Name : declaration.ClassName;
        if (classHierarchyDictionary.TryGetValue(name, out GameDataClassHierarchy? taken))
        {
            throw new InvalidOperationException(
                $"{name}:{type.AssemblyQualifiedName} is already registered by {taken.ClassType?.AssemblyQualifiedName} in Serializable data lib");
        }

        Add(new GameDataClassHierarchy(name, type, declaration, this));
    }

    private void Add(GameDataClassHierarchy entry)
    {
        classHierarchyDictionary.Add(entry.ClassName, entry);
        typedClassHierarchyDictionary.Add(entry.ClassType!, entry);
    }
}
