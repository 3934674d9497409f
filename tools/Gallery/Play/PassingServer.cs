using Vantor;
using ZOLT.Server;

namespace ZOLT.Gallery;

/// <summary>A server that lives by its game's clock and ends with the game, leaving no data behind.</summary>
public sealed class PassingServer(GameEngine engine) : IGameServerSource, IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("gallery");
    private readonly LeapingClock clock = new(engine.Platform.Clock);
    private Task<LocalServer>? start;

    public PassingServer Start()
    {
        ServerOptions options = new()
        {
            DataFolder = folder.FullName,
            IsDevelopment = true,
            SharesTables = true,
            Clock = clock,
            Chance = new(seed: 1),

            // A process has one signature key, and the tests open every entry in theirs.
            Keys = new ServerKeys("salt of the gallery", "device key of the gallery", "key of the tests"),
        };
        start = Task.Run(() => LocalServer.StartAsync(options));
        return this;
    }

    /// <summary>Lets time pass at once. The game learns of it when it starts again.</summary>
    public void Leap(TimeSpan time) => clock.Ahead += time;

    public async Task<GameServers> FindAsync()
    {
        LocalServer server = await start!;
        return new GameServers
        {
            ServerAddress = server.Url,
            RedirectionAddress = server.RedirectionUrl,
            RequestSalt = server.Keys.RequestSalt,
            DeviceIdKey = server.Keys.DeviceIdKey,
        };
    }

    public void Dispose()
    {
        try
        {
            Task.Run(async () => await (await start!).DisposeAsync()).Wait();
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    private sealed class LeapingClock(TimeProvider clock) : TimeProvider
    {
        public TimeSpan Ahead { get; set; }

        public override long TimestampFrequency => clock.TimestampFrequency;

        public override DateTimeOffset GetUtcNow() => clock.GetUtcNow() + Ahead;

        public override long GetTimestamp() => clock.GetTimestamp();

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
            clock.CreateTimer(callback, state, dueTime, period);
    }
}
