using System.Linq.Expressions;
using System.Reflection;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.Actions;

/// <summary>Finds the marked methods of static handler classes and binds them to their actions.</summary>
/// <typeparam name="TClassAttribute">Marks a handler class and names its action.</typeparam>
/// <typeparam name="TMethodAttribute">Marks the methods that this library collects.</typeparam>
/// <typeparam name="TDelegate">The form in which callers run the methods.</typeparam>
public sealed class ActorActionHandleLibrary<TClassAttribute, TMethodAttribute, TDelegate>(ActionLibrary actionLibrary)
    where TClassAttribute : Attribute, IGameActionTypeSource
    where TMethodAttribute : Attribute, IGameActionTypeSource
    where TDelegate : Delegate
{
    public const string DefaultVersion = "default";

    private readonly List<string> namespacePrefixList = [];

    /// <summary>By action class and version. A process uses few of its hundreds of handlers soon, so each is compiled on first use.</summary>
    private readonly Dictionary<Type, Dictionary<string, (TMethodAttribute Mark, Lazy<TDelegate> Delegate)>> actionHandleDelegates = [];

    /// <summary>Considers handler classes of every namespace.</summary>
    public bool DisableNamespacePrefix { get; set; }

    /// <summary>Only handlers whose class's namespace starts with one of these are bound.</summary>
    public IReadOnlyList<string> NamespacePrefixList => namespacePrefixList;

    /// <summary>The channels whose actions are bound, or null for all.</summary>
    public IReadOnlyCollection<ActionChannel>? SpecificChannels { get; private set; }

    /// <summary>The actions that have a method here.</summary>
    public IReadOnlyCollection<Type> HandledActions => actionHandleDelegates.Keys;

    /// <summary>The actions of which a method is marked so.</summary>
    public IEnumerable<Type> ActionsMarked(Func<TMethodAttribute, bool> mark) =>
        actionHandleDelegates.Where(action => action.Value.Values.Any(method => mark(method.Mark))).Select(static action => action.Key);

    public void AddNamespacePrefix(string prefix) => namespacePrefixList.Add(prefix);

    public void InitLibrary(IEnumerable<Assembly> assemblies, IReadOnlyCollection<ActionChannel>? specificChannels = null)
    {
        SpecificChannels = specificChannels;
        foreach (Assembly assembly in assemblies.Distinct())
        {
            LoadFromAssembly(assembly);
        }
    }

    public void LoadFromAssembly(Assembly assembly)
    {
        foreach (Type type in GameAssemblies.ClassesOf(assembly))
        {
            if (type.IsSealed
                && HasAcceptedNamespace(type)
                && type.GetCustomAttributes<TClassAttribute>(inherit: true).FirstOrDefault() is { } declaration)
            {
                LoadFromClass(type, declaration);
            }
        }
    }

    /// <summary>The method for exactly this action class, or null when it has none.</summary>
    /// <exception cref="KeyNotFoundException">The action has handlers, but none of this version.</exception>
    public TDelegate? GetDelegate(Type type, string version) => actionHandleDelegates.GetValueOrDefault(type)?[version].Delegate.Value;

    /// <summary>How the method of an action is marked.</summary>
    /// <inheritdoc cref="GetDelegate" path="/exception"/>
    public TMethodAttribute? GetMark(Type type, string version) => actionHandleDelegates.GetValueOrDefault(type)?[version].Mark;

    /// <summary>Whether <see cref="GetDelegate"/> has an answer.</summary>
    public bool Knows(Type type, string? version) =>
        version is not null && actionHandleDelegates.GetValueOrDefault(type)?.ContainsKey(version) != false;

    private static Lazy<TDelegate> Bind(Type type, MethodInfo method)
    {
        try
        {
            Expression<TDelegate> call = CallWithCasts(method);
            return new(call.Compile);
        }
        catch (Exception error) when (error is ArgumentException or InvalidOperationException)
        {
            throw new ArgumentException($"Can't create {type.FullName}:{method} as delegate", error);
        }
    }

    /// <remarks>A handler may ask for its own action class and for the game's context instead of their bases.</remarks>
    private static Expression<TDelegate> CallWithCasts(MethodInfo method)
    {
        MethodInfo form = typeof(TDelegate).GetMethod(nameof(Action.Invoke))!;
        ParameterExpression[] given = [.. form.GetParameters().Select(p => Expression.Parameter(p.ParameterType, p.Name))];
        ParameterInfo[] wanted = method.GetParameters();
        if (wanted.Length != given.Length)
        {
            throw new ArgumentException($"{given.Length} arguments are passed, {wanted.Length} are wanted");
        }

        Expression call = Expression.Call(
            method, given.Select((value, i) => Expression.Convert(value, wanted[i].ParameterType)));
        if (form.ReturnType != typeof(void))
        {
            call = method.ReturnType == typeof(void)
                ? Expression.Block(call, Expression.Default(form.ReturnType))
                : Expression.Convert(call, form.ReturnType);
        }

        return Expression.Lambda<TDelegate>(call, given);
    }

    private bool HasAcceptedNamespace(Type type) =>
        DisableNamespacePrefix
        || (!string.IsNullOrEmpty(type.Namespace)
            && namespacePrefixList.Any(prefix => type.Namespace.StartsWith(prefix, StringComparison.Ordinal)));

    private void LoadFromClass(Type type, TClassAttribute declaration)
    {
        string version = type.GetCustomAttribute<MultiVersionHandleAttribute>()?.Version ?? DefaultVersion;
        foreach (MethodInfo method in type.GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly))
        {
            foreach (TMethodAttribute mark in method.GetCustomAttributes<TMethodAttribute>())
            {
                Type? actionType = mark.GetGameActionType() ?? declaration.GetGameActionType();
                if (actionLibrary.GetActionAttributeByType(actionType) is { } action
                    && SpecificChannels?.Contains(action.Channel) != false)
                {
                    AddDelegate(actionType!, version, (mark, Bind(type, method)));
                }
            }
        }
    }

    /// <summary>The first method for an action and version stays.</summary>
    private void AddDelegate(Type actionType, string handleVersion, (TMethodAttribute Mark, Lazy<TDelegate> Delegate) method)
    {
        if (!actionHandleDelegates.TryGetValue(actionType, out Dictionary<string, (TMethodAttribute Mark, Lazy<TDelegate> Delegate)>? versions))
        {
            actionHandleDelegates[actionType] = versions = [];
        }

        versions.TryAdd(handleVersion, method);
    }
}
