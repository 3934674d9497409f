using System.Numerics;
using Vantor;
using ZOLT.Client;
using ZOLT.Client.Tests.StartUp;
using ZOLT.Server;
using static ZOLT.DuelSharkVisualBehaviorType;

namespace ZOLT.Tests.Battles;

/// <summary>Battles in their own scenes, seen through what their sharks do.</summary>
public sealed class StageTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("battle-stage").FullName;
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

    /// <summary>Two weak sharks lose to one: dash, bites, a sinking loser, a challenger, and in the end the village as it was.</summary>
    [Fact]
    public void ADuelIsSeenFromItsFirstDashToItsEnd()
    {
        using GameRun run = new GameRun(FindServer).WithoutVillage();
        run.RunIntoVillage();
        BattleManager battles = run.Facade.GetManager<BattleManager>(ManagerName.Battle)!;
        Assert.True(battles.VirtualMatch.LaunchVirtualMatch(
            BattleService.eVirtualMode.CHEAT_PLAY, new BattleVirtualData { PlayerTeam = [Shark(30), Shark(30)], OpponentTeam = [Shark(90)] }));
        run.RunUntil(() => battles is { InBattle: true, VisualBridge.StageController.IsPrepareSharksInit: true });
        BattleStageController stage = battles.VisualBridge.StageController!;
        Assert.True(stage.IsSceneInit, "The battle has begun before its place could be seen.");
        List<DuelSharkVisual> sharks = run.Engine.Objects.FindScripts<DuelSharkVisual>();
        DuelSharkVisual first = sharks.Single(static one => one.SharkUISO is { Group: Battle.BattleGroup.PLAYER, Index: 0 });
        DuelSharkVisual second = sharks.Single(static one => one.SharkUISO is { Group: Battle.BattleGroup.PLAYER, Index: 1 });
        DuelSharkVisual foe = sharks.Single(static one => one.SharkUISO.Group == Battle.BattleGroup.OPPONENT);

        run.RunUntil(() => first.LastActiveDuelSharkVisualBehavior == eType.INTRO_DASH);
        run.RunUntil(() => first.LastActiveDuelSharkVisualBehavior == eType.FIGHTING);
        run.Game.Frames(5);
        Assert.Equal(Vector3.Zero, second.Transform.LocalScale);
        Vector3 between = Vector3.Normalize(Body(foe).Position - Body(first).Position);
        Assert.True(Vector3.Dot(Body(first).Forward, between) > 0.5f && Vector3.Dot(Body(foe).Forward, between) < -0.5f, "They don't face each other.");
        Assert.InRange(Vector3.Distance(Nose(first), Nose(foe)), 0, 3);
        Assert.True(Body(first).Position.X < Body(foe).Position.X, "The player's shark fights from the left.");

        battles.SetTimeScale(2);
        run.RunUntil(() => first.LastActiveDuelSharkVisualBehavior == eType.ROUND_END_SLOW_MOTION);
        run.RunUntil(() => first.SceneObject.IsDead);
        run.RunUntil(() => second.LastActiveDuelSharkVisualBehavior == eType.FIGHTING);
        Assert.NotEqual(Vector3.Zero, second.Transform.LocalScale);
        run.RunUntil(() => !battles.InBattle);
        Assert.False(foe.SceneObject.IsDead);
        run.Facade.GetManager<SceneSwitchManager>(ManagerName.SceneSwitch)!.SwitchToScene(SceneType.VILLAGE);
        run.RunUntil(() => battles.VisualBridge.StageController is null);
        Assert.Equal(1, run.Engine.Time.Scale);
        Assert.Empty(run.Engine.Objects.FindScripts<BattleSharkVisualDisplayController>());
        Assert.Empty(run.Game.Entries.Where(static entry => entry.Failure is not null));

        static Transform Body(DuelSharkVisual shark) => shark.SceneObject.FindChild("ROOT/BODYW")!.Transform;

        static Vector3 Nose(DuelSharkVisual shark) => Body(shark).Position + (Body(shark).Forward * shark.MeshNoseToBodyCenterDist);
    }

    /// <summary>A boss strikes a weak team down: one flees, the boss stays.</summary>
    [Fact]
    public void ABossFightIsSeenToItsEnd()
    {
        using GameRun run = new GameRun(FindServer).WithoutVillage();
        run.RunIntoVillage();
        BattleManager battles = run.Facade.GetManager<BattleManager>(ManagerName.Battle)!;
        BreedRepository breeds = DataManager.Breeds;
        battles.VirtualMatch.MatchGame(BattleService.eVirtualMode.CHEAT_PLAY, new BattleMatch(
            new BattleGame { BattleSession = "boss" },
            new BattleMatch.Rule(),
            new ArenaPlayer("me", "me") { sharkData = BattleVirtualTeam.GenerateVirtualSharkTeam([Shark(1), Shark(1)], Battle.BattleGroup.PLAYER, breeds) },
            new ArenaBoss(breeds.GetBreedsWithConditon<BossBreed>(static _ => true)[0], 400, [1, 1, 1])) { GameplayModel = BattleService.eGameplayMode.RAID });
        run.RunUntil(() => battles.InBattle && run.Engine.Objects.FindScripts<RaidSharkVisual>().Count == 3);
        List<RaidSharkVisual> all = run.Engine.Objects.FindScripts<RaidSharkVisual>();
        RaidSharkVisual boss = all.Single(static one => one.IsBoss), shark = all.First(static one => !one.IsBoss);

        run.RunUntil(() => shark.SharkUISO.Life == 0 || !battles.InBattle);
        Vector3 place = shark.Transform.Position;
        run.Game.Frames(20);
        Assert.True(Vector3.Distance(place, shark.Transform.Position) > 1, "The beaten shark stays where it was.");
        run.RunUntil(() => !battles.InBattle);
        Assert.True(!boss.SceneObject.IsDead && boss.SharkUISO.Life > 0);
        Assert.Empty(run.Game.Entries.Where(static entry => entry.Failure is not null));
    }

    private static BattleVirtualSharkConfig Shark(int level) => new() { BreedId = "300001", SharkLevel = level };

    private GameServers FindServer() => new()
    {
        ServerAddress = server.Url,
        RedirectionAddress = server.RedirectionUrl,
        RequestSalt = server.Keys.RequestSalt,
        DeviceIdKey = server.Keys.DeviceIdKey,
    };
}
