using System.Reflection;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.Actions;

/// <summary>Runs the handlers of the game's actions; one object serves every client and every server of a process.</summary>
public sealed class ActionHandlers
{
    private static readonly Lazy<ActionHandlers> Process = new(() => new ActionHandlers(ActionLibrary.Instance, GameAssemblies.All));

    private readonly ActorActionHandleLibrary<ActorActionHandleClassAttribute, ReplayActionCheckAttribute, ReplayActionCheckDelegate> checks;
    private readonly ActorActionHandleLibrary<ActorActionHandleClassAttribute, ReplayActionPreHandleAttribute, ReplayActionPreHandleDelegate> preHandlers;
    private readonly ActorActionHandleLibrary<ActorActionHandleClassAttribute, ReplayActionPostHandleAttribute, ReplayActionPostHandleDelegate> postHandlers;

    /// <param name="actionLibrary">The actions that can have handlers.</param>
    /// <param name="assemblies">Where the handler classes are.</param>
    /// <param name="namespacePrefix">The root namespace of the handler classes, or empty for all.</param>
    public ActionHandlers(ActionLibrary actionLibrary, IReadOnlyCollection<Assembly> assemblies, string? namespacePrefix = null)
    {
        ActionLibrary = actionLibrary;
        checks = Load<ReplayActionCheckAttribute, ReplayActionCheckDelegate>();
        preHandlers = Load<ReplayActionPreHandleAttribute, ReplayActionPreHandleDelegate>();
        postHandlers = Load<ReplayActionPostHandleAttribute, ReplayActionPostHandleDelegate>();

        ActorActionHandleLibrary<ActorActionHandleClassAttribute, TMethod, TDelegate> Load<TMethod, TDelegate>()
            where TMethod : Attribute, IGameActionTypeSource
            where TDelegate : Delegate
        {
            ActorActionHandleLibrary<ActorActionHandleClassAttribute, TMethod, TDelegate> library = new(actionLibrary)
            {
                DisableNamespacePrefix = string.IsNullOrEmpty(namespacePrefix),
            };
            if (!string.IsNullOrEmpty(namespacePrefix))
            {
                library.AddNamespacePrefix(namespacePrefix);
            }

            library.InitLibrary(assemblies);
            return library;
        }
    }

    /// <summary>The handlers of this process, from all of <see cref="GameAssemblies"/>.</summary>
    public static ActionHandlers Instance => Process.Value;

    public ActionLibrary ActionLibrary { get; }

    /// <summary>Every action that changes a player.</summary>
    public IReadOnlyCollection<Type> HandledActions => preHandlers.HandledActions;

    /// <summary>Actions whose handler is to be checked by nothing. There must be none: it never runs.</summary>
    public IEnumerable<Type> ActionsWithoutCheck => preHandlers.ActionsMarked(static mark => !mark.IsAlwaysAllowed).Except(checks.HandledActions);

    /// <summary>False when the action has handlers, but none for the version that it names.</summary>
    public bool KnowsVersionOf(ReplayAction action) => preHandlers.Knows(action.GetType(), action.ProtocolVersion);

    /// <summary>Asks whether an action may run.</summary>
    /// <exception cref="GameActionException">The rules refuse the action.</exception>
    public void Check(BaseHandlerContext context, ReplayAction action) =>
        checks.GetDelegate(action.GetType(), action.ProtocolVersion)?.Invoke(context, action);

    /// <summary>Changes the player's records as the action demands, if it may run.</summary>
    /// <returns>What the handler hands to its caller; null also when the action has no handler.</returns>
    /// <exception cref="GameActionException">The rules refuse the action.</exception>
    public object? PreHandle(BaseHandlerContext context, ReplayAction action)
    {
        if (preHandlers.GetMark(action.GetType(), action.ProtocolVersion) is { IsAlwaysAllowed: false })
        {
            ReplayActionCheckDelegate check = checks.GetDelegate(action.GetType(), action.ProtocolVersion)
                ?? throw new InvalidOperationException($"no check for action: {action.GetType()}");
            check(context, action);
        }

        return preHandlers.GetDelegate(action.GetType(), action.ProtocolVersion)?.Invoke(context, action);
    }

    /// <exception cref="InvalidOperationException">The action has no such handler.</exception>
    public void PostHandle(BaseHandlerContext context, ReplayAction action, object? serverResponse)
    {
        ReplayActionPostHandleDelegate handler = postHandlers.GetDelegate(action.GetType(), action.ProtocolVersion)
            ?? throw new InvalidOperationException($"no postHandle for action: {action.GetType()}");
        handler(context, action, serverResponse);
    }
}
