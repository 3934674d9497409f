using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using ZOLT.Client.Tests.StartUp;
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Arena;

/// <summary>A whole client and its server, with battles that are fought without a scene.</summary>
public sealed class BattleRoadTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("battle-road").FullName;
    private readonly GameClock clock = new();
    private LocalServer server = null!;
    private GameRun run = null!;

    private BattleManager Battles => run.Facade.GetManager<BattleManager>(ManagerName.Battle)!;

    private ArenaManager Arena => run.Facade.GetManager<ArenaManager>(ManagerName.Arena)!;

    private TrialManager Trials => run.Facade.GetManager<TrialManager>(ManagerName.Trial)!;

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
        run.RunIntoVillage();
        Cheat("item.add", ItemTypeConfig.Exp, "200000");
        Cheat("shark.star", "3", "250");
        Battles.VirtualMatch.MuteVisual = true;
    }

    public async Task DisposeAsync()
    {
        run.Dispose();
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AWonTrialPaysAndLeadsToTheNextOne()
    {
        Assert.Equal("PvE_02_1", Trials.GetNextLevel()!.Level);
        Assert.False(Trials.LaunchTrialBattle("PvE_02", "PvE_02_1"));
        List<string> team = [.. DataManager.Fishes!.GetAll().Take(3).Select(shark => shark.Id)];
        Trials.DoSetTrialTeamAction([team[0], team[1], team[0]], isAutoSet: true);
        Assert.Equal(3, Trials.BattleTeam.Distinct().Count());
        for (int level = 1; level <= 3; level++)
        {
            Assert.True(Trials.LaunchTrialBattle("PvE_02", $"PvE_02_{level}"));
            Assert.False(Trials.LaunchTrialBattle("PvE_02", $"PvE_02_{level}"));
            Fight();
        }

        Assert.Equal("PvE_03_1", Trials.GetNextLevel()!.Level);
        Assert.True(DataManager.TrialFarm!.IsLandUnlocked("PvE_02"));
        Assert.False(Trials.InBattle);
    }

    [Fact]
    public void TheArenaLeadsFromPreparedOpponentsToThoseOfTheServer()
    {
        for (int battles = 0; ArenaLocalMatchMaking.IsTierInLocalMatch(DataManager.Arena!.Tier); battles++)
        {
            Assert.True(battles < 20, "The player never rises.");
            int before = DataManager.Arena.CurrentScore;
            Assert.True(Arena.StartLocalMatchMakingBattle());
            Fight();
            Assert.Equal(before, Arena.PreBattleSnapshot!.Score);
        }

        StartBattle? found = null;
        Arena.MatchNormal(action => found = action);
        run.RunUntil(() => found is not null);
        Assert.True(Arena.StartNormalBattle(found!));

        run.RunUntil(() => Battles.Service!.Frame > 50);

        MapEventStoryConfig endless = DataManager.ConfigMapEvent.GetStories(story => story.endless_event_list is { Count: > 0 })[0];
        List<ArenaPlayer>? rivals = null;
        Arena.MatchEndlessMode($"{endless.event_list[0].sub_event_id}", opponents => rivals = opponents ?? []);
        run.RunUntil(() => rivals is not null);
        Assert.Equal(endless.endless_event_list![0].battle_amount, rivals!.Count);

        // Whoever leaves in the middle has lost, once.
        int losses = DataManager.Arena.LoseCount;
        for (int restarts = 0; restarts < 2; restarts++)
        {
            run.Facade.SendMessageCommand("RestartGame");
            run.Game.Frames(2);
            run.RunIntoVillage();
            Assert.Equal(losses + 1, DataManager.Arena!.LoseCount);
        }

        Assert.Null(DataManager.BattleStatus!.LastBattleGame);
    }

    /// <summary>It is Saturday: the tournament's bosses are on the globe, and so are stories for everybody.</summary>
    [Fact]
    public void TheGlobeBringsBossesAndStoriesToFight()
    {
        run.RunUntil(() => DataManager.MapEvent!.GetAll().Exists(running => running.IsTournamentStory()));
        MapEventInstanceBossFightEvent bosses = DataManager.MapEvent!.GetAll().OfType<MapEventInstanceBossFightEvent>().Single();
        List<FishData> team = [.. DataManager.Fishes!.GetAll().Take(3)];
        Assert.True(Arena.StartBossFightEvent(bosses, team));
        Fight();
        Assert.Null(DataManager.BattleStatus!.LastBattleGame);
        Assert.Same(bosses, DataManager.MapEvent.GetByInstanceId(bosses.InstanceId));
        Assert.True(bosses.GetEventScore() > 0);

        MapEventActionHelper.RunCreateLiveStory("stories-of-the-weekend", null, "804");
        MapEventInstanceBattleEvent battles = DataManager.MapEvent.GetAll().OfType<MapEventInstanceBattleEvent>().First();
        Assert.True(MapEventActionHelper.ViewMapEventRule(battles.InstanceId));
        List<FishData> lent =
        [
            .. MapEventActionHelper.GenerateBattleEventPlayerTeam(battles.InstanceId)!.Take(3)
                .Select((shark, place) => shark ?? team[place]),
        ];
        List<FishData> opponents = MapEventActionHelper.GenerateBattleEventOpponentTeam(battles.InstanceId, lent)!;
        Assert.True(Arena.StartBattleEvent(battles, team, opponents, null, null, null));
        Fight();
        Assert.Equal(1, battles.WinPoint);
    }

    private void Fight()
    {
        Assert.True(Battles.InBattle);
        Battles.SetTimeScale(5);
        run.RunUntil(() => !Battles.InBattle, frames: 20000);
    }

    private void Cheat(params string[] words) => Assert.True(
        run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions.TryRunAction(
            new Cheat { command = words[0], args = [.. words] }));
}
