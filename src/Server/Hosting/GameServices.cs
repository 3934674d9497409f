using System.Globalization;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;

namespace ZOLT.Server;

/// <summary>What every part of a running server works with.</summary>
internal sealed class GameServices : IAsyncDisposable
{
    private GameServices(ServerOptions options, ServerKeys keys, ServerDatabase database, ServerTables tables)
    {
        Options = options;
        Keys = keys;
        Database = database;
        Tables = tables;
        Players = new(database);
    }

    public ServerOptions Options { get; }

    public ServerKeys Keys { get; }

    public ServerDatabase Database { get; }

    public ServerTables Tables { get; }

    public PlayerSeats Players { get; }

    /// <summary>Server time in Unix seconds.</summary>
    public long Now => Options.Clock.GetUtcNow().ToUnixTimeSeconds();

    public static async Task<GameServices> OpenAsync(ServerOptions options, ServerKeys keys)
    {
        ServerTables tables = ServerTables.Load(Path.Combine(options.ContentFolder, "tables"));
        ServerDatabase database = new(options.DataFolder);
        tables.SetRevision(await RevisionOfAsync(database, "tables", tables.Digest));
        return new(options, keys, database, tables);
    }

    public static PlayerPreferenceDTO PreferenceOf(PlayerState player) =>
        new() { TimeZone = player.Account!.TimeZone, Tag = ServerTables.Group };

    /// <summary>Builds a player's world out of the stored records, as the client builds its own.</summary>
    public GameWorld OpenWorld(PlayerState player)
    {
        PlayerData records = new(Tables.Collection);
        records.LoadFromPlayerProfileDTO(player.ProfileId, new() { gameDataList = player.ReadRecords() });
        return new(Tables.Collection, records, null, PreferenceOf(player));
    }

    public ValueTask DisposeAsync() => Database.DisposeAsync();

    /// <summary>Counts how often a kind of content has changed on this server.</summary>
    private static async Task<long> RevisionOfAsync(ServerDatabase database, string kind, string digest)
    {
        string? last = database.Query("SELECT value FROM setting WHERE name = $1", row => row.GetString(0), kind).SingleOrDefault();
        long revision = last is null ? 0 : long.Parse(last.Split(' ')[0], CultureInfo.InvariantCulture);
        if (last != $"{revision} {digest}")
        {
            revision++;
            await database.CommitAsync([new("INSERT OR REPLACE INTO setting VALUES ($1, $2)", kind, $"{revision} {digest}")]);
        }

        return revision;
    }
}
