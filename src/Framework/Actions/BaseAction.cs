using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.Actions;

/// <summary>Root of every action; those that derive straight from it are plain requests to the server.</summary>
[SerializableDataClass("BaseAction")]
public abstract class BaseAction : SerializableDataBase;

/// <summary>An action with a handler version.</summary>
[SerializableDataClass("ActorAction")]
public abstract class ActorAction : BaseAction
{
    [SerializableDataField("protocol_version")]
    public string ProtocolVersion { get; set; } = "default";
}

/// <summary>An action that the client runs at once and the server replays.</summary>
[SerializableDataClass("ReplayAction")]
public abstract class ReplayAction : ActorAction;
