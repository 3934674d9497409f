using System.Collections.Concurrent;

namespace Vantor;

/// <summary>How a member's value is written in a file and what a copy does with it.</summary>
internal enum ValueKind
{
    /// <summary>Files cannot set it.</summary>
    None,

    /// <summary>A text, number, vector or the like.</summary>
    Plain,

    /// <summary>A list or array.</summary>
    List,

    Map,

    /// <summary>A class or structure of its own, written in place.</summary>
    Record,

    /// <summary>An object or script of the same tree, written as a path.</summary>
    TreePart,

    /// <summary>Something with a file of its own, written as a path.</summary>
    Asset,
}

internal static class ValueKinds
{
    private static readonly ConcurrentDictionary<Type, ValueKind> Known = new();

    public static ValueKind Of(Type type) => Known.GetOrAdd(type, static t => Find(t));

    /// <summary>The type of the elements of a list, or null.</summary>
    public static Type? ElementOf(Type type)
    {
        if (type.IsArray)
        {
            return type.GetElementType();
        }

        return type.IsGenericType && ListTypes.Contains(type.GetGenericTypeDefinition()) ? type.GetGenericArguments()[0] : null;
    }

    private static readonly Type[] ListTypes =
        [typeof(List<>), typeof(IReadOnlyList<>), typeof(IList<>), typeof(IEnumerable<>), typeof(IReadOnlyCollection<>)];

    private static ValueKind Find(Type type)
    {
        if (PlainValues.Handles(type))
        {
            return ValueKind.Plain;
        }

        if (ElementOf(type) is { } element)
        {
            return Find(element) == ValueKind.None ? ValueKind.None : ValueKind.List;
        }

        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>))
        {
            Type[] parts = type.GetGenericArguments();
            return PlainValues.Handles(parts[0]) && Find(parts[1]) != ValueKind.None ? ValueKind.Map : ValueKind.None;
        }

        if (type == typeof(SceneObject) || type == typeof(Transform) || typeof(Script).IsAssignableFrom(type)
            || (type.IsInterface && typeof(IScript).IsAssignableFrom(type)))
        {
            return ValueKind.TreePart;
        }

        if (typeof(Asset).IsAssignableFrom(type) || typeof(DataAsset).IsAssignableFrom(type))
        {
            return ValueKind.Asset;
        }

        return TypeCatalog.IsAuthored(type) ? ValueKind.Record : ValueKind.None;
    }
}
