using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT.Server;

/// <summary>A player in memory, and the text of each record as it is stored.</summary>
/// <remarks>After a fault the object is dropped and loaded again, so nothing half done stays.</remarks>
internal sealed class PlayerState : IPlayerDataSaver
{
    public const string AccountKey = "#account";
    public const string SessionKey = "#session";

    private const string ChannelKey = "#channel ";

    private readonly Dictionary<string, string> texts;
    private readonly Dictionary<ActionChannel, ChannelRecord> channels = [];
    private readonly List<Statement> changes = [];

    private PlayerState(string profileId, Dictionary<string, string> texts)
    {
        ProfileId = profileId;
        this.texts = texts;
        Account = Read<PlayerAccount>(AccountKey);
        Session = Read<SessionRecord>(SessionKey) ?? new();
    }

    public string ProfileId { get; }

    /// <summary>Null until the player has logged in once.</summary>
    public PlayerAccount? Account { get; set; }

    public SessionRecord Session { get; private set; }

    /// <summary>The level that the stored records show; 1 for a new player.</summary>
    public int Level => Read<PlayerStatus>(nameof(GameDataType.Status))?.exp.PlayerLevel ?? 1;

    /// <summary>The generator that the session shares with its client.</summary>
    public GLibcRandR Random { get; } = new(1);

    /// <summary>Null until an action needs it.</summary>
    public GameWorld? World { get; set; }

    /// <summary>Letters of the records that the client has too.</summary>
    public long Length => texts.Sum(static text => text.Key[0] == '#' ? 0L : text.Value.Length);

    public static PlayerState Load(ServerDatabase database, string profileId) => new(
        profileId,
        database.Query(
            "SELECT key, json FROM record WHERE profile_id = $1",
            row => KeyValuePair.Create(row.GetString(0), row.GetString(1)),
            profileId).ToDictionary());

    /// <remarks>A record of a kind that the game no longer has stays in the database, unread.</remarks>
    public Dictionary<string, GameData> ReadRecords() =>
        PlayerDataFactory.Instance!.GetProxyTypes().Where(texts.ContainsKey).ToDictionary(key => key, key => Read<GameData>(key)!);

    public ChannelRecord Channel(ActionChannel channel) => channels.TryGetValue(channel, out ChannelRecord? record)
        ? record
        : channels[channel] = Read<ChannelRecord>(ChannelKey + channel.ToWireName()) ?? new();

    /// <summary>Every channel counts from its beginning again.</summary>
    public void Begin(SessionRecord session)
    {
        for (ActionChannel channel = ActionChannel.OrderPlayer; channel < ActionChannel.Max; channel++)
        {
            channels[channel] = new();
        }

        Session = session;
        Session.RandomState = session.RandomSeed;
        World = null;
    }

    /// <summary>Whether a player's records are letter for letter those that are stored.</summary>
    public bool Holds(PlayerData player) =>
        player.SaveToPlayerProfileDTO().gameDataList.All(record => texts.GetValueOrDefault(record.Key) == Text(record.Value));

    public void Save(PlayerData playerData, string key, GameData? data)
    {
        if (data is not null)
        {
            Write(key, data);
        }
    }

    /// <summary>Everything that has changed since the last call.</summary>
    public List<Statement> TakeChanges()
    {
        Write(AccountKey, Account!);
        Write(SessionKey, Session);
        foreach ((ActionChannel channel, ChannelRecord record) in channels)
        {
            Write(ChannelKey + channel.ToWireName(), record);
        }

        List<Statement> taken = [.. changes];
        changes.Clear();
        return taken;
    }

    private static string Text(SerializableDataBase record)
    {
        SerializableDataLibrary.Instance.SerializeToJsonStringAuto(record, out string text);
        return text;
    }

    private TRecord? Read<TRecord>(string key)
        where TRecord : SerializableDataBase
    {
        try
        {
            return texts.TryGetValue(key, out string? text)
                ? SerializableDataLibrary.Instance.SerializeFromJsonString<TRecord>(text) ?? throw new SerializableDataException("It is empty")
                : null;
        }
        catch (SerializableDataException fault)
        {
            throw new InvalidDataException($"The record '{key}' of {ProfileId} can't be read: {fault.Message}", fault);
        }
    }

    private void Write(string key, SerializableDataBase record)
    {
        string text = Text(record);
        if (texts.GetValueOrDefault(key) != text)
        {
            texts[key] = text;
            changes.Add(new("INSERT OR REPLACE INTO record VALUES ($1, $2, $3)", ProfileId, key, text));
        }
    }
}
