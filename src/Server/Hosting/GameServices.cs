/*
 * Opens a server's database and authored content and holds them in one object for the rest of the
 * server. OpenAsync is the only way to get one: it loads the parts in the order in which they need
 * each other, then fills the required properties. The object owns the database from then on, so
 * disposing of it closes the database too.
 */
using Dorvane.BaseGame.Essential.Accounts;

namespace ZOLT.Server;

/// <summary>What every part of a running server works with.</summary>
internal sealed class GameServices : IAsyncDisposable
{
    /// <summary>
    /// The required properties are still unset while this runs, so the chat board, which is handed
    /// the half-built object, must not read them in its own constructor.
    /// </summary>
    private GameServices(ServerOptions options, ServerKeys keys, ServerDatabase database)
    {
        Options = options;
        Keys = keys;
        Database = database;
        Players = new(database, options.Clock);
        Chat = new(this);
    }

    public ServerOptions Options { get; }

    public ServerKeys Keys { get; }

    public ServerDatabase Database { get; }

    public required ServerTables Tables { get; init; }

    public required ServerLiveEvents LiveEvents { get; init; }

    public required ServerAnnouncements Announcements { get; init; }

    public required WelcomeMails WelcomeMails { get; init; }

    public required ServerShop Shop { get; init; }

    public required ComputerPlayers ComputerPlayers { get; init; }

    public required ClanBoard Clans { get; init; }

    public required ServerTournaments Tournaments { get; init; }

    public required OpponentMaker Opponents { get; init; }

    public PlayerSeats Players { get; }

    public ChatBoard Chat { get; }

    /// <summary>Server time in Unix seconds.</summary>
    public long Now => Options.Clock.GetUtcNow().ToUnixTimeSeconds();

    public static async Task<GameServices> OpenAsync(ServerOptions options, ServerKeys keys)
    {
        ServerDatabase database = new(options.DataFolder);
        try
        {
            long firstMonday = await database.FirstMondayAsync(options.Clock.GetUtcNow().ToUnixTimeSeconds());
            // Tables given in the options win over shared ones, and only without either does this
            // server load its own.
            ServerTables tables = options.Tables ?? (options.SharesTables ? ServerTables.Share(options) : ServerTables.Load(options));
            tables.SetRevision(await database.RevisionOfAsync("tables", tables.Digest));
            // Loaded ahead of the initializer because clans, tournaments and opponents are all
            // handed this same instance.
            ComputerPlayers computerPlayers = ComputerPlayers.Load(options.ContentFolder, tables.Collection, firstMonday);
            return new(options, keys, database)
            {
                Tables = tables,
                LiveEvents = await ServerLiveEvents.LoadAsync(database, options.ContentFolder, firstMonday),
                Announcements = await ServerAnnouncements.LoadAsync(database, options.ContentFolder, firstMonday),
                WelcomeMails = WelcomeMails.Load(options.ContentFolder),
                Shop = await ServerShop.LoadAsync(database, options.ContentFolder, tables.Collection, firstMonday),
                ComputerPlayers = computerPlayers,
                Clans = await ClanBoard.LoadAsync(database, options.ContentFolder, computerPlayers, firstMonday),
                Tournaments = new(
                    database, ContentFile.Read<TournamentSource>(options.ContentFolder, "tournament.yaml"), computerPlayers, tables, firstMonday),
                Opponents = new(ContentFile.Read<OpponentSource>(options.ContentFolder, "opponents.yaml"), computerPlayers),
            };
        }
        catch
        {
            // No GameServices exists yet that could own the database, so a failed load has to
            // close it here.
            await database.DisposeAsync();
            throw;
        }
    }

    /// <summary>
    /// Needs a player whose account is set; a null one throws.
    /// </summary>
    public static PlayerPreferenceDTO PreferenceOf(PlayerState player) =>
        new() { TimeZone = player.Account!.TimeZone, Tag = ServerTables.Group };

    public async ValueTask DisposeAsync()
    {
        // The seats were built on the database, so they go before it.
        Players.Dispose();
        await Database.DisposeAsync();
    }
}
