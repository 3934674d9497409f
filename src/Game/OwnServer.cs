using ZOLT.Server;

namespace ZOLT.Game;

/// <summary>The player's own server. It runs within the game, from its start to its end.</summary>
internal sealed class OwnServer : IGameServerSource, IAsyncDisposable
{
    private readonly ServerOptions options;
    private Task<LocalServer> start;

    /// <param name="data">The player's data folder.</param>
    /// <param name="isDevelopment">Developers' commands are obeyed.</param>
    public OwnServer(string data, bool isDevelopment)
    {
        options = new ServerOptions
        {
            DataFolder = Path.Combine(data, "server"),
            IsDevelopment = isDevelopment,
            DriftWatch = isDevelopment ? new DriftWatch() : null,
        };
        start = Start();
    }

    /// <summary>Compares the game with the server after each action; only for developers.</summary>
    public DriftWatch? DriftWatch => options.DriftWatch;

    public async Task<GameServers> FindAsync()
    {
        if (start.IsFaulted)
        {
            start = Start();
        }

        LocalServer server = await start;
        return new GameServers
        {
            ServerAddress = server.Url,
            RedirectionAddress = server.RedirectionUrl,
            RequestSalt = server.Keys.RequestSalt,
            DeviceIdKey = server.Keys.DeviceIdKey,
        };
    }

    public async ValueTask DisposeAsync()
    {
        if (await Task.WhenAny(start) is { IsCompletedSuccessfully: true } started)
        {
            await started.Result.DisposeAsync();
        }
    }

    private Task<LocalServer> Start() => Task.Run(() => LocalServer.StartAsync(options));
}
