using Dorvane.ClientSDK;
using Vantor;
using ZOLT.Client.Tests.StartUp;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Clocks;

public sealed class PassingTimeTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("clocks").FullName;
    private readonly ManualClock clock = new();
    private LocalServer server = null!;

    public async Task InitializeAsync() => server = await LocalServer.StartAsync(new ServerOptions
    {
        DataFolder = folder,
        Clock = clock,
        Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
    });

    public async Task DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The player only watches. What is due happens once, and the server agrees with all of it.</summary>
    [Fact]
    public void ADayPassesWhileThePlayerDoesNothing()
    {
        using GameRun run = new GameRun(() => new GameServers
        {
            ServerAddress = server.Url,
            RequestSalt = server.Keys.RequestSalt,
            DeviceIdKey = server.Keys.DeviceIdKey,
        }).WithoutVillage();
        run.RunIntoVillage();
        RemoteServiceActionWorker worker = run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.RemoteService.ActionWorker;
        List<string> answers = [];
        worker.NetActionLog += answer => answers.Add($"{answer.SendAction.Action.GetType().Name} {answer.ErrorCode}");
        Pass(10);
        Assert.DoesNotContain("ClearBattleHistoryToday 0", answers);

        clock.Advance(86400 + 400);
        run.Game.Frame(86400 + 400);
        Pass(450);
        Assert.Single(answers, "ClearBattleHistoryToday 0");
        Assert.DoesNotContain(answers, static answer => !answer.EndsWith(" 0", StringComparison.Ordinal));
        Assert.Equal(RemoteServiceActionWorker.WorkMode.Running, worker.Mode);

        void Pass(int seconds)
        {
            for (int i = 0; i < seconds; i++)
            {
                clock.Advance(1);
                run.Game.Frame(0.5);
                int frames = 0;
                run.RunUntil(() => frames++ > 1);
                run.Game.Frame(0.5);
            }
        }
    }
}
