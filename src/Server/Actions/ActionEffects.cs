/*
 * Maps an action's exact runtime type to the one shared effect object that BatchRun and
 * ReceivedBatch ask.
 */
using System.Collections.Frozen;
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Server;

/// <summary>The effect of each action that has one; they are found by themselves.</summary>
internal static class ActionEffects
{
    /// <summary>
    /// Each concrete effect needs a public parameterless constructor, and two for one action type
    /// make ToFrozenDictionary throw.
    /// </summary>
    private static readonly FrozenDictionary<Type, ActionEffect> All = typeof(ActionEffects).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(ActionEffect)) && !type.IsAbstract)
        .Select(type => (ActionEffect)Activator.CreateInstance(type)!)
        .ToFrozenDictionary(effect => effect.ActionType);

    public static ActionEffect? Of(Type actionType) => All.GetValueOrDefault(actionType);

    public static ActionEffect? Of(ActionItem item) => item.Action is { } action ? Of(action.GetType()) : null;
}
