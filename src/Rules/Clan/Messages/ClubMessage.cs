using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json;

namespace ZOLT;

/// <summary>An entry on a clan's board.</summary>
[SerializableDataClass("ClubMessage")]
public sealed class ClubMessage : SerializableDataBase
{
    private const string KeyStart = "ClanRequest";

    [SerializableDataField("id")]
    public string id = "";

    [SerializableDataField("create_time")]
    public long createTime;

    /// <summary>Of two copies of a message, the one with the later time holds.</summary>
    [SerializableDataField("update_time")]
    public long updateTime;

    [SerializableDataField("data")]
    public ClubMessageData? data;

    public ClubMessage()
    {
    }

    public ClubMessage(string uuid, string clanId, long timestamp, ClubMessageData data) =>
        (id, createTime, updateTime, this.data) = (GenerateKey(clanId, uuid), timestamp, timestamp, data);

    /// <summary>This copy is newer than the one on the screen.</summary>
    [JsonIgnore]
    public bool Dirty { get; set; }

    /// <summary>The client has made it before the server had it.</summary>
    [JsonIgnore]
    public bool IsLocal { get; init; }

    public bool CanExpire => data?.GetExpireTime() > 0;

    /// <summary>Reads a message that is written under the names of its fields.</summary>
    public static ClubMessage? CreateFromJSON(string text) => JsonUtil.DeserializeObject<ClubMessage>(text);

    public static string GenerateKey(string clanId, string uuid) => $"{KeyStart}:{clanId}:{uuid}";

    /// <summary>The clan that a key names; null when it is no key.</summary>
    public static string? ClanOf(string? key) => key?.Split(':', 3) is [KeyStart, var clanId, _] ? clanId : null;

    /// <summary>The one that was made earlier comes first, and whatever is no message before all.</summary>
    public int CompareTo(object? obj) => obj is ClubMessage other ? createTime.CompareTo(other.createTime) : 1;

    /// <summary>Seconds until it expires.</summary>
    public long LeftTime(long now) => Math.Max(0, updateTime + (data?.GetExpireTime() ?? 0) - now);
}

/// <summary>What a message of the board says.</summary>
[SerializableDataClass("ClubMessageData")]
public class ClubMessageData : SerializableDataBase
{
    /// <summary>The profile id of whose message it is; null for the kinds that only the server makes.</summary>
    public virtual string? Owner => null;

    /// <summary>Seconds that the message lives after its last change; 0 for ever.</summary>
    public virtual long GetExpireTime() => 0;
}
