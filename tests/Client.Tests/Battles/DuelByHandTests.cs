using System.Globalization;
using Vantor;
using ZOLT.Client;
using ZOLT.Client.Tests.StartUp;
using ZOLT.GameAction.Battle;
using ZOLT.Server;

namespace ZOLT.Tests.Battles;

/// <summary>Duels on their own page, with fingers that tap too often.</summary>
public sealed class DuelByHandTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("duel-by-hand").FullName;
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

    /// <summary>Each bubble and each skill reaches the battle once; the result shows what the records got, and leads home.</summary>
    [Fact]
    public void TapsCountOnceAndTheResultIsTrue()
    {
        using GameRun run = new GameRun(FindServer).WithoutVillage();
        BattleManager battles = Begin(run, level: 60, foes: 55);
        BattleService battle = battles.Service!;
        ArenaProxy arena = DataManager.Arena!;
        (int score, int keys) = (arena.CurrentScore, arena.ChestClaimProgress);

        run.RunUntil(() => run.Find<BattleEnergyPackVisual>() is not null);
        BattleEnergyPackVisual bubble = run.Find<BattleEnergyPackVisual>()!;
        bubble.Click();
        bubble.Click();
        run.RunUntil(() => bubble.Data.IsDestroyed);
        Assert.Single(Inputs(BattleInputBehaviour_ENERGY_PACK_COLLECTED.INPUT_TYPE, bubble.Data.InstanceId));

        List<BattleHUDSharkInstance> all = run.Engine.Objects.FindScripts<BattleHUDSharkInstance>();
        Assert.Equal(6, all.Count);
        List<BattleHUDSharkInstance> cards = all.FindAll(static card => card.SceneObject.Name == "SharkCard");
        run.RunUntil(() => cards[0].SkillIconScript!.State == BattleSharkSkillIcon.eState.Ready_Trigger);
        all.Except(cards).Append(cards[0]).Append(cards[0]).ToList().ForEach(static card => card.Select());
        run.RunUntil(() => cards[0].SkillIconScript!.State == BattleSharkSkillIcon.eState.Triggering);

        // A skill is being shown: the second shark is called, and comes as soon as the fight goes on.
        cards[1].Select();
        Assert.Equal(BattleSharkSkillIcon.eState.Order, cards[1].SkillIconScript!.State);
        run.RunUntil(() => battle.Data.Members.Players[1].InBattleField);
        Assert.Single(Inputs(BattleInputBehaviour_SKILL_TRIGGER.INPUT_TYPE, battle.Data.Members.Players[0].Id));
        Assert.Single(Inputs(BattleInputBehaviour_SKILL_TRIGGER.INPUT_TYPE, battle.Data.Members.Players[1].Id));
        Assert.All(battle.Data.Members.Opponents, foe => Assert.Empty(Inputs(BattleInputBehaviour_SKILL_TRIGGER.INPUT_TYPE, foe.Id)));

        battles.SetTimeScale(5);
        run.RunUntil(() => run.Find<BattleResultSteps>() is { IsFinished: true });
        BattleResultUIView result = run.Find<BattleResultUIView>()!;
        Assert.Equal(arena.CurrentScore - score, Shown("trophy"));
        Assert.Equal(arena.ChestClaimProgress - keys, Shown("key"));

        result.okButton.Click();
        result.okButton.Click();
        GoHome(run);
        Assert.Equal(1, run.Engine.Time.Scale);

        IEnumerable<BattleLog_Input> Inputs(string type, string id) =>
            battle.Log.Input.Where(input => input.InputType == type && input.Parameter[0] == id);

        int Shown(string icon) => Enumerable.Range(0, result.Rewards.Count).Select(i => result.Rewards[i].GetScript<ResultRow>()!)
            .FirstOrDefault(row => row.Icon!.Icon == icon) is { } row
                ? int.Parse(row.Gain!.Text.Replace('−', '-').Replace("\u2009", "").Replace("\u202f", ""), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture)
                : 0;
    }

    /// <summary>Who gives up, or loses the connection, finds the battle lost and the game at its usual pace.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AbandonedBattlesAreLost(bool byHand)
    {
        using GameRun run = new GameRun(FindServer).WithoutVillage();
        BattleManager battles = Begin(run, level: 60, foes: 60);
        run.RunUntil(() => battles.Service!.Frame > 20);
        battles.PauseAndPlay();
        run.RunUntil(() => run.Find<BattleSceneResumePanel>() is not null);
        run.Game.Frames(3);
        int frame = battles.Service!.Frame;
        run.Game.Frames(60);
        Assert.Equal(frame, battles.Service.Frame);

        if (byHand)
        {
            BattleSceneResumePanel pause = run.Find<BattleSceneResumePanel>()!;
            pause.RetreatButton.Click();
            pause.RetreatConfirmButton.Click();
            pause.RetreatConfirmButton.Click();
            run.RunUntil(() => run.Find<BattleResultSteps>() is { IsFinished: true });
            run.Find<BattleResultUIView>()!.okButton.Click();
            GoHome(run);
        }
        else
        {
            run.Facade.SendMessageCommand("RestartGame");
            run.Game.Frames(2);
        }

        run.RunIntoVillage();
        run.Game.Frames(30);
        Assert.False(battles.InBattle);
        Assert.Equal(1, run.Engine.Time.Scale);
        Assert.Null(DataManager.BattleStatus!.LastBattleGame);
    }

    /// <summary>The result leads to the arena, perhaps past a draw of cards, and the arena to the village.</summary>
    private static void GoHome(GameRun run)
    {
        run.RunUntil(() => run.Find<ArenaMainPanel>() is not null || run.Find<ArenaGachaPanel>() is not null);
        run.Game.Frames(5);
        run.Find<ArenaGachaPanel>()?.bOk.Click();
        run.RunUntil(() => run.Find<ArenaMainPanel>() is not null);
        run.Game.Frames(30);
        run.Find<ArenaMainPanel>()!.Back();
        run.RunIntoVillage();
    }

    /// <summary>A battle of the arena in a scene without a stage.</summary>
    private static BattleManager Begin(GameRun run, int level, int foes)
    {
        run.Files["scenes/Battle.vantor"] = """
            objects:
              - name: Pages
                scripts: { BattleCanvasInit: }
            """;
        run.RunIntoVillage();
        BattleManager battles = run.Facade.GetManager<BattleManager>(ManagerName.Battle)!;
        BreedRepository breeds = DataManager.GameConfigCollection.GetBreedRepository();
        ArenaPlayer player = Side("me", Battle.BattleGroup.PLAYER, level), opponent = Side("you", Battle.BattleGroup.OPPONENT, foes);
        BattleGame game = run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions
            .RunAction<BattleGame>(new StartBattle { player = player, opponent = opponent })!;

        // Skills charge fast, so that nobody drops out before the first one is ready.
        BattleMatch.Rule rule = new() { SkillChargeFactor = 5 };
        battles.VirtualMatch.MatchGame(BattleService.eVirtualMode.NULL, new ArenaMatch(game, rule, player, opponent));
        run.RunUntil(() => run.Find<BattleHUDController>() is not null);
        battles.StartBattle();
        return battles;

        ArenaPlayer Side(string name, Battle.BattleGroup group, int sharkLevel) => new(name, name)
        {
            sharkData = BattleVirtualTeam.GenerateVirtualSharkTeam(
                new[] { "300001", "200001", "100001" }.Select(breed => new BattleVirtualSharkConfig { BreedId = breed, SharkLevel = sharkLevel }), group, breeds),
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
