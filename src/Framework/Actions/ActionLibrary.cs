using System.Collections.Frozen;
using System.Reflection;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.Actions;

/// <summary>Every declared action class of the process with its declaration.</summary>
public sealed class ActionLibrary
{
    private static readonly Lazy<ActionLibrary> Process = new(() => new ActionLibrary(GameAssemblies.All));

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

    /// <summary>The library of this process, which knows the actions of <see cref="GameAssemblies"/>.</summary>
    public static ActionLibrary Instance => Process.Value;

    public IReadOnlyCollection<ActionChannel>? SpecificChannels { get; }

    public IReadOnlyDictionary<Type, ActionAttribute> ActionMap => actionMap;

    /// <summary>The declarations by wire name.</summary>
    public IReadOnlyDictionary<string, ActionAttribute> AlterActionMap => alterActionMap.Value;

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
