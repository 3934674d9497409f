namespace Dorvane.BaseGame.Core.Actions;

/// <summary>A declaration that names an action class.</summary>
public interface IGameActionTypeSource
{
    Type? GetGameActionType();
}

/// <summary>Names the action that a static handler class handles.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ActorActionHandleClassAttribute(Type actionType) : Attribute, IGameActionTypeSource
{
    public Type GameActionType { get; } = actionType;

    public Type GetGameActionType() => GameActionType;
}

/// <summary>Binds a handler class to one protocol version; without it the class handles "default".</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class MultiVersionHandleAttribute(string version) : Attribute
{
    public string Version { get; } = version;
}

/// <summary>Marks a method of a handler class.</summary>
[AttributeUsage(AttributeTargets.Method)]
public abstract class ReplayActionHandleAttribute : Attribute, IGameActionTypeSource
{
    /// <summary>The action that the method handles, when it isn't the one of its class.</summary>
    public Type? GameActionType { get; set; }

    public Type? GetGameActionType() => GameActionType;
}

/// <summary>
/// Marks the method that changes the player's records: on the client at once, on the server as a replay. It runs only when the
/// check of its action has nothing against it.
/// </summary>
public sealed class ReplayActionPreHandleAttribute : ReplayActionHandleAttribute
{
    /// <summary>No check is needed. If there is one, only pages ask it; an action that comes all the same is no offence.</summary>
    public bool IsAlwaysAllowed { get; set; }
}

/// <summary>Marks the method that the client runs with the server's answer.</summary>
public sealed class ReplayActionPostHandleAttribute : ReplayActionHandleAttribute;

/// <summary>
/// Marks the method that asks whether an action may run. It takes the same arguments as the pre-handler, draws no
/// random number, changes nothing, and throws what speaks against the action.
/// </summary>
public sealed class ReplayActionCheckAttribute : ReplayActionHandleAttribute;

/// <returns>What the caller of the action receives at once, or null.</returns>
public delegate object? ReplayActionPreHandleDelegate(BaseHandlerContext context, ReplayAction action);

public delegate void ReplayActionPostHandleDelegate(BaseHandlerContext context, ReplayAction action, object? serverResponse);

public delegate void ReplayActionCheckDelegate(BaseHandlerContext context, ReplayAction action);
