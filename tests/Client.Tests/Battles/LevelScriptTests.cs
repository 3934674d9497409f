/*
 * Loads a small battle place from prefab text, hands it to the battle's track controller and
 * checks what the place's scripts have done once the game has run.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Tests.Battles;

public sealed class LevelScriptTests : ServedGame
{
    [Fact]
    public void APlaceSetsItsBloomTurnsItsHolderAndLeavesTheViewToTheBattle()
    {
        Begin(NoVillage);
        // The file must be in place before the load below. The Preview child has a camera script
        // of its own, so the test can see that it gets switched off.
        Run.Files["battle/Place.prefab"] = """
            name: Place
            scripts: { BattleSceneHolder: { m_BloomIntensity: 2, m_BloomThreshold: 0.5 }, BattleFieldPrinter: { TrackList: [ Way ] } }
            children:
              - { name: Lens, scripts: { Camera: , BloomEffect: } }
              - { name: Preview, scripts: { BattleSceneCamera: { Holder: ../Holder } } }
              - { name: Holder, scripts: { BattleStageSharkHolder: } }
              - name: Way
                scripts: { PathMover: { Moved: ../Lens, Points: [ { At: [0, 0, 0] }, { At: [3, 4, 0] } ] }, BattleFieldTrack: { Anchor: ../Lens, Track: . } }
            """;
        BattleFieldPrinter place = Run.Engine.Assets.Load<Template>("battle/Place")!.Copy<BattleFieldPrinter>();
        BattleTrackController.Instance.InitLevelPrinter(place);
        Run.Game.Run(3);

        BloomEffect bloom = place.SceneObject.GetScriptInTree<BloomEffect>()!;
        Assert.Equal((2, 0.5f), (bloom.Intensity, bloom.Threshold));
        Assert.False(place.SceneObject.FindChild("Preview")!.Active);
        // A unit X vector whose Y turns to -0.5 is tilted 30 degrees down.
        Assert.Equal(-0.5, Vector3.Transform(Vector3.UnitX, place.SceneObject.FindChild("Holder")!.Transform.Rotation).Y, 1);
        // The two points lie 3 across and 4 up from each other, so the track is 5 long.
        Assert.Equal(5, BattleTrackController.Instance.GetTrackLength(), 1);
    }
}
