using System.Reflection;

namespace Dorvane.BaseGame.SerializableData;

/// <summary>The assemblies in which records, tables and actions are declared, in a fixed order.</summary>
/// <remarks>
/// Registries are built from this list and not from whatever happens to be loaded, so that every process of the game
/// knows the same classes in the same order. An assembly that a process was not shipped with is passed over.
/// </remarks>
public static class GameAssemblies
{
    private static readonly string[] Names =
        ["Dorvane.BaseGame", "ZOLT.Rules", "Dorvane.ClientSDK", "ZOLT.Client", "ZOLT.Server"];

    private static readonly Lock Gate = new();
    private static readonly List<Assembly> Added = [];
    private static Assembly[]? all;

    public static IReadOnlyList<Assembly> All
    {
        get
        {
            lock (Gate)
            {
                return all ??= [.. Names.Select(Find).OfType<Assembly>().Concat(Added).Distinct()];
            }
        }
    }

    /// <summary>Adds an assembly to the list; possible until a registry has read it.</summary>
    public static void Add(Assembly assembly)
    {
        lock (Gate)
        {
            if (all != null && !all.Contains(assembly))
            {
                throw new InvalidOperationException(
                    $"{assembly.GetName().Name} comes too late: the registries are already built.");
            }

            Added.Add(assembly);
        }
    }

    /// <summary>All classes of an assembly in an order that does not depend on how it was compiled.</summary>
    public static IEnumerable<Type> ClassesOf(Assembly assembly) =>
        assembly.GetTypes()
            .Where(type => type.IsClass && !type.ContainsGenericParameters)
            .OrderBy(type => type.FullName, StringComparer.Ordinal);

    /// <summary>A class of any loaded assembly by its full name, or else by its simple name; the first hit wins.</summary>
    /// <remarks>For tools. Names from files and requests never come here: they go through a registry.</remarks>
    public static Type? FindTypeInCurrentDomain(string className)
    {
        Assembly[] loaded = AppDomain.CurrentDomain.GetAssemblies();
        return Type.GetType(className)
            ?? Assembly.GetEntryAssembly()?.GetType(className)
            ?? loaded.Select(assembly => assembly.GetType(className)).FirstOrDefault(type => type is not null)
            ?? loaded.SelectMany(assembly => assembly.GetTypes()).FirstOrDefault(type => type.Name == className);
    }

    private static Assembly? Find(string name)
    {
        try
        {
            return Assembly.Load(new AssemblyName(name));
        }
        catch (FileNotFoundException)
        {
            return null;
        }
    }
}
