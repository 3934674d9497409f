/*
 * Works out by reflection which of the three frame hooks a script type overrides, and caches the
 * answer per type as combined flags.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Vantor;

/// <summary>The frame hooks that a script class overrides, so that the others are never called.</summary>
[Flags]
internal enum ScriptHooks
{
    None = 0,
    FixedStep = 1,
    Update = 2,
    LateUpdate = 4,
}

internal static class ScriptHookTable
{
    private static readonly ConcurrentDictionary<Type, ScriptHooks> Known = new();

    public static ScriptHooks Of(Type type) => Known.GetOrAdd(type, static t =>
        (Overrides(t, "OnFixedStep") ? ScriptHooks.FixedStep : 0)
        | (Overrides(t, "OnUpdate") ? ScriptHooks.Update : 0)
        | (Overrides(t, "OnLateUpdate") ? ScriptHooks.LateUpdate : 0));

    /// <summary>
    /// The lookup finds the most derived declaration, so an override in any base class between
    /// counts too. The names must match the methods of Script, or the lookup gives null and this
    /// throws.
    /// </summary>
    private static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)!.DeclaringType != typeof(Script);
}
