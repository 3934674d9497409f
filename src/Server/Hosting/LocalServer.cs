using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging.Abstractions;

namespace ZOLT.Server;

/// <summary>The game's servers in one: redirection, login, actions and reports.</summary>
/// <remarks>It runs inside the game's own process for one player, or alone for many.</remarks>
public sealed class LocalServer : IAsyncDisposable
{
    /// <summary>Follows the root address where clients ask first.</summary>
    public const string RedirectionPath = "/redirection";

    private readonly WebApplication app;
    private readonly GameServices services;

    private LocalServer(WebApplication app, GameServices services)
    {
        this.app = app;
        this.services = services;
        Url = app.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First();
    }

    /// <summary>The root address that clients use.</summary>
    public string Url { get; }

    /// <summary>Where clients ask which server to use.</summary>
    public string RedirectionUrl => Url + RedirectionPath;

    /// <summary>The secrets that a client of this server needs.</summary>
    public ServerKeys Keys => services.Keys;

    /// <summary>How many questions to the chat are held back until somebody speaks.</summary>
    public int ChatListeners => services.Chat.Listeners;

    /// <summary>When a player has last logged in or acted; null before the first login.</summary>
    public DateTimeOffset? LastPlayed => services.Database.Query(
        "SELECT MAX(json_extract(json, '$.time')) FROM record WHERE key = $1",
        static row => row.IsDBNull(0) ? (DateTimeOffset?)null : DateTimeOffset.FromUnixTimeSeconds(row.GetInt64(0)),
        PlayerState.SessionKey)[0];

    internal ServerDatabase Database => services.Database;

    internal GameServices Services => services;

    /// <summary>Begins to read the tables that servers of this process share, while nobody may look into the save yet.</summary>
    public static void ReadAhead(ServerOptions options)
    {
        SetUpProcess(options);
        Task.Run(() => ServerTables.Share(options));
    }

    /// <summary>Starts a server; when the task ends it takes requests.</summary>
    /// <remarks>Also sets the process's key for the signatures of tables, and its player factory if there is none.</remarks>
    public static async Task<LocalServer> StartAsync(ServerOptions options)
    {
        ServerKeys keys = SetUpProcess(options);

        // The player waits for both, so they run side by side.
        Task<WebApplicationBuilder> preparing = Task.Run(() => Prepare(options));
        GameServices services = await GameServices.OpenAsync(options, keys);
        try
        {
            WebApplicationBuilder builder = await preparing;
            builder.Services.AddSingleton(services);
            builder.Services.AddSingleton<LoginService>();
            builder.Services.AddSingleton<ActionService>();
            builder.Services.AddSingleton<GameEndpoints>();
            builder.Services.AddSingleton<BackendEndpoints>();
            builder.Services.AddSingleton<StoreEndpoints>();
            builder.Services.AddSingleton<DeliveryEndpoints>();
            builder.Services.AddSingleton<MailPictures>();
            WebApplication app = builder.Build();
            services.Database.Log = app.Services.GetRequiredService<ILogger<ServerDatabase>>();
            foreach (string url in options.Urls.Split(';', StringSplitOptions.RemoveEmptyEntries))
            {
                app.Urls.Add(url);
            }

            app.UseResponseCompression();
            app.Services.GetRequiredService<GameEndpoints>().Map(app);
            app.Services.GetRequiredService<BackendEndpoints>().Map(app);
            app.Services.GetRequiredService<StoreEndpoints>().Map(app);
            app.Services.GetRequiredService<DeliveryEndpoints>().Map(app);
            app.Services.GetRequiredService<MailPictures>().Map(app);
            await app.StartAsync();
            return new(app, services);
        }
        catch
        {
            await services.DisposeAsync();
            throw;
        }
    }

    /// <summary>What would keep the player out of a save, in words for the log; null when the village opens.</summary>
    /// <param name="options">How the server would run.</param>
    /// <param name="save">A database on which no server runs; it stays as it is. Null stands for a new player.</param>
    public static async Task<string?> FindObstacleAsync(ServerOptions options, string? save)
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("save-");
        try
        {
            if (save is not null)
            {
                SaveDatabase.Copy(save, Path.Combine(folder.FullName, ServerDatabase.FileName));
            }

            ServerKeys keys = SetUpProcess(options);
            await using GameServices services = await GameServices.OpenAsync(options with { DataFolder = folder.FullName }, keys);
            return new LoginService(services, NullLogger<LoginService>.Instance).FindObstacle();
        }
        catch (Exception fault) when (!StorageFaults.IsOfTheDisk(fault))
        {
            return fault.Message;
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    private static ServerKeys SetUpProcess(ServerOptions options)
    {
        ServerKeys keys = options.Keys ?? ServerKeys.Open(options.DataFolder, renewsUnreadable: options.HasOnePlayer);
        Md5Signature.SetDefaultKey(keys.SignatureKey);
        ZOLTPlayerDataFactory.Install();
        return keys;
    }

    private static WebApplicationBuilder Prepare(ServerOptions options)
    {
        // Handlers are bound when they are first asked for, which would keep the first player waiting.
        _ = ActionHandlers.Instance;

        // A fuller one would read settings from the folder in which the game was started, and watch every folder in there.
        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new());

        // A start that fails throws; whoever catches it says why.
        builder.Logging.SetMinimumLevel(LogLevel.Warning).AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);
        if (options.Log is { } listener)
        {
            builder.Logging.AddProvider(new LogListener(listener));
        }
        else
        {
            builder.Logging.AddConsole();
        }

        builder.WebHost.UseKestrelCore().ConfigureKestrel(static kestrel => kestrel.Limits.MaxRequestBodySize = null);
        builder.Services.AddRoutingCore().AddResponseCompression();
        return builder;
    }

    /// <summary>What would keep whoever has played last out of the village, in words for the log; null when it opens.</summary>
    public string? FindObstacle() => app.Services.GetRequiredService<LoginService>().FindObstacle();

    public Task WaitForShutdownAsync() => app.WaitForShutdownAsync();

    /// <summary>Compares a client's player with the server's, field by field.</summary>
    /// <returns>The first difference in words, or null.</returns>
    public Task<string?> CompareAsync(PlayerData player, IRandom random) => services.Players[player.ProfileId!].RunAsync(state =>
    {
        PlayerSnapshot server = new(null, SessionWorld.Open(services, state)!.Player, state.Random);
        return (new PlayerSnapshot(null, player, random).FindDifference(server), (IEnumerable<Statement>)[]);
    });

    /// <summary>Whether a session is its player's present one: a login at another device ends it without a word.</summary>
    public Task<bool> IsOpenAsync(string sessionId) => SessionId.Read(sessionId) is { } id
        ? services.Players[id.ProfileId].RunAsync(state => (state.Session.IdDigest == id.Digest, (IEnumerable<Statement>)[]))
        : Task.FromResult(false);

    public async ValueTask DisposeAsync()
    {
        await app.DisposeAsync();
        await services.DisposeAsync();
        if (services.Options.HasOnePlayer)
        {
            Seal();
        }
    }

    /// <remarks>Without a seal the next start reads the save more closely.</remarks>
    private void Seal()
    {
        try
        {
            SaveDatabase.Seal(Path.Combine(services.Options.DataFolder, ServerDatabase.FileName));
        }
        catch (SqliteException fault) when (StorageFaults.IsOfTheDisk(fault))
        {
            services.Options.Log?.Invoke(LogLevel.Warning, "The save could not be sealed", fault);
        }
    }
}
