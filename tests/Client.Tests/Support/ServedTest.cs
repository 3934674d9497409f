using ZOLT.Server;

namespace ZOLT.Client.Tests.Support;

/// <summary>A test with a server of its own, whose games it starts itself.</summary>
public abstract class ServedTest : IAsyncLifetime
{
    /// <summary>Every run draws the same ids and numbers. TEST_SEED=7 tries others, to find tests that only pass by luck.</summary>
    internal static int Seed { get; } = int.Parse(Environment.GetEnvironmentVariable("TEST_SEED") ?? "1");

    /// <summary>Where the server keeps its data, and whatever else the test writes.</summary>
    protected string Folder { get; } = Directory.CreateTempSubdirectory("served-test").FullName;

    private protected LocalServer Server { get; private set; } = null!;

    /// <summary>The server's time. It stands at noon of a Saturday until it is tied to a game's clock.</summary>
    private protected GameClock Clock { get; } = new();

    public virtual async Task InitializeAsync()
    {
        ServerOptions options = new()
        {
            DataFolder = Folder,
            Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
            IsDevelopment = true,
            Clock = Clock,
            Chance = new(Seed),
            SharesTables = true,
        };
        Server = await LocalServer.StartAsync(options);
    }

    public virtual async Task DisposeAsync()
    {
        await Server.DisposeAsync();
        Directory.Delete(Folder, recursive: true);
    }

    /// <summary>Changes the server's database, and stays on the game's thread meanwhile.</summary>
    private protected void Commit(IReadOnlyList<Statement> changes) => Task.Run(() => Server.Database.CommitAsync(changes)).Wait();

    /// <summary>What a game has to know of the server.</summary>
    private protected GameServers FindServer() => new()
    {
        ServerAddress = Server.Url,
        RedirectionAddress = Server.RedirectionUrl,
        RequestSalt = Server.Keys.RequestSalt,
        DeviceIdKey = Server.Keys.DeviceIdKey,
    };
}
