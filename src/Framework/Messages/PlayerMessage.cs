using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Essential.Messages;

/// <summary>The streams of a player's mailbox. They travel as names.</summary>
public enum PlayerMessageCategory
{
    AttachableMessage = 0,

    /// <summary>Goods that a purchase in the platform's store has earned.</summary>
    IapRedeemMessage = 1,

    TournamentReward = 2,
    ReferralCode = 3,
    NotificationMessage = 4,
    AdminCommand = 5,
}

/// <summary>Kinds of messages that the framework itself knows.</summary>
public static class PlayerMessageTypes
{
    public const string RedeemMail = "RedeemMail";
    public const string TournamentReward = "TournamentReward";
    public const string ReferralCodeCounting = "ReferralCodeCounting";
    public const string InputReferralCodeReward = "InputReferralCodeReward";
}

/// <summary>A mail, a notice or a command from the server or another player.</summary>
[SerializableDataClass("PlayerMessage")]
public class PlayerMessage : SerializableDataBase
{
    /// <summary>Place in its category's stream; a pull asks for what follows the highest one seen.</summary>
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

    [SerializableDataField("msg_body")]
    public string? msgBody;

    [SerializableDataField("recipient_id")]
    public string? recipientId;

    [SerializableDataField("source_id")]
    public string? sourceId;

    [SerializableDataField("timestamp")]
    public long timestamp;

    /// <summary>0 for never.</summary>
    [SerializableDataField("expire_time")]
    public long expireTime;

    [SerializableDataField("is_read")]
    public bool isRead;

    [SerializableDataField("properties")]
    public Dictionary<string, string>? properties;

    /// <summary>What the player gets on claiming the message.</summary>
    [SerializableDataField("attached_items")]
    public List<PlayerMessageItemDTO>? attachedItems;

    public bool IsExpired(long utcNow) => expireTime != 0 && utcNow >= expireTime;
}

/// <summary>An amount of one item that a message brings.</summary>
[SerializableDataClass("PlayerMessageItemDTO")]
public sealed class PlayerMessageItemDTO : SerializableDataBase
{
    [SerializableDataField("id")]
    public int ItemId { get; set; }

    [SerializableDataField("amount")]
    public long Amount { get; set; }
}

[SerializableDataClass("PlayerMessageListDto")]
public sealed class PlayerMessageListDto : SerializableDataBase
{
    [SerializableDataField("msgs")]
    public List<PlayerMessage>? Msgs { get; set; }
}

/// <summary>Carries one message over the game's message bus.</summary>
public sealed class NetPlayerMessage(PlayerMessage msg)
{
    public readonly PlayerMessage msg = msg;
}
