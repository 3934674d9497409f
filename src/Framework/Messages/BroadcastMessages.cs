using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Essential.Messages;

/// <summary>News for every player, such as a rare shark that somebody has bred.</summary>
[SerializableDataClass("BroadcastMessageDTO")]
public sealed class BroadcastMessageDTO : SerializableDataBase
{
    [SerializableDataField("message_id")]
    public string? MessageId { get; set; } = "";

    [SerializableDataField("sender_id")]
    public string? SenderId { get; set; } = "";

    [SerializableDataField("sender_name")]
    public string? SenderName { get; set; } = "";

    [SerializableDataField("send_timestamp")]
    public long SendTimestamp { get; set; }

    [SerializableDataField("message_type")]
    public string? MessageType { get; set; } = "";

    [SerializableDataField("message_body")]
    public List<string>? MessageBody { get; set; }

    [SerializableDataField("broadcast_channel")]
    public string? BroadcastChannel { get; set; }
}

/// <summary>Asks for new broadcasts.</summary>
[Action(ActionChannel.Player)]
public sealed class PullBroadcastMessages : BaseAction
{
    /// <summary>Send time of the newest broadcast that the client has seen.</summary>
    [ActionParameter("last_update_time")]
    public long lastUpdateTimestamp;
}

[SerializableDataClass("PullBroadcastMessagesResponse")]
public sealed class PullBroadcastMessagesResponse : SerializableDataBase
{
    [SerializableDataField("msgs")]
    public List<BroadcastMessageDTO>? Msgs { get; set; }
}
