/*
 * Plays whole battles on a stage and checks what the player would see: figures, numbers, cameras,
 * scenes and banners. A test begins a game, starts a Duel or a Raid, steers it by input commands
 * or direct hint commands, and runs frames until a state is reached. It then compares the battle's
 * data with the visuals that belong to it. Since the visuals follow the battle over frames, the
 * moment of each look matters as much as the value.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;
using static ZOLT.BattleSharkSkill;
using static ZOLT.BattleUIHintActionData;

namespace ZOLT.Tests.Battles;

/// <summary>What bites and skills do to the sharks and the cameras of a stage.</summary>
public sealed class StagePlayTests : StagedBattle
{
    /// <summary>Sharks of one class take turns, so each bite can be watched by itself.</summary>
    [Fact]
    public void JawsAreAtTheVictimWhenDamageFallsAndThrowItBack()
    {
        Begin(NoVillage);
        Duel([Shark("Tiger_Shark")], [Shark("Megalodon")]);
        (BattleUIData_SHARK own, BattleUIData_SHARK foe) = (Battles.Display!.SharkSO_PlayerTeam[0], Battles.Display.SharkSO_OpponentTeam[0]);
        // The player's shark bites first, then the foe, then the player's again. The order must
        // match the turns, as each pass waits for the next loss of life of its victim.
        foreach ((BattleUIData_SHARK biter, BattleUIData_SHARK victim) in new[] { (own, foe), (foe, own), (own, foe) })
        {
            int life = victim.Life;
            Run.RunUntil(() => victim.Life < life);
            Run.Game.Frame();
            // Thrust is near 1 at the far end of a lunge, so this says that the damage falls when
            // the jaws arrive.
            Assert.InRange(VisualOf(biter).Figure.Motion.Thrust, 0.7f, 1.1f);
            FighterFigure bitten = VisualOf(victim).Figure;
            Vector3 from = VisualOf(biter).Transform.Position;
            Assert.InRange(Vector3.Distance(VisualOf(biter).Figure.Nose, bitten.CheekTowards(from)), 0, 1.2f);
            float farthest = 0;
            for (int frame = 0; frame < 6; frame++)
            {
                Run.Game.Frame();
                Vector3 body = bitten.SceneObject.FindChild("ROOT")!.Transform.Position;
                // Compares the body's distance from the biter with that of the figure as a whole,
                // so moves of the whole shark cancel out. A body 5.4 away in a figure 5 away has
                // given way by 0.4.
                farthest = MathF.Max(farthest, Vector3.Distance(body, from) - Vector3.Distance(bitten.Transform.Position, from));
            }

            Assert.True(farthest > 0.3f, $"The victim gives way by {farthest}.");
        }
    }

    [Fact]
    public void NumbersThatComeAtOnceStayWholeAndApart()
    {
        Begin(NoVillage);
        Duel([Shark("Tiger_Shark")], [Shark("Megalodon")]);
        // With time standing still no number can expire or drift away, so whatever keeps them
        // apart has to work when they appear.
        Run.Engine.Time.Scale = 0;
        Members sharks = Battles.Service!.Data.Members;
        foreach (eUIModel side in new[] { eUIModel.TRIGGER_SHARK_BODY, eUIModel.TARGET_SHARK_BODY })
        {
            BattleTextHintActionData look = new() { UIAsset = "battle/hints/Number", UIModel = side, UILifeTime = 1 };
            for (int i = 0; i < 3; i++)
            {
                // Three numbers for the player's shark and three for its foe arrive before a
                // single frame is drawn.
                Battles.SendMVCCommand(new BattleHintActionCommand(look, ["-12345"], [sharks.Players[0], sharks.Opponents[0]], default, "", ""));
            }
        }

        Run.Game.Frames(2);
        Vector2 window = new(Run.Engine.Platform.Window.Width, Run.Engine.Platform.Window.Height);
        (Vector2 Low, Vector2 High)[] numbers = [.. Run.Engine.Objects.FindScripts<BattleNumberHintUI>()
            .Select(static number => number.SceneObject.GetScript<Placement>()!)
            .Select(static place => (place.ScreenPoint(Vector2.Zero), place.ScreenPoint(Vector2.One)))];
        Assert.Equal(6, numbers.Length);
        Assert.All(numbers, number =>
        {
            // Dividing by the window size turns pixels into shares of the screen, which is what
            // the free space is measured in. Both corners inside mean that the number is not cut
            // off.
            Assert.True(BattleFreeSpace.Contains(number.Low / window) && BattleFreeSpace.Contains(number.High / window));
            // A rectangle overlaps itself, so exactly one match means that it touches no other
            // number.
            Assert.Single(
                numbers, other => other.Low.X < number.High.X && other.High.X > number.Low.X && other.Low.Y < number.High.Y && other.High.Y > number.Low.Y);
        });
    }

    /// <summary>The stage outlives its battle by a few frames.</summary>
    [Fact]
    public void ARestartInTheMiddleOfAFightTroublesNoShark()
    {
        Begin(NoVillage);
        Duel([Shark("Tiger_Shark")], [Shark("Megalodon")]);
        Run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
        // Waits until the last shark visual is gone, because errors would come in the frames
        // between the end of the battle and that of its stage.
        Run.RunUntil(() => Run.Find<DuelSharkVisual>() is null);
        AssertNothingWentWrong();
    }

    [Fact]
    public void TheSkillCameraLooksAcrossBothAndGivesEverythingBack()
    {
        Begin(NoVillage);
        Duel([Shark("Blacktip_Reef", 10), Shark("Whitetip_Reef", 10)], [Shark("Bull_Shark", 60)], skillCharge: 10);
        BattleCameraController_RTS rig = Run.Find<BattleCameraController_RTS>()!;
        // Read before a skill fires, as the value that the camera has to return to.
        float view = rig.EnvironmentCamera.FieldOfView;
        // Both places are tried, so the second pass also shows that the first has left nothing
        // behind.
        foreach (int place in (int[])[0, 1])
        {
            Fire(place);
            // The blur marks the moment in which the skill camera has taken over.
            Run.RunUntil(() => rig.CameraOptimizedBlur.Enabled, frames: 30);
            Vector3 line = VisualOf(Battles.Display!.SharkSO_OpponentInBattle!).Transform.Position
                - VisualOf(Battles.Display.SharkSO_PlayerTeam[place]).Transform.Position;
            // A dot product within 0.15 of zero means that the camera looks across the line
            // between the sharks, less than 9 degrees off a right angle.
            Assert.InRange(Vector3.Dot(rig.CamOffsetHolder.Forward, Vector3.Normalize(line)), -0.15f, 0.15f);
            // The line runs from the player's shark to the foe, so a positive value keeps the foe
            // on the right.
            Assert.True(Vector3.Dot(rig.CamOffsetHolder.Right, line) > 0, "The player's shark has changed sides.");
            Assert.Equal((15, view / 2), (rig.BattleCamera.Near, rig.EnvironmentCamera.FieldOfView));

            Run.Game.Run(3);
            Assert.Equal((0.3f, view, false), (rig.BattleCamera.Near, rig.EnvironmentCamera.FieldOfView, rig.CameraOptimizedBlur.Enabled));
            Vector3 towardsOwn = VisualOf(Battles.Display.SharkSO_PlayerTeam[place]).Transform.Position - rig.CamOffsetHolder.Position;
            // Above 0.995 the camera points less than 6 degrees away from the player's shark.
            Assert.True(Vector3.Dot(rig.CamOffsetHolder.Forward, Vector3.Normalize(towardsOwn)) > 0.995f, "The camera has lost the player's shark.");
        }

        AssertNothingWentWrong();
    }

    /// <summary>Frost is a great skill: a scene, whose effects end with it, and then ice that goes when the buff does.</summary>
    [Fact]
    public void AFrozenSharkWearsIceUntilItThaws()
    {
        Begin(NoVillage);
        Duel([Shark("Blue_Shark", 300, skillLevel: 5)], [Shark("Megalodon", 300)], skillCharge: 10);
        BattleSharkVisualDisplayController foe = VisualOf(Battles.Display!.SharkSO_OpponentTeam[0]);
        BattleStageCutscene scene = Run.Find<BattleStageCutscene>()!;
        Fire(0);
        // The two flashes belong to the scene and are the sign that it is in full swing.
        Run.RunUntil(() => scene.SceneObject.GetScriptsInTree<BiteFlash>().Count == 2, frames: 90);
        Assert.True(BattleCamera.Covered);

        // The ice on the stage comes after the scene, so by now the cover must be lifted and the
        // flashes gone.
        Run.RunUntil(() => foe.SwitchedMaterialName == "Ice", frames: 90);
        Assert.Equal("IceCrust", foe.SwitchedMeshName);
        Assert.False(BattleCamera.Covered);
        // Inactive ones are counted as well, so flashes that were merely hidden would fail.
        Assert.Empty(scene.SceneObject.GetScriptsInTree<BiteFlash>(includeInactive: true));

        Material ice = foe.SceneObject.GetScriptInTree<SkinnedMeshRenderer>()!.Material!;
        // Taken while the shark is frozen, so the glow of a hit has to fade back to the look of
        // the ice and not to that of the bare skin.
        SharkMaterialFalloffConfig frozen = SharkMaterialFalloffConfig.Of(ice);
        foe.Skin.SendFalloffVFXOrder(BattleVisualConfigData.Of(Run.Engine).BattleHitFalloffVFXConfig, foe.SceneObject);
        Run.Game.Frames(3);
        // The glow shows after 3 frames, and after 8 more it has to be over.
        Assert.NotEqual(frozen, SharkMaterialFalloffConfig.Of(ice));
        Run.Game.Frames(8);
        Assert.Equal(frozen, SharkMaterialFalloffConfig.Of(ice));

        // Thawing gives the shark its own material and mesh back, both named after its species.
        Run.RunUntil(() => foe.SwitchedMaterialName == "Megalodon", frames: 300);
        Assert.Equal("Megalodon", foe.SwitchedMeshName);
        AssertNothingWentWrong();
    }

    /// <summary>Where frames are long a scene ends late; the next one begins all the same.</summary>
    [Fact]
    public void GreatSkillsThatFollowEachOtherBothHaveTheirScenes()
    {
        Begin(NoVillage);
        Duel([Shark("Blue_Shark", 300, skillLevel: 5), Shark("Blue_Shark", 300, skillLevel: 5)], [Shark("Megalodon", 300)], skillCharge: 10);
        BattleStageCutscene scene = Run.Find<BattleStageCutscene>()!;
        foreach (BattleUIData_SHARK shark in Battles.Display!.SharkSO_PlayerTeam)
        {
            // Asks for the skill again in each pass until it is well into its display, since a
            // request may come too early. The limit of 200 passes makes a shark that never fires a
            // failure and not an endless loop.
            for (int i = 0; shark.SkillTriggeringState is not { SkillSO: not null, State: eSkillTriggeringState.InDisplay, StateProgress: > 0.4f }; i++)
            {
                Assert.True(i < 200, $"Shark {shark.Index} does not fire.");
                Battles.Excute(new BattleInputBehaviour_SKILL_TRIGGER(shark.InstanceId, 0));
                // Frames of 0.17 s are long enough for the first scene to overrun into the second
                // skill.
                Run.Game.Frame(0.17);
            }

            Assert.True(scene.CutsceneCamera.SceneObject.Active, $"Shark {shark.Index} has no scene.");
        }
    }

    /// <summary>A skill stops all in the middle of their lunges. Nobody jumps back when it begins to show.</summary>
    [Fact]
    public void ASkillFindsTheFightersWhereTheirLungesHaveCarriedThem()
    {
        Begin(NoVillage);
        Raid([Shark("Blue_Shark"), Shark("Bull_Shark")], "Collossal_Squid_1", skillCharge: 10);
        BattleUIData_SHARK user = Battles.Display!.SharkSO_PlayerTeam[0];
        BattleSharkVisualDisplayController[] all =
            [VisualOf(user), VisualOf(Battles.Display.SharkSO_PlayerTeam[1]), VisualOf(Battles.Display.SharkSO_OpponentTeam[0])];
        Run.RunUntil(() =>
        {
            // The condition also acts: it fires the skill once both sharks are in mid-lunge, then
            // waits for the skill to prepare.
            if (all.Take(2).All(static shark => shark.Figure.Motion.Thrust > 0.3f))
            {
                Battles.Excute(new BattleInputBehaviour_SKILL_TRIGGER(user.InstanceId, 0));
            }

            return user.SkillTriggeringState.State == eSkillTriggeringState.Prepare;
        });
        Vector3[] before = [];
        Run.RunUntil(() =>
        {
            bool isShown = user.SkillTriggeringState.State == eSkillTriggeringState.InDisplay;
            // Keeps the noses of the last look before the skill shows. Were it shown at the first
            // look, the array would stay empty and the comparison below would fail.
            before = isShown ? before : Noses();
            return isShown;
        });
        // Rounding lets a nose move by up to half a unit, which is far less than a jump back from
        // a lunge.
        Assert.Equal([0, 0, 0], before.Zip(Noses(), static (old, now) => MathF.Round(Vector3.Distance(old, now))));
        AssertNothingWentWrong();

        Vector3[] Noses() => [.. all.Select(static shark => shark.Figure.Nose)];
    }

    [Fact]
    public void AGreatSkillHasAnotherSceneAgainstABoss()
    {
        Begin(NoVillage);
        Raid([Shark("Blue_Shark", 300, skillLevel: 5), Shark("Bull_Shark")], "Collossal_Squid_1", skillCharge: 10);
        Fire(0);
        Run.RunUntil(() => Battles.Display!.SharkSO_PlayerTeam[0].SkillTriggeringState is { State: eSkillTriggeringState.InDisplay, StateProgress: > 0.2f });
        List<BattleSharkCutsceneVisual> cast = Run.Find<BattleStageCutscene>()!.SceneObject.GetScriptsInTree<BattleSharkCutsceneVisual>();
        // The boss is one of the three, which the Single below makes sure of.
        Assert.Equal(3, cast.Count);
        float boss = cast.OfType<RaidBossCutsceneVisual>().Single().SceneObject.GetScriptInTree<SkinnedMeshRenderer>()!.WorldBounds.Radius;
        // Compares radii in the world, so a boss shrunk to fit the scene would be found out.
        Assert.True(boss > 1.5f * cast[0].SceneObject.GetScriptInTree<SkinnedMeshRenderer>()!.WorldBounds.Radius, "The boss has lost its size.");
        Run.Game.Run(3);
        AssertNothingWentWrong();
    }

    [Fact]
    public void EachSkillOfABossHasABannerOfItsOwn()
    {
        Begin(NoVillage);
        Raid([Shark("Blue_Shark", 160), Shark("Bull_Shark", 160)], "Collossal_Squid_1");
        BattleSharkData boss = Battles.Service!.Data.Members.Opponents[0];
        Assert.Equal(3, boss.SkillsInfo.Count);
        Assert.All(boss.SkillsInfo.Select(static skill => skill.SO), skill =>
        {
            // Sends the hint directly, so the test need not wait for the boss to use each skill.
            Battles.SendMVCCommand(new BattleHintActionCommand(
                new() { UIAsset = "battle/hints/SkillBoss", UILifeTime = 1 }, [skill.LocalizationKey], [boss], default, "", ""));
            BattleSkillHintUI banner = Run.Find<BattleSkillHintUI>()!;
            Assert.Equal(("skill-" + skill.Icon, skill.TipLoc()), (banner.skillImage!.Icon, banner.skillTip!.Text));
            // The banner has to be gone before the next pass, or the search could find the old one
            // again.
            banner.SceneObject.Destroy();
            Run.Game.Frame();
        });
    }

    [Fact]
    public void EveryFighterHasAVoiceOrPlacesForItsFight()
    {
        Begin(NoVillage);
        GameArt art = Run.Engine.Part<GameArt>();
        // The species' key for its death sound must lead to an event that the audio knows.
        Assert.All(art.Sharks.Species, species => Assert.NotNull(AudioManager.GetEventByKey(BattleSharkVisualData.Of(Run.Engine, species.Name).DieSFX)));
        // A boss is judged by its first phase, which must hold a place for each of three players.
        Assert.All(art.Sharks.Bosses, boss => Assert.Equal(3, BattleSharkVisualData.Of(Run.Engine, boss.Name).RaidBossPhaseVisualSets[0].PlayersTrans.Count));
    }
}
