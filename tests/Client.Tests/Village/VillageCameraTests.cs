/*
 * Moves the village camera by finger, wheel, focus and direct flight, and checks where it comes to
 * rest. Every test owns a VillageStage, acts through its input, its Manager or its Facade, and
 * lets game time pass before it reads Eye, the camera's position. Several tests break a flight off
 * on the way, by a release, a destroyed target, a disabled script or a hidden village, and demand
 * that the camera is still usable afterwards. Their short first runs must therefore end while the
 * flight is under way.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Village;

public sealed class VillageCameraTests
{
    private static readonly Vector2 Middle = new(54, 96);

    [Fact]
    public void TheSceneFollowsTheFingerAndNoDragLeavesTheArea()
    {
        using VillageStage stage = new();
        stage.Game.Press(Middle);
        stage.Game.Frame();
        stage.Game.MoveTo(Middle + new Vector2(10, 0));
        stage.Game.Frame();
        // The camera goes against the finger, so that the scene seems to go with it: 10 pixels to
        // the right move it 10 pixels' worth to the left.
        Assert.Equal(-10 * stage.Free.UnitsPerPixel, stage.Eye.X, 0.01f);
        Assert.Equal(-VillageStage.Distance, stage.Eye.Z, 0.01f);

        // A press is still held on entry and each round ends with a new one, so every round is a
        // full drag; the last press is released after the loop.
        for (int i = 0; i < 40; i++)
        {
            stage.Game.MoveTo(Middle + new Vector2(i % 2 * 50, i % 3 * -60));
            stage.Game.Frame();
            stage.Game.Release(Middle);
            stage.Game.Frame();
            stage.Game.Press(Middle);
            stage.Game.Frame();
        }

        stage.Game.Release(Middle);
        stage.Game.Run(3);
        Assert.InRange(stage.Eye.X, -VillageStage.HalfArea, VillageStage.HalfArea);
        Assert.InRange(stage.Eye.Y, -VillageStage.HalfArea, VillageStage.HalfArea);
        // A camera that ignored the drags would pass both range checks, so this makes sure that it
        // has moved.
        Assert.NotEqual(0, stage.Eye.X);
    }

    [Fact]
    public void TheWheelZoomsWithinItsBoundsAndKeepsWhatLiesUnderThePointer()
    {
        using VillageStage stage = new();
        Vector2 place = new(80, 130);
        Vector3 before = PointUnder(stage, place);
        stage.Game.MoveTo(place);
        stage.Game.Do(new InputEvent(InputKind.Wheel, 0, place, 1));
        stage.Game.Run(3);
        Assert.True(stage.Eye.Z > -VillageStage.Distance + 10, $"The camera is at {stage.Eye}.");
        Assert.True(Vector3.Distance(before, PointUnder(stage, place)) < 2.5f);

        // 40 notches either way are far more than the range needs, so the camera must come to rest
        // at its bounds, 50 and 120 units from the plane Z = 0.
        foreach ((float notches, float distance) in new[] { (40f, 50f), (-40f, 120f) })
        {
            stage.Game.Do(new InputEvent(InputKind.Wheel, 0, Middle, notches));
            stage.Game.Run(4);
            Assert.Equal(distance, -stage.Eye.Z, 0.5f);
        }
    }

    [Fact]
    public void AFlightToABuildingEndsBeforeItAndTheWayBackWhereItBegan()
    {
        using VillageStage stage = new();
        SceneObject house = new("House");
        house.Transform.Position = new Vector3(20, -10, 5);
        house.Transform.Rotation = Angles.ToRotation(0, 180, 0);
        house.Transform.LocalScale = new Vector3(2);
        (TransformPose pose, float fov) = (stage.Camera.Transform.WorldPose, stage.Camera.FieldOfView);

        stage.Manager.Focus(house);
        stage.Game.Run(3);
        // The house stands at Z 5 and the camera stops at Z -10, thus 15 units before it.
        Assert.True(Vector3.Distance(new Vector3(20, -10, -10), stage.Eye) < 0.2f, $"The camera is at {stage.Eye}.");
        Assert.Equal("FOCUSED", stage.Focus.AniState);

        stage.Facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
        stage.Game.Run(3);
        // The comparison allows no tolerance: the way back must restore the very pose and view
        // angle saved before the flight.
        Assert.Equal((pose, fov), (stage.Camera.Transform.WorldPose, stage.Camera.FieldOfView));
        Assert.Equal(CameraManager.VILLAGE_CAM_STATE_FREE, stage.Manager.CamState.GetStateName());
    }

    /// <summary>As when a battle at the trials hides the village.</summary>
    [Fact]
    public void WhoLeavesDuringTheDiveFindsTheVillageOpenAtTheirReturn()
    {
        using VillageStage stage = new(dives: true);
        stage.Game.Run(1);
        // This proves that the dive is still under way, as the camera has yet to come down to Y 0;
        // otherwise hiding it would test nothing.
        Assert.True(stage.Eye.Y > 10);
        stage.Camera.SceneObject.Active = false;
        stage.Game.Run(6);
        stage.Camera.SceneObject.Active = true;
        stage.Game.Run(1);
        Assert.Equal((true, new Vector3(0, 0, -VillageStage.Distance)), (CameraManager.IntroFinish, stage.Eye));
        // A slide of -10 moves the camera by +10, which shows that the player has control again
        // and not only that the camera is in place.
        stage.Free.SlideHorizontal(-10);
        Assert.Equal(new Vector3(10, 0, -VillageStage.Distance), stage.Eye);
    }

    [Theory]
    [InlineData(true)]      // the page closes at once
    [InlineData(false)]     // the building is taken away
    public void TheCameraComesHomeWhateverHappensOnItsWay(bool isReleased)
    {
        using VillageStage stage = new();
        SceneObject house = new("House");
        house.Transform.Position = new Vector3(20, 0, 0);
        stage.Manager.Focus(house);
        stage.Game.Run(0.4);
        Assert.Equal("INTRO", stage.Focus.AniState);
        if (isReleased)
        {
            stage.Facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
            // The release is refused while the flight is in its INTRO, and the state stays as it
            // was. The camera must come home all the same, without a second command.
            Assert.Equal("INTRO", stage.Focus.AniState);
            const string Refusal = "[Camera Manager] : The camera isn't focusing any object . FocusState.AniState = INTRO";
            Assert.Contains(stage.Game.Entries, static entry => entry.Message == Refusal);
        }
        else
        {
            house.Destroy();
        }

        stage.Game.Run(4);
        Assert.Equal(new Vector3(0, 0, -VillageStage.Distance), stage.Eye);
        Assert.True(stage.Free.IsRunning);
    }

    [Fact]
    public void AFlightEndsAsMeantThoughItsScriptIsDisabledOnTheWay()
    {
        using VillageStage stage = new();
        SceneObject mark = new("Mark");
        mark.Transform.Position = new Vector3(20, -10, 0);
        // With a ZPercent of 0 the flight is to end at Z -50, the same distance as the wheel's
        // nearest bound.
        stage.Free.MoveTo(new VillageFocusCameraData { TargetObj = mark, ZPercent = 0 });
        stage.Game.Run(0.1);
        Assert.True(stage.Free.zoomingCamera);
        stage.Free.SetEnabled(false);
        // The script stays disabled during this run, so the flight must reach its end and clear
        // zoomingCamera without it.
        stage.Game.Run(3);
        Assert.False(stage.Free.zoomingCamera);
        Assert.True(Vector3.Distance(new Vector3(20, -10, -50), stage.Eye) < 0.1f, $"The camera is at {stage.Eye}.");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheCameraIsFreeAfterTheVillageWasHiddenDuringAFlight(bool isFocusing)
    {
        using VillageStage stage = new();
        SceneObject mark = new("Mark");
        mark.Transform.Position = new Vector3(20, -10, 0);
        if (isFocusing)
        {
            stage.Manager.Focus(mark);
        }
        else
        {
            stage.Free.MoveTo(new VillageFocusCameraData { TargetObj = mark, ZPercent = 0 });
        }

        stage.Game.Run(0.4);
        // Hiding the camera's object cuts off either kind of flight. On its return no trace may
        // remain: the free control runs, nothing zooms and the focus is IDLE.
        stage.Camera.SceneObject.Active = false;
        stage.Game.Run(1);
        stage.Camera.SceneObject.Active = true;
        stage.Game.Run(1);
        Assert.Equal((true, false, "IDLE"), (stage.Free.IsRunning, stage.Free.zoomingCamera, stage.Focus.AniState));
    }

    [Fact]
    public void TheVillageRestsOnlyWhileAPageShowsItsPictureInFull()
    {
        using VillageStage stage = new();
        var page = new SceneObject("Page");
        page.AddScript<Canvas>();
        CanvasGroup group = page.AddScript<CanvasGroup>();
        new SceneObject("Picture", page).AddScript<GrabScreenEventSender>();
        // The order matters: 0 comes after 1, so the last round also checks that a covered camera
        // is uncovered again.
        foreach (float alpha in new[] { .5f, 1, 0 })
        {
            group.Alpha = alpha;
            stage.Game.Frame();
            Assert.Equal(alpha == 1, stage.Camera.Covered);
        }
    }

    private static Vector3 PointUnder(VillageStage stage, Vector2 place)
    {
        // The ray meets the plane Z = 0 where Origin.Z + t * Direction.Z = 0. From Z -100 with a
        // direction Z of 0.5 that is t = 200. The ray must not run parallel to the plane, or the
        // division has no finite result.
        Ray ray = stage.Camera.ScreenRay(place);
        return ray.At(-ray.Origin.Z / ray.Direction.Z);
    }
}
