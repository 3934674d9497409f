using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.Actions;

/// <summary>Declares an action class: its channel and how the client treats it.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = true)]
public sealed class ActionAttribute : SerializableDataClassAttribute
{
    public ActionAttribute(ActionChannel channel, string? actionName = null)
        : base(actionName)
    {
        Channel = channel;
        HasPreHandler = IsAsyncReplayChannel;
    }

    public ActionChannel Channel { get; }

    /// <summary>The session ends with the answer to this action.</summary>
    public bool IsLogoutAction { get; set; }

    public bool IsCheatAction { get; set; }

    public bool HasPreHandler { get; set; }

    public bool HasPostHandler { get; set; }

    public bool IsInternalAction { get; set; }

    public bool IsAsyncReplayChannel => Channel == ActionChannel.OrderPlayer;
}

/// <summary>Declares a parameter of an action.</summary>
public sealed class ActionParameterAttribute(string parameterName) : SerializableDataFieldAttribute(parameterName);
