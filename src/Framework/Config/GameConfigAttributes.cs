using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.Config;

/// <summary>Declares a table class and the key under which its table is held.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = true)]
public sealed class GameConfigAttribute(string configKey, string? className = null)
    : SerializableDataClassAttribute(className)
{
    public string ConfigKey { get; } = configKey;
}

/// <summary>Declares an item field of a table: a list of rows, a map or a single value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class GameConfigItemAttribute(string name) : SerializableDataFieldAttribute(name)
{
    public string Name { get; } = name;
}

/// <summary>Declares a lookup that is rebuilt from a row list after every load.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class GameConfigCacheAttribute(string referenceField) : Attribute
{
    public string ReferenceField { get; } = referenceField;
}

/// <summary>A row that can be looked up by key.</summary>
public interface IGameConfigItemWithKey
{
    string GetConfigItemKey();
}

/// <summary>A table that stays on the server.</summary>
public interface IGameConfigServerOnly;
