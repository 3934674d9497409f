using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.Actions;

/// <summary>One action of a batch.</summary>
[SerializableDataClass("ActionItem")]
public sealed class ActionItem : SerializableDataBase
{
    [SerializableDataField("action")]
    public BaseAction? Action { get; set; }

    /// <summary>Server time in Unix seconds at which the client ran the action.</summary>
    [SerializableDataField("time")]
    public long Time { get; set; }

    /// <summary>The action's number on its channel.</summary>
    [SerializableDataField("sequence_id")]
    public long SequenceId { get; set; }
}

/// <summary>A batch of actions on its way to the server.</summary>
[SerializableDataClass("RunActionParamDTO")]
public sealed class RunActionParamDTO : SerializableDataBase
{
    [SerializableDataField("actions")]
    public List<ActionItem> Actions { get; set; } = [];

    [SerializableDataField("session_id")]
    public string? SessionId { get; set; }

    /// <summary>Left empty by clients: the session tells the server who acts.</summary>
    [SerializableDataField("profile_id")]
    public string? ProfileId { get; set; }
}
