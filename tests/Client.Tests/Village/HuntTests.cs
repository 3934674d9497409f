using System.Numerics;
using Dorvane.BaseGame;
using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.Client.Tests.StartUp;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Village;

/// <summary>A shark hunts in the village of the whole game, with a server of its own.</summary>
public sealed class HuntTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("hunt").FullName;
    private LocalServer server = null!;

    public async Task InitializeAsync() => server = await LocalServer.StartAsync(new ServerOptions
    {
        DataFolder = folder,
        Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
        IsDevelopment = true,
    });

    public async Task DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void ASubmarineSinksOnceAndItsDiverIsCaught()
    {
        using GameRun run = new(() => new GameServers
        {
            ServerAddress = server.Url, RedirectionAddress = server.RedirectionUrl, RequestSalt = server.Keys.RequestSalt, DeviceIdKey = server.Keys.DeviceIdKey,
        });
        run.RunIntoVillage();
        run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions!
            .RunAction(new Cheat { command = "shark.add", args = ["shark.add", "300001", "60"] });
        FrogmanAndSharkManager life = run.Find<FrogmanAndSharkManager>()!;
        run.RunUntil(() => life.m_SharkListinScene.Count == 1);
        SharkInScene shark = life.m_SharkListinScene[0];

        SceneObject boat = new("Submarine", life.SceneObject);
        boat.Transform.Position = shark.Transform.Position + (shark.Transform.Forward * 25);
        SubmarineAISmall submarine = boat.AddScript<SubmarineAISmall>(prey => (prey.HP, prey.m_SharkEatDistance, prey.m_swimSpeed) = (2, 10, 1));
        life.m_BalanceList.Add(submarine);
        Assert.False(submarine.DeadMan(), "Whatever has just come cannot be bitten.");
        run.Game.Frames(20);
        Assert.True(shark.SetBalanceForMe(submarine));
        run.RunUntil(() => !submarine.Alive());
        Assert.True(submarine.HP == 0 && submarine.Killer == shark);

        // Its only diver is alone now, and the shark goes on hunting.
        FrogmanAI diver = Assert.IsType<FrogmanAI>(Assert.Single(life.m_BalanceList));
        diver.OnClick(default);
        run.RunUntil(() => !diver.Alive());
        Assert.Equal(shark, diver.Killer);
        Assert.Null(shark.BalanceForMe);
        Assert.DoesNotContain(run.Game.Entries, static entry => entry.Level >= LogLevel.Error);
    }
}
