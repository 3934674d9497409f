/*
 * Plays whole battles in the running game and judges them from outside, by the behavior states,
 * transforms and life of the shark visuals. Each test begins without the village, starts a battle
 * through Battles.VirtualMatch and then steps the game with Run.RunUntil until a wanted state
 * shows, so the waits must keep the order in which a fight passes through its states. Visuals
 * found early stay in locals and are read again after later frames, which makes movement, death
 * and cleanup visible.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;
using static ZOLT.DuelSharkVisualBehaviorType;

namespace ZOLT.Tests.Battles;

/// <summary>Battles in their own scenes, seen through what their sharks do.</summary>
public sealed class StageTests : ServedGame
{
    /// <summary>Two weak sharks lose to one: dash, bites, a fleeing loser, a challenger, and in the end the village as it was.</summary>
    [Fact]
    public void ADuelIsSeenFromItsFirstDashToItsEnd()
    {
        Begin(NoVillage);
        Assert.True(Battles.VirtualMatch.LaunchVirtualMatch(
            BattleService.eVirtualMode.CHEAT_PLAY, new BattleVirtualData { PlayerTeam = [Shark(30), Shark(30)], OpponentTeam = [Shark(90)] }));
        // The pattern also fails while StageController is null, so the stage can be taken without
        // a check once this wait ends.
        Run.RunUntil(() => Battles is { InBattle: true, VisualBridge.StageController.IsPrepareSharksInit: true });
        BattleStageController stage = Battles.VisualBridge.StageController!;
        Assert.True(stage.IsSceneInit, "The battle has begun before its place could be seen.");
        Assert.True(Run.Find<SNDSoundFadeIn>()!.sound.Volume > 0, "The current is not heard.");
        Assert.Null(Run.Find<QPrefabWrapper>());
        List<DuelSharkVisual> sharks = Run.Engine.Objects.FindScripts<DuelSharkVisual>();
        // Single throws on no match and on two, so these lookups also prove that each shark has
        // one visual, even the one still waiting for its turn.
        DuelSharkVisual first = sharks.Single(static one => one.SharkUISO is { Group: Battle.BattleGroup.PLAYER, Index: 0 });
        DuelSharkVisual second = sharks.Single(static one => one.SharkUISO is { Group: Battle.BattleGroup.PLAYER, Index: 1 });
        DuelSharkVisual foe = sharks.Single(static one => one.SharkUISO.Group == Battle.BattleGroup.OPPONENT);

        // The ids are kept as strings because firstId is looked up again after that shark's object
        // has died.
        string foeId = foe.SharkData.StaticData.Id, firstId = first.SharkData.StaticData.Id;
        Assert.Equal("0001", stage.SceneAssetId);
        Assert.Same(foe, stage.GetSharkVisualById(foeId));
        Assert.Equal((Battle.BattleGroup.OPPONENT, Battle.BattleGroup.PLAYER), (stage.GetSharkGroupById(foeId), stage.GetSharkGroupById(firstId)));

        Run.RunUntil(() => first.LastActiveDuelSharkVisualBehavior == eType.INTRO_DASH);
        Assert.True(stage.GetSharkSizeById(foeId).Length() > 1);
        Run.RunUntil(() => first.LastActiveDuelSharkVisualBehavior == eType.FIGHTING);
        Run.Game.Frames(5);
        // The second shark exists from the start but is scaled to nothing; its scale must differ
        // from zero once it takes over the fight.
        Assert.Equal(Vector3.Zero, second.Transform.LocalScale);
        Vector3 between = Vector3.Normalize(Body(foe).Position - Body(first).Position);
        // The vector runs from the player's shark to the foe, so sharks that face each other
        // exactly give 1 and -1. The limit of 0.5 allows each of them up to 60 degrees of
        // deviation.
        Assert.True(Vector3.Dot(Body(first).Forward, between) > 0.5f && Vector3.Dot(Body(foe).Forward, between) < -0.5f, "They don't face each other.");
        Assert.InRange(Vector3.Distance(Nose(first), Nose(foe)), 0, 3);
        Assert.True(Body(first).Position.X < Body(foe).Position.X, "The player's shark fights from the left.");

        // Words that are meant to stay with a shark go with it.
        BattleUIHintActionData words = new()
        {
            UIAsset = "battle/hints/Crushed", UIModel = BattleUIHintActionData.eUIModel.TRIGGER_SHARK_HEAD, UILifeTime = 5, FollowSceneAnchor = true,
        };
        Battles.SendMVCCommand(new BattleHintActionCommand(words, [], [first.SharkData], default, "", ""));
        Run.Game.Frames(2);
        Placement hint = Run.Find<BattleScreenHintController>()!.SceneObject.GetScriptInTree<BattleStageMarkVisual>()!.SceneObject.GetScript<Placement>()!;
        Vector2 before = hint.ScreenMiddle;
        // The position was read after two frames on screen. A hint fixed to the screen would never
        // get 20 away from it, while one that follows the swimming shark does so within 90 frames.
        Run.RunUntil(() => Vector2.Distance(before, hint.ScreenMiddle) > 20, frames: 90);

        // Besides shortening the rest of the fight, this pace is needed by the last checks: the
        // engine must be back at 1 after the stage is gone and at 2 in the next battle.
        Battles.SetTimeScale(2);
        Run.RunUntil(() => first.LastActiveDuelSharkVisualBehavior == eType.ROUND_END_SLOW_MOTION);
        Run.RunUntil(() => first.SceneObject.IsDead);
        // A dead shark's id is still a legal question: the stage answers with null and with a size
        // of zero instead of throwing.
        Assert.Null(stage.GetSharkVisualById(firstId));
        Assert.Equal(Vector3.Zero, stage.GetSharkSizeById(firstId));
        Run.RunUntil(() => second.LastActiveDuelSharkVisualBehavior == eType.FIGHTING);
        Assert.NotEqual(Vector3.Zero, second.Transform.LocalScale);
        Run.RunUntil(() => !Battles.InBattle);
        Assert.False(foe.SceneObject.IsDead);
        // A lifetime of 99 far outlasts the few frames that follow, so when the glow is gone it
        // was ResetVisual that removed it and not its own end.
        foe.TriggerVFX(Template.Make(Run.Engine, "Glow", static _ => { }), foe.Transform, lifeTime: 99);
        Run.Game.Frames(2);
        Assert.NotNull(foe.SceneObject.FindChild("Glow"));
        foe.ResetVisual();
        Run.Game.Frames(2);
        Assert.Null(foe.SceneObject.FindChild("Glow"));
        // The end of the battle leaves the stage and the winner in place; the stage controller
        // goes away after the switch to another scene.
        Run.Facade.GetManager<SceneSwitchManager>(ManagerName.SceneSwitch)!.SwitchToScene(SceneType.VILLAGE);
        Run.RunUntil(() => Battles.VisualBridge.StageController is null);
        Assert.Equal(1, Run.Engine.Time.Scale);
        Assert.Empty(Run.Engine.Objects.FindScripts<BattleSharkVisualDisplayController>());
        Assert.DoesNotContain(Run.Game.Entries, static entry => entry.Failure is not null);

        // The next battle has the pace that the player chose in this one.
        Assert.True(Battles.VirtualMatch.LaunchVirtualMatch(BattleService.eVirtualMode.CHEAT_PLAY));
        Run.RunUntil(() => Run.Engine.Time.Scale == 2);

        static Transform Body(DuelSharkVisual shark) => shark.SceneObject.FindChild("ROOT/BODYW")!.Transform;

        static Vector3 Nose(DuelSharkVisual shark) => Body(shark).Position + (Body(shark).Forward * shark.MeshNoseToBodyCenterDist);
    }

    /// <summary>A stage may have the plain camera: it looks at the middle of a pair and has come near when they bite.</summary>
    [Fact]
    public void ThePlainCameraKeepsAPairInThePicture()
    {
        Begin(NoVillage);
        Assert.True(Battles.VirtualMatch.LaunchVirtualMatch(BattleService.eVirtualMode.CHEAT_PLAY));
        Run.RunUntil(() => Battles.VisualBridge.StageController is not null);
        // The controller sits on its own holder and the camera on a child object, so the test
        // reads the view from the child's transform.
        BattleCameraController camera = new SceneObject("Camera").AddScript<BattleCameraController>(plain =>
        {
            plain.StageController = Battles.VisualBridge.StageController!;
            plain.CamHolder = plain.Transform;
            plain.BattleCamera = new SceneObject("Eye", plain.SceneObject).AddScript<Camera>();
        });
        Run.RunUntil(() => camera.State == BattleCameraController.eState.FIGHTING);
        Run.Game.Run(1);

        // Index 0 is the first shark of each team, which gives the two that fight each other.
        List<DuelSharkVisual> pair = Run.Engine.Objects.FindScripts<DuelSharkVisual>().FindAll(static shark => shark.SharkUISO.Index == 0);
        Transform eye = camera.BattleCamera.Transform;
        Vector3 middle = (pair[0].Transform.Position + pair[1].Transform.Position) / 2;
        // A dot product above 0.9 means that the camera looks less than about 26 degrees past the
        // middle of the pair.
        Assert.True(Vector3.Dot(eye.Forward, Vector3.Normalize(middle - eye.Position)) > 0.9f);
        Assert.True(camera.ZoomRate > 0);
    }

    /// <summary>A boss strikes a weak team down: one flees, the boss stays.</summary>
    [Fact]
    public void ABossFightIsSeenToItsEnd()
    {
        Begin(NoVillage);
        BreedRepository breeds = DataManager.Breeds;
        // MatchGame takes a match put together by hand, which is needed here for the boss as
        // opponent and the raid mode.
        Battles.VirtualMatch.MatchGame(BattleService.eVirtualMode.CHEAT_PLAY, new BattleMatch(
            new BattleGame { BattleSession = "boss" },
            new BattleMatch.Rule(),
            new ArenaPlayer("me", "me") { sharkData = BattleVirtualTeam.GenerateVirtualSharkTeam([Shark(1), Shark(1)], Battle.BattleGroup.PLAYER, breeds) },
            new ArenaBoss(breeds.GetBreedsWithConditon<BossBreed>(static _ => true)[0], 400, [1, 1, 1]))
        { GameplayModel = BattleService.eGameplayMode.RAID });
        // Two sharks and a boss make three. Waiting for the full count keeps Single and First from
        // searching a half-filled scene.
        Run.RunUntil(() => Battles.InBattle && Run.Engine.Objects.FindScripts<RaidSharkVisual>().Count == 3);
        List<RaidSharkVisual> all = Run.Engine.Objects.FindScripts<RaidSharkVisual>();
        RaidSharkVisual boss = all.Single(static one => one.IsBoss), shark = all.First(static one => !one.IsBoss);

        Assert.Equal("0001", Run.Find<RaidStageController>()!.SceneAssetId);
        Assert.Null(Run.Find<SNDSoundFadeIn>());
        Run.RunUntil(() => Run.Find<QPrefabWrapper>()!.RefObject is { IsDead: false });    // only giants whirl up the ground
        // The second condition ends the wait even if the battle is over before this shark has lost
        // its last life.
        Run.RunUntil(() => shark.SharkUISO.Life == 0 || !Battles.InBattle);
        Vector3 place = shark.Transform.Position;
        Run.Game.Frames(20);
        Assert.True(Vector3.Distance(place, shark.Transform.Position) > 1, "The beaten shark stays where it was.");
        Run.RunUntil(() => !Battles.InBattle);
        Assert.True(!boss.SceneObject.IsDead && boss.SharkUISO.Life > 0);
        Assert.DoesNotContain(Run.Game.Entries, static entry => entry.Failure is not null);
    }

    /// <summary>
    /// The species is the same for every shark made here, so in the duel the level alone, 30
    /// against 90, decides who is weaker.
    /// </summary>
    private static BattleVirtualSharkConfig Shark(int level) => new() { BreedId = "300001", SharkLevel = level };
}
