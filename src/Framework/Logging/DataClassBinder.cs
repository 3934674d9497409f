using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Dorvane.BaseGame.Core.Utils;

/// <summary>Lets a type name in JSON choose among the game's data classes and nothing else.</summary>
/// <remarks>
/// Data classes are records and classes marked with <see cref="JsonObjectAttribute"/>. Their names travel without an
/// assembly, so a text from outside can never name a class of the platform.
/// </remarks>
internal sealed class DataClassBinder : ISerializationBinder
{
    public static readonly DataClassBinder Instance = new();

    private readonly Lazy<Dictionary<string, Type>> classes = new(() => GameAssemblies.All
        .SelectMany(GameAssemblies.ClassesOf)
        .Where(type => !type.IsAbstract
            && (type.IsAssignableTo(typeof(SerializableDataBase)) || type.IsDefined(typeof(JsonObjectAttribute), inherit: true)))
        .ToDictionary(type => type.FullName!));

    public Type BindToType(string? assemblyName, string typeName) =>
        classes.Value.GetValueOrDefault(typeName) ?? throw new JsonSerializationException($"'{typeName}' names no data class");

    public void BindToName(Type serializedType, out string? assemblyName, out string? typeName)
    {
        assemblyName = null;
        typeName = classes.Value.ContainsKey(serializedType.FullName!)
            ? serializedType.FullName
            : throw new JsonSerializationException($"'{serializedType}' is no data class");
    }
}
