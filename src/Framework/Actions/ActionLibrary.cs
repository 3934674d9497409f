using System.Collections.Frozen;
using System.Reflection;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.Actions;

/// <summary>Every declared action class of the process with its declaration.</summary>
public sealed class ActionLibrary
{
    private static ActionLibrary? instance;

    private readonly FrozenDictionary<Type, ActionAttribute> actionMap;
    private readonly Lazy<FrozenDictionary<string, ActionAttribute>> alterActionMap;

    /// <param name="assemblies">Where the action classes are declared; one that is named twice is read once.</param>
    /// <param name="specificChannels">The channels to accept, or null for all.</param>
    public ActionLibrary(IEnumerable<Assembly> assemblies, IReadOnlyCollection<ActionChannel>? specificChannels = null)
    {
        SpecificChannels = specificChannels;
        Dictionary<Type, ActionAttribute> found = [];
        foreach (Type type in assemblies.Distinct().SelectMany(GameAssemblies.ClassesOf))
        {
            if (type.IsAssignableTo(typeof(BaseAction))
                && type.GetCustomAttribute<ActionAttribute>(inherit: true) is { } declaration
                && specificChannels?.Contains(declaration.Channel) != false)
            {
                found[type] = declaration;
            }
        }

        actionMap = found.ToFrozenDictionary();
        alterActionMap = new(ResolveAlterActionMap);
    }

    /// <summary>The library that <see cref="CreateInsance"/> published last.</summary>
    public static ActionLibrary? Instance => Volatile.Read(ref instance);

    public IReadOnlyCollection<ActionChannel>? SpecificChannels { get; }

    public IReadOnlyDictionary<Type, ActionAttribute> ActionMap => actionMap;

    /// <summary>The declarations by wire name.</summary>
    public IReadOnlyDictionary<string, ActionAttribute> AlterActionMap => alterActionMap.Value;

    public static ActionLibrary CreateInsance(
        IEnumerable<Assembly> assemblies, IReadOnlyCollection<ActionChannel>? specificChannels = null)
    {
        ActionLibrary library = new(assemblies, specificChannels);
        Interlocked.Exchange(ref instance, library);
        return library;
    }

    /// <summary>The declaration of exactly this class, or null.</summary>
    public ActionAttribute? GetActionAttributeByType(Type? actionType) =>
        actionType is null ? null : actionMap.GetValueOrDefault(actionType);

    private FrozenDictionary<string, ActionAttribute> ResolveAlterActionMap()
    {
        Dictionary<string, ActionAttribute> byName = [];
        foreach ((Type type, ActionAttribute declaration) in actionMap)
        {
            byName[string.IsNullOrEmpty(declaration.ClassName) ? type.Name : declaration.ClassName] = declaration;
        }

        return byName.ToFrozenDictionary();
    }
}
