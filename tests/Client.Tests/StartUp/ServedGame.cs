/*
 * Gives a test its own local server with a fresh data folder, and a game that talks to it. The
 * test framework awaits InitializeAsync before the test and DisposeAsync after it; the test itself
 * calls Enter, which sets Run, and Actions, Pages and Cheat work only from then on.
 */
using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.GameAction;
using ZOLT.Server;

namespace ZOLT.Client.Tests.StartUp;

/// <summary>A whole game with a server of its own, for tests that play.</summary>
public abstract class ServedGame : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("served-game").FullName;
    private LocalServer server = null!;

    private protected GameRun Run { get; private set; } = null!;

    protected GameActionManager Actions => Run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions;

    protected PageManager Pages => Run.Facade.GetManager<PageManager>(ManagerName.PageManager)!;

    public async Task InitializeAsync() => server = await LocalServer.StartAsync(new ServerOptions
    {
        DataFolder = folder,
        Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
        IsDevelopment = true,
    });

    public async Task DisposeAsync()
    {
        // The game goes first, then the server, then the folder it keeps its data in. Run is still
        // null if a test failed before it entered.
        Run?.Dispose();
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>A new player enters the village; lessons are over.</summary>
    protected void Enter(params string[] cheats)
    {
        // Addresses and keys come from the running server, since both sides must use the same
        // ones.
        GameServers servers = new()
        {
            ServerAddress = server.Url,
            RedirectionAddress = server.RedirectionUrl,
            RequestSalt = server.Keys.RequestSalt,
            DeviceIdKey = server.Keys.DeviceIdKey,
        };
        Run = new GameRun(() => servers);
        Run.RunIntoVillage();
        Assert.Null(Run.ErrorView);
        Cheat("tutorial.close");
        Array.ForEach(cheats, Cheat);
    }

    /// <summary>
    /// The arguments repeat the command's name: "exp.add 2500" gives the command "exp.add" with the
    /// arguments "exp.add" and "2500".
    /// </summary>
    protected void Cheat(string command) => Actions.RunAction(new Cheat { command = command.Split(' ')[0], args = [.. command.Split(' ')] });
}
