/*
 * Moves a table's item fields to and from JSON and rebuilds its lookups, all by reflection. Of
 * keeps one plan for each runtime class in a shared dictionary, and the other methods walk the
 * field pairs of that plan. Read leaves the lookups as they were, so UpdateCaches has to follow it
 * before they match the new rows.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json.Linq;

namespace Dorvane.BaseGame.Core.Config;

/// <summary>The item fields and lookups that one table class declares.</summary>
internal sealed class GameConfigFields
{
    /// <summary>
    /// GetFields does not return a base class's private fields, so the constructor walks up level
    /// by level; DeclaredOnly keeps inherited fields from being collected twice.
    /// </summary>
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, GameConfigFields> Known = new();

    private readonly (FieldInfo Field, string Name)[] items;
    private readonly (FieldInfo Field, FieldInfo Rows)[] caches;

    private GameConfigFields(Type type)
    {
        items =
        [
            .. from field in RecordDeclarations.MembersOf(type).Values
               where field.DataFieldAttribute is GameConfigItemAttribute
               select (field.DataFieldInfo!, field.DataFieldAttribute.FieldName),
        ];

        List<FieldInfo> fields = [];
        for (Type? level = type; level != null; level = level.BaseType)
        {
            fields.AddRange(level.GetFields(Own));
        }

        // Rows are matched by the C# field name, such as elements, not by the item name in the
        // JSON. A declaration that matches no field is left out.
        caches =
        [
            .. from field in fields
               let declaration = field.GetCustomAttribute<GameConfigCacheAttribute>()
               where declaration != null
               let rows = fields.Find(rows => rows.Name == declaration.ReferenceField)
               where rows != null
               select (field, rows),
        ];
    }

    public static GameConfigFields Of(GameConfigBase table) =>
        Known.GetOrAdd(table.GetType(), type => new GameConfigFields(type));

    public void Read(GameConfigBase table, JObject root)
    {
        foreach ((FieldInfo field, string name) in items)
        {
            // A missing name and a JSON null both reset the field, so a list left out of the
            // document ends empty instead of keeping its old rows.
            field.SetValue(table, root[name] is { Type: not JTokenType.Null } token
                ? token.ToObject(field.FieldType, GameConfigJson.Serializer)
                : NewDefault(field.FieldType));
        }
    }

    public JObject Write(GameConfigBase table)
    {
        JObject root = [];
        foreach ((FieldInfo field, string name) in items)
        {
            if (field.GetValue(table) is { } value)
            {
                root[name] = JToken.FromObject(value, GameConfigJson.Serializer);
            }
        }

        return root;
    }

    public void UpdateCaches(GameConfigBase table)
    {
        foreach ((FieldInfo field, FieldInfo rows) in caches)
        {
            // Filled before it is assigned: when two rows share a key, Add throws and the field
            // still holds its former lookup.
            IDictionary cache = (IDictionary)Activator.CreateInstance(field.FieldType)!;
            foreach (IGameConfigItemWithKey row in (IEnumerable)rows.GetValue(table)!)
            {
                cache.Add(row.GetConfigItemKey(), row);
            }

            field.SetValue(table, cache);
        }
    }

    /// <summary>
    /// String has no parameterless constructor, so it gets null; an int becomes 0 and a list an
    /// empty list.
    /// </summary>
    private static object? NewDefault(Type type) => type == typeof(string) ? null : Activator.CreateInstance(type);
}
