using Dorvane.BaseGame.SerializableData;

namespace ZOLT.Server;

/// <summary>A session as it is stored, so that a server that was killed goes on where it stood.</summary>
[SerializableDataClass("ServerSession")]
internal sealed class SessionRecord : SerializableDataBase
{
    /// <summary>Digest of the session id, which is never stored itself.</summary>
    [SerializableDataField("id")]
    public string? IdDigest { get; set; }

    /// <summary>Digest of the device that has opened it.</summary>
    [SerializableDataField("device")]
    public string? Device { get; set; }

    /// <summary>The client's records no longer match: only a login helps.</summary>
    [SerializableDataField("broken")]
    public bool IsBroken { get; set; }

    /// <summary>Where the generator that client and server share has begun.</summary>
    [SerializableDataField("seed")]
    public long RandomSeed { get; set; }

    /// <summary>Where it stands.</summary>
    [SerializableDataField("random")]
    public long RandomState { get; set; }

    /// <summary>The tables that the session plays with.</summary>
    [SerializableDataField("tables")]
    public string? TablesDigest { get; set; }

    /// <summary>The player's level when it began, which chooses among the tables.</summary>
    [SerializableDataField("level")]
    public int Level { get; set; }

    /// <summary>The live events with which the session began.</summary>
    [SerializableDataField("live_events")]
    public long LiveEventVersion { get; set; }

    /// <summary>The player's last visit: when the last action was replayed, or the session began. No later action may lie before it.</summary>
    [SerializableDataField("time")]
    public long ActionTime { get; set; }

    /// <summary>The species of the opponent who was sent last; null in a session that began before they were noted.</summary>
    [SerializableDataField("opponent")]
    public List<string>? Opponent { get; set; }

    /// <summary>Letters that the session has put into the journal.</summary>
    [SerializableDataField("journal")]
    public long JournalLength { get; set; }
}
