using Vantor;
using ZOLT.Client;
using ZOLT.Client.Tests.StartUp;
using ZOLT.GameAction.Battle;
using ZOLT.Server;

namespace ZOLT.Tests.Battles;

public sealed class ArenaBattleTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("arena-battle").FullName;
    private LocalServer server = null!;

    public async Task InitializeAsync() => server = await LocalServer.StartAsync(new ServerOptions
    {
        DataFolder = folder,
        IsDevelopment = true,
        Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
    });

    public async Task DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>From the first frame to the result page: the server books what the player is shown.</summary>
    [Fact]
    public void AWonBattlePaysWhatItShows()
    {
        using GameRun run = new GameRun(FindServer).WithoutVillage();
        run.RunIntoVillage();
        BattleManager battles = run.Facade.GetManager<BattleManager>(ManagerName.Battle)!;
        GameActionManager actions = run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions;
        BreedRepository breeds = DataManager.GameConfigCollection.GetBreedRepository();
        ArenaPlayer player = Side("me", Battle.BattleGroup.PLAYER, 60), opponent = Side("you", Battle.BattleGroup.OPPONENT, 1);
        BattleGame game = actions.RunAction<BattleGame>(new StartBattle { player = player, opponent = opponent })!;
        int score = DataManager.Arena!.CurrentScore;
        List<BattleEndCommand> ends = [];
        new SceneObject("Results").AddScript<BattleListener>().Heard = ends.Add;

        battles.Match(new ArenaMatch(game, new BattleMatch.Rule(), player, opponent));
        battles.StartBattle();
        battles.SetTimeScale(5);
        run.RunUntil(() => !battles.InBattle);

        BattleEndCommand end = Assert.Single(ends);
        Assert.Equal("win", end.Result);
        Assert.True(end.AddScore > 0);
        Assert.Equal(score + end.AddScore, DataManager.Arena!.CurrentScore);
        Assert.Null(DataManager.BattleStatus!.LastBattleGame);

        run.Game.Run(5);
        run.Facade.SendMessageCommand("RestartGame");
        run.Game.Frames(2);
        run.RunIntoVillage();
        Assert.Equal(score + end.AddScore, DataManager.Arena!.CurrentScore);

        ArenaPlayer Side(string name, Battle.BattleGroup group, int level) => new(name, name)
        {
            sharkData = BattleVirtualTeam.GenerateVirtualSharkTeam(
                Enumerable.Range(0, 3).Select(_ => new BattleVirtualSharkConfig { BreedId = "300001", SharkLevel = level }), group, breeds),
        };
    }

    private GameServers FindServer() => new()
    {
        ServerAddress = server.Url,
        RedirectionAddress = server.RedirectionUrl,
        RequestSalt = server.Keys.RequestSalt,
        DeviceIdKey = server.Keys.DeviceIdKey,
    };
}
