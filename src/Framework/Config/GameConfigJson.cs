/*
 * Supplies the serializer with which GameConfigFields converts item values. RowResolver takes the
 * properties of data records from their declarations and leaves other types to the default rules.
 * A type name is written only where a value's class differs from the declared one, and the binder
 * maps such names to classes.
 */
using System.Reflection;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Dorvane.BaseGame.Core.Config;

/// <summary>The general JSON of table rows: their record declarations under the package's reader and writer.</summary>
internal static class GameConfigJson
{
    /// <remarks>Rows replace their default lists; otherwise a row's own entries would follow the defaults.</remarks>
    public static JsonSerializer Serializer { get; } = JsonSerializer.Create(new JsonSerializerSettings
    {
        TypeNameHandling = TypeNameHandling.Auto,
        SerializationBinder = DataClassBinder.Instance,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        ContractResolver = new RowResolver(),
    });

    private sealed class RowResolver : DefaultContractResolver
    {
        protected override IList<JsonProperty> CreateProperties(Type type, MemberSerialization memberSerialization) =>
            type.IsAssignableTo(typeof(SerializableDataBase))
                ? [.. RecordDeclarations.MembersOf(type).Values.Select(field => NewProperty(type, field))]
                : base.CreateProperties(type, memberSerialization);

        /// <summary>
        /// A name given in JsonProperty wins over the data field's name: GameConfigSignature.Key
        /// has a bare JsonProperty, so it falls back to "key". Readable and Writable start as false
        /// in a property built by hand, and the serializer would skip it.
        /// </summary>
        private static JsonProperty NewProperty(Type type, GameDataClassField field) => new()
        {
            PropertyName = field.Member.GetCustomAttribute<JsonPropertyAttribute>()?.PropertyName ?? field.DataFieldAttribute.FieldName,
            UnderlyingName = field.Member.Name,
            PropertyType = field.MemberType,
            DeclaringType = type,
            ValueProvider = new ExpressionValueProvider(field.Member),
            Readable = true,
            Writable = true,
        };
    }
}
