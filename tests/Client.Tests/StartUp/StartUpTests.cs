using ZOLT.Server;

namespace ZOLT.Client.Tests.StartUp;

public sealed class StartUpTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("start-up").FullName;
    private LocalServer server = null!;

    public async Task InitializeAsync() => server = await LocalServer.StartAsync(new ServerOptions
    {
        DataFolder = folder,
        Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
    });

    public async Task DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void ANewPlayerComesIntoTheVillage()
    {
        using GameRun run = new(FindServer);
        run.RunIntoVillage();
        Assert.Null(run.ErrorView);
        Assert.True(run.Facade.GetManager<LoginManager>(ManagerName.Login)!.Logined);
    }

    private GameServers FindServer() => new()
    {
        ServerAddress = server.Url,
        RedirectionAddress = server.RedirectionUrl,
        RequestSalt = server.Keys.RequestSalt,
        DeviceIdKey = server.Keys.DeviceIdKey,
    };
}
