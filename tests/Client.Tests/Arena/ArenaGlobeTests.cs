using Dorvane.BaseGame.Essential.Accounts;
using ZOLT.Client.Tests.StartUp;
using ZOLT.GameAction;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Arena;

/// <summary>A player on the arena's globe, with a server.</summary>
public sealed class ArenaGlobeTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("globe").FullName;
    private readonly GameClock clock = new();
    private LocalServer server = null!;
    private GameRun run = null!;

    private PageManager Pages => run.Facade.GetManager<PageManager>(ManagerName.PageManager)!;

    private ArenaManager Arena => run.Facade.GetManager<ArenaManager>(ManagerName.Arena)!;

    public async Task InitializeAsync()
    {
        server = await LocalServer.StartAsync(new ServerOptions
        {
            DataFolder = folder,
            IsDevelopment = true,
            Clock = clock,
            Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
        });
        run = new GameRun(() => new GameServers
        {
            ServerAddress = server.Url,
            RedirectionAddress = server.RedirectionUrl,
            RequestSalt = server.Keys.RequestSalt,
            DeviceIdKey = server.Keys.DeviceIdKey,
        }).WithoutVillage();
        clock.Game = run.Game.Platform.Clock;
        run.Engine.Assets.Types.Add(typeof(ZOLT.Art.GlobeBall).Assembly);
        run.RunIntoVillage();
        CameraManager.IntroFinish = true;
        Cheat("tutorial.close");
        Cheat("shark.star", "3", "20");
    }

    public async Task DisposeAsync()
    {
        run.Dispose();
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AnAdventureIsFoundOnTheGlobeJoinedAwaitedAndPaid()
    {
        Cheat("exp.add", "6000");
        run.RunUntil(() => DataManager.MapEvent!.GetAll().OfType<MapEventInstanceIdleEvent>().Any());
        MapEventInstanceIdleEvent e = DataManager.MapEvent!.GetAll().OfType<MapEventInstanceIdleEvent>().First();
        Arena.BufferedFocusData = new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, e.Point!.AreaId, e.Point.Slot);
        run.Facade.SendMessageCommand("HudEnterBattle");
        run.RunUntil(() => run.Find<MapEventControlPanelIdleEvent>() is not null);
        MapEventControlPanelIdleEvent page = run.Find<MapEventControlPanelIdleEvent>()!;
        run.Game.Run(1);
        Assert.True(page.joinBtn.SceneObject.IsActive);

        List<string> sharks = [.. DataManager.Fishes!.GetAll().OrderByDescending(FishDataHelper.ComputeMatchmakingPower).Take(e.SharkCountCondition()).Select(static shark => shark.Id)];
        Assert.True(MapEventActionHelper.RunStartIdleEventAction(e.InstanceId, sharks));
        run.Game.Run(1.5f);
        Assert.True(page.skipBtn.SceneObject.IsActive);
        Assert.False(page.claimBtn.SceneObject.IsActive);

        Cheat("mapevent.progress", "1");
        run.Game.Run(3);
        Assert.True(page.claimBtn.SceneObject.IsActive);
        page.claimBtn.Click();
        run.RunUntil(() => Pages.GetPopUpPageInfo(PageEnum.BASIC_GET_REWARD) is not null);
        Assert.Null(DataManager.MapEvent!.GetByInstanceId(e.InstanceId));
    }

    [Fact]
    public void ANewTierLeadsToANewAreaBeforeTheNextBattle()
    {
        Cheat("arena.tier", "1");
        run.Facade.SendMessageCommand("HudEnterBattle");
        run.RunUntil(() => run.Find<ArenaExploreControlPanel>() is not null);
        run.Game.Run(1);
        run.Find<ArenaExploreControlPanel>()!.exploreBtn.Click();
        run.RunUntil(() => run.Find<ArenaBattleControlPanel>() is not null);
        Assert.Equal([0, 1], DataManager.Arena!.Explorations);
        Assert.Equal(ExplorationGroupState.IDLE, run.Find<ExplorationGroup>()!.GroupState);
    }

    private void Cheat(params List<string> words)
    {
        run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions!.RunAction(new Cheat { command = words[0], args = words });
        run.Game.Frames(2);
    }
}
