using Dorvane.ClientSDK;
using Vantor;

namespace ZOLT;

/// <summary>Learns which servers there are; the player's own is started meanwhile.</summary>
internal sealed class FindServersStep : IStartUpStep
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    public float Progress => 0.05f;

    public IEnumerable<Wait?> Run(StartUpRun run)
    {
        IGameServerSource source = run.Config.ServerSource ?? throw new InvalidOperationException("Nobody knows a server.");
        Task<GameServers> search = Search(source, run.Engine);
        yield return Wait.Until(() => search.IsCompleted);
        if (!search.IsCompletedSuccessfully)
        {
            StartUpException? known = search.Exception?.InnerException as StartUpException;
            run.Engine.Log.Error(known?.Message ?? $"No server was found: {search.Exception?.InnerException}");
            run.Failure = known?.Failure ?? StartUpFailure.ServerOff;
            yield break;
        }

        GameServers servers = run.Config.Servers = search.Result;
        run.Config.Data.ServerAddress = servers.ServerAddress;
        run.Http.Pins.Enabled = true;
        if ((servers.PinnedAuthority ?? run.Config.Data.PinnedAuthority) is { } authority)
        {
            run.Http.Pins.Add(authority);
        }

        BeginReports(run, run.Reports);
    }

    /// <summary>From here on there is a server that hears of failures. Until the login they name no player.</summary>
    private static void BeginReports(StartUpRun run, DravelClient reports)
    {
        DeviceIdHelper device = run.Config.Device!;
        reports.CatchExceptionEnabled = true;
        reports.RootUrl = run.Config.Data.ServerAddress;
        reports.Identity = new TrapExceptionData
        {
            devicePlatform = device.GetDevicePlatform().ToString(),
            deviceId = device.GetDeviceId(),
            gameMainVersion = run.Config.Data.MainVersion,
            gameBuildId = run.Config.Data.BuildID,
        };
    }

    /// <remarks>Ends on the engine's thread, so that no frame passes between the end of the errand and that of the task.</remarks>
    private static async Task<GameServers> Search(IGameServerSource source, GameEngine engine)
    {
        using IDisposable errand = engine.Work.BeginErrand();
        return await Task.Run(source.FindAsync).WaitAsync(Patience);
    }
}
