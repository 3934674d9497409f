using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.Client.Tests.StartUp;
using ZOLT.GameAction;
using ZOLT.Server;

namespace ZOLT.Client.Tests.TeamSelection;

/// <summary>Teams for events of the globe, from their pages into their battles. It is Saturday: bosses and stories are there.</summary>
public sealed class EventTeamTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("event-teams").FullName;
    private readonly GameClock clock = new();
    private LocalServer server = null!;
    private GameRun run = null!;

    private PageManager Pages => run.Facade.GetManager<PageManager>(ManagerName.PageManager)!;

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
        });
        run.Files["scenes/ConeBuild.vantor"] = "objects: [ { name: Pages, scripts: { ScenePages: } } ]";
        clock.Game = run.Game.Platform.Clock;
        run.RunIntoVillage();
        Cheat("item.add", ItemTypeConfig.Exp, "200000");
        Cheat("shark.star", "3", "250");
        run.Facade.GetManager<BattleManager>(ManagerName.Battle)!.VirtualMatch.MuteVisual = true;
    }

    public async Task DisposeAsync()
    {
        run.Dispose();
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void ABossIsFoughtByThoseWhoAreChosen()
    {
        run.RunUntil(() => DataManager.MapEvent!.GetAll().Exists(static e => e is MapEventInstanceBossFightEvent));
        BattleChooseBossFightEvent page = Open<BattleChooseBossFightEvent>(
            PageEnum.BOSSFIGHT_CHOOSE_SHARK, DataManager.MapEvent!.GetAll().OfType<MapEventInstanceBossFightEvent>().First());
        AssertFights(page.chooseBasePanel!, page.finishChoose!);
    }

    [Fact]
    public void GuestsStayInTheTeamThatFights()
    {
        MapEventActionHelper.RunCreateLiveStory("stories-of-the-weekend", null, "804");
        MapEventInstanceBattleEvent battles = DataManager.MapEvent!.GetAll().OfType<MapEventInstanceBattleEvent>().First();
        MapEventActionHelper.GenerateBattleEventPlayerTeam(battles.InstanceId);
        BattleChooseTeaseMode page = Open<BattleChooseTeaseMode>(PageEnum.MAPEVENT_TEASE_CHOOSE_SHARK, battles);
        BattleChooseStatus team = page.chooseBasePanel!.Status;
        int place = team.SelectedTeam.ToList().FindIndex(BattleChooseStatus.IsEventFish);
        FishData guest = team.SelectedTeam[place]!;
        Assert.False(page.chooseBasePanel.chooseSlots[place]!.CanMove());
        AssertFights(page.chooseBasePanel, page.finishChoose!);
        Assert.Equal(guest.Id, battles.Data.lastPlayerTeam![place]);
    }

    private T Open<T>(PageEnum page, MapEventInstance e)
        where T : UIPanel
    {
        Pages.RemoveAllTutorialPages();
        Pages.transferToNewPage(page, arg: e.InstanceId);
        run.RunUntil(() => run.Find<T>() is { IsRunning: true }, 200);
        run.Game.Frames(5);
        return run.Find<T>()!;
    }

    /// <summary>The team cannot go before it is whole; then its battle begins, and the server agrees.</summary>
    private void AssertFights(BattleChooseBasePanel panel, Button go)
    {
        Assert.True(go.Disabled);
        foreach (FishData shark in DataManager.Fishes!.GetAll().Take(3).TakeWhile(_ => panel.Status.SelectedTeam.Contains(null)).ToArray())
        {
            panel.Status.OnClickFish(shark);
        }

        Assert.False(go.Disabled);
        go.Click();
        BattleManager battles = run.Facade.GetManager<BattleManager>(ManagerName.Battle)!;
        run.RunUntil(() => battles.Service?.Frame > 50);
        Assert.NotNull(DataManager.BattleStatus!.LastBattleGame);
    }

    private void Cheat(params string[] words) => Assert.True(
        run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions.TryRunAction(new Cheat { command = words[0], args = [.. words] }));
}
