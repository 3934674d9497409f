using System.Reflection;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.Config;

/// <summary>Which table class belongs to which config key, and which derivative to which derivative key.</summary>
/// <remarks>Both lists are in the order of their keys, the order in which collections hold and sign their tables.</remarks>
public sealed class GameConfigRegistry
{
    private static readonly Lazy<GameConfigRegistry> Process =
        new(() => new GameConfigRegistry(GameAssemblies.All.SelectMany(GameAssemblies.ClassesOf)));

    /// <summary>Builds a registry of its own from the given classes; the game uses <see cref="Instance"/>.</summary>
    public GameConfigRegistry(IEnumerable<Type> classes)
    {
        Type[] all = [.. classes.Where(type => !type.IsAbstract)];
        Tables = ByKey<GameConfigBase, GameConfigAttribute>(all, declaration => declaration.ConfigKey);
        Derivatives = ByKey<GameConfigDerivative, GameConfigDerivativeAttribute>(all, declaration => declaration.DerivativeKey);
    }

    public static GameConfigRegistry Instance => Process.Value;

    public IReadOnlyDictionary<string, Type> Tables { get; }

    public IReadOnlyDictionary<string, Type> Derivatives { get; }

    /// <remarks>Only the class that carries the declaration itself counts: built-in tables merely inherit it.</remarks>
    private static OrderedDictionary<string, Type> ByKey<TBase, TAttribute>(Type[] classes, Func<TAttribute, string> keyOf)
        where TAttribute : Attribute
    {
        var declared =
            from type in classes
            where type.IsAssignableTo(typeof(TBase))
            let declaration = type.GetCustomAttribute<TAttribute>(inherit: false)
            where declaration != null
            select (Key: keyOf(declaration), Type: type);

        OrderedDictionary<string, Type> byKey = [];
        foreach ((string key, Type type) in declared.OrderBy(one => one.Key, StringComparer.Ordinal))
        {
            if (!byKey.TryAdd(key, type))
            {
                throw new InvalidOperationException($"{type} and {byKey[key]} both declare the key \"{key}\"");
            }
        }

        return byKey;
    }
}
