using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Essential.Messages;

/// <summary>Reads or claims a message; its handler grants the attached items.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ProcessMessageAction : ReplayAction
{
    [ActionParameter("message_category")]
    public string? messageCategory;

    [ActionParameter("message_type")]
    public string? messageType;

    [ActionParameter("message_id")]
    public string? messageId;

    [ActionParameter("delete_after_read")]
    public bool deleteAfterRead = true;

    [ActionParameter("message_items")]
    public List<PlayerMessageItemDTO>? messageItems;

    /// <summary>The message's free parameters, for the local handler only: the server has its own copy.</summary>
    public Dictionary<string, string>? properties;
}

[Action(ActionChannel.OrderPlayer, HasPreHandler = false)]
public sealed class DeleteMessageAction : ReplayAction
{
    [ActionParameter("message_category")]
    public string? messageCategory;

    [ActionParameter("message_id")]
    public string? messageId;
}

/// <summary>Reports several read messages at once.</summary>
[Action(ActionChannel.Player)]
public sealed class ProcessBatchMessagesAction : BaseAction
{
    [ActionParameter("messages")]
    public List<ProcessMessageDTO>? messages;
}

/// <summary>Asks for new messages; the answer is a <see cref="PlayerMessageListDto"/>.</summary>
[Action(ActionChannel.Player)]
public sealed class PullMessagesAction : BaseAction
{
    /// <summary>The highest index seen in each category, −1 for none.</summary>
    [ActionParameter("start_list")]
    public Dictionary<string, long>? start_list;
}

/// <summary>One message of a batch report.</summary>
[SerializableDataClass("ProcessMessageDTO")]
public sealed class ProcessMessageDTO : SerializableDataBase
{
    [SerializableDataField("message_category")]
    public string? messageCategory;

    [SerializableDataField("message_type")]
    public string? messageType;

    [SerializableDataField("message_id")]
    public string? messageId;

    [SerializableDataField("message_items")]
    public List<PlayerMessageItemDTO> messageItems = [];

    [SerializableDataField("message_properties")]
    public Dictionary<string, string> properties = [];
}
