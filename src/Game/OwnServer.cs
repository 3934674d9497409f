using Vantor;
using ZOLT.Server;

namespace ZOLT.Game;

/// <summary>The player's own server. It runs within the game, from its start to its end, and never on a damaged save.</summary>
internal sealed class OwnServer : IGameServerSource, IAsyncDisposable
{
    /// <summary>A clock that puts itself right goes back by less.</summary>
    private static readonly TimeSpan ClockTolerance = TimeSpan.FromMinutes(10);

    private readonly ServerOptions options;
    private readonly SaveKeeper keeper;
    private readonly TaskCompletionSource<GameLog> log = new();
    private IDisposable? hold;
    private Task<LocalServer> start;

    /// <summary>What the player has chosen to do about a damaged save.</summary>
    private Action? repair;

    /// <summary>The time of the last play, of which the player knows that it lies ahead of the clock.</summary>
    private DateTimeOffset? acceptedFuture;

    /// <param name="wishes">How the server is to run; its folder lies in the player's data folder.</param>
    public OwnServer(ServerOptions wishes)
    {
        options = wishes with { HasOnePlayer = true, SharesTables = true, Log = (_, message, fault) => Note(message, fault) };
        keeper = new SaveKeeper(options.DataFolder, options.Clock);
        start = Task.Run(StartAsync);
    }

    /// <summary>Compares the game with the server after each action; only for developers.</summary>
    public DriftWatch? DriftWatch => options.DriftWatch;

    /// <param name="data">The player's data folder.</param>
    /// <param name="isDevelopment">Developers' commands are obeyed.</param>
    public static ServerOptions OptionsFor(string data, bool isDevelopment) => new()
    {
        DataFolder = Path.Combine(data, "server"),
        IsDevelopment = isDevelopment,
        DriftWatch = isDevelopment ? new DriftWatch() : null,
    };

    /// <summary>The server starts before the game has a log; what it has had to say until now follows.</summary>
    public void LogTo(GameLog gameLog) => log.SetResult(gameLog);

    public async Task<GameServers> FindAsync()
    {
        if (start.IsFaulted)
        {
            start = Task.Run(StartAsync);
        }

        LocalServer server = await start;
        if (server.LastPlayed is { } last && last - options.Clock.GetUtcNow() is var ahead && ahead > ClockTolerance && last != acceptedFuture)
        {
            throw new StartUpException(
                SaveTroubles.ClockSetBack(last.LocalDateTime, ahead) with { Remedy = () => acceptedFuture = last },
                $"The clock is behind the last play, {last:u}");
        }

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
            Try(keeper.Copy);
        }

        hold?.Dispose();
    }

    private async Task<LocalServer> StartAsync()
    {
        try
        {
            hold ??= FolderLock.Take(options.DataFolder);
            LocalServer.ReadAhead(options);
            Interlocked.Exchange(ref repair, null)?.Invoke();
            if (keeper.FindDamage() is { } damage)
            {
                throw await OfferCopyAsync(damage, isReadable: false);
            }

            LocalServer server = await OpenAsync();
            Try(keeper.CopyOnceADay);
            return server;
        }
        catch (Exception fault) when (fault is FolderInUseException || StorageFaults.IsOfTheDisk(fault))
        {
            throw new StartUpException(SaveTroubles.OfTheFolder(fault, options.DataFolder), $"The server can't start: {fault.Message}");
        }
    }

    /// <summary>Starts the server on a save that can be read, and sees whether the player gets in.</summary>
    private async Task<LocalServer> OpenAsync()
    {
        string obstacle;
        try
        {
            LocalServer server = await LocalServer.StartAsync(options);
            if (server.FindObstacle() is not { } found)
            {
                return server;
            }

            obstacle = found;
            await server.DisposeAsync();
        }
        catch (Exception fault) when (!StorageFaults.IsOfTheDisk(fault))
        {
            // Whatever keeps out a new player too is no fault of the save.
            if (await keeper.FindObstacleAsync(options) is not { } found || await LocalServer.FindObstacleAsync(options, save: null) is not null)
            {
                throw;
            }

            obstacle = found;
        }

        throw await OfferCopyAsync(obstacle, isReadable: true);
    }

    private async Task<StartUpException> OfferCopyAsync(string damage, bool isReadable)
    {
        SaveCopy? copy = null;
        foreach (SaveCopy candidate in keeper.Copies)
        {
            if ((SaveKeeper.FindDamage(candidate) ?? await LocalServer.FindObstacleAsync(options, candidate.Path)) is not { } fault)
            {
                copy = candidate;
                break;
            }

            Note($"Copy {candidate.Number} of the save is no better: {fault}", fault: null);
        }

        StartUpFailure failure = copy is null && isReadable ? SaveTroubles.Unknown(keeper.DamagedFolder) : SaveTroubles.Damaged(copy, keeper.DamagedFolder);
        return new(failure with { Remedy = () => repair = () => keeper.Replace(copy) }, $"The save is damaged: {damage}");
    }

    /// <remarks>A disk without room for a copy may still have enough to play.</remarks>
    private void Try(Action copy)
    {
        try
        {
            copy();
        }
        catch (Exception fault) when (fault is IOException || StorageFaults.IsOfTheDisk(fault) || StorageFaults.IsDamage(fault))
        {
            Note("The save could not be copied", fault);
        }
    }

    private void Note(string message, Exception? fault) => log.Task.ContinueWith(
        known => known.Result.Write(LogLevel.Warning, $"Server: {message}", fault), TaskContinuationOptions.ExecuteSynchronously);
}
