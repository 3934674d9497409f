namespace Dorvane.BaseGame.Core.Actions;

/// <summary>Names the action that a static handler class handles.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ActorActionHandleClassAttribute(Type actionType) : Attribute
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

/// <summary>Marks the method that changes the player's records: on the client at once, on the server as a replay.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ReplayActionPreHandleAttribute : Attribute
{
    public Type? GameActionType { get; set; }

    public Type? GetGameActionType() => GameActionType;
}

/// <summary>Marks the method that the client runs with the server's answer.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ReplayActionPostHandleAttribute : Attribute
{
    public Type? GameActionType { get; set; }

    public Type? GetGameActionType() => GameActionType;
}

/// <summary>
/// Marks the method that asks whether an action may run. It takes the same arguments as the pre-handler, draws no
/// random number, changes nothing, and throws what the pre-handler would throw.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ReplayActionCheckAttribute : Attribute;

public delegate object? ReplayActionPreHandleDelegate(BaseHandlerContext context, ReplayAction action);

public delegate void ReplayActionPostHandleDelegate(BaseHandlerContext context, ReplayAction action, object? serverResponse);
