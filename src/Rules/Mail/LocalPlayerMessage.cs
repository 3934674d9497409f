using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>One mail that the rules have written.</summary>
[SerializableDataClass("LocalPlayerMessage")]
public sealed class LocalPlayerMessage : SerializableDataBase
{
    [SerializableDataField("msg_index")]
    public long msgIndex;

    [SerializableDataField("msg_id")]
    public string? msgId;

    [SerializableDataField("msg_category")]
    public string? msgCategory;

    [SerializableDataField("msg_type")]
    public string? msgType;

    [SerializableDataField("msg_title")]
    public string? msgTitle;

    [SerializableDataField("recipient_id")]
    public string? recipientId;

    [SerializableDataField("source_id")]
    public string? sourceId;

    [SerializableDataField("timestamp")]
    public long timestamp;

    [SerializableDataField("expire_time")]
    public long expireTime;

    [SerializableDataField("is_read")]
    public bool isRead;

    [SerializableDataField("hold_after_read")]
    public bool holdAfterRead;

    [SerializableDataField("properties")]
    public Dictionary<string, string> properties = [];

    /// <summary>Granted when the mail is claimed.</summary>
    [SerializableDataField("attached_items")]
    public List<PlayerMessageItemDTO> attachedItems = [];
}
