/*
 * Drives the village's camera scripts with simulated touches, orientation commands and game time,
 * then compares the resulting positions, view angles and saved picture with worked-out numbers.
 * xUnit builds the class anew for each test case, so the stage in its field is not shared between
 * cases, and Dispose takes it down afterwards. Rail and Rig build the small scenes that the path
 * and drag tests need. The usual course is to add the scripts, act, let frames run, and only then
 * assert.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Village;

public sealed class CameraRigTests : IDisposable
{
    private static readonly Vector2 Middle = new(54, 96);

    private readonly VillageStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// With progress at 0.5 the upper rail gives x 10 and the lower one x 30. A height of -25 is a
    /// quarter of the way from 0 down to -100, so the holder is due at 10 + 0.25 * (30 - 10) = 15.
    /// At 500 the upper rail counts alone, at -2000 the lower one. At exactly 0 and at -9000 the
    /// expected x is 0.
    /// </summary>
    [Theory]
    [InlineData(500, 10)]
    [InlineData(0, 0)]
    [InlineData(-25, 15)]
    [InlineData(-2000, 30)]
    [InlineData(-9000, 0)]
    public void TheHolderLiesBetweenTheRailsAroundIt(float height, float x)
    {
        SceneObject rig = new("Rig");
        rig.Transform.Position = new Vector3(0, height, 0);
        Transform holder = new SceneObject("Holder", rig).Transform;
        FreeCameraPathHandler rails = rig.AddScript<FreeCameraPathHandler>(handler => (handler.CameraHolder, handler.CameraMan) = (holder, rig.Transform));
        rails.HorizontalCameraPathList.AddRange([Rail(0, length: 20), Rail(-100, length: 60)]);
        rails.Seek(0.5f);
        Assert.True(Vector3.Distance(new Vector3(x, height, 0), holder.Position) < 0.05f, $"The holder is at {holder.Position}.");
    }

    [Fact]
    public void ADragMovesTheRigOneWayAndItSpringsBackFromTheEnd()
    {
        VillageCameraFreeController free = Rig();
        stage.Game.Press(Middle);
        for (int i = 1; i <= 40; i++)
        {
            // A frame before every move keeps the 40 steps apart; moves made within a single frame
            // would not test a drag.
            stage.Game.Frame();
            stage.Game.MoveTo(Middle + new Vector2(i, i * 40));
        }

        stage.Game.Run(1);
        // The finger also went 40 pixels sideways, yet the progress along the path must be exactly
        // 0.5.
        Assert.Equal((-270, 0.5f), (free.Transform.Position.Y, free.CamPathProgress));
        // The release is at the last point of the drag, so it adds no movement. What follows is
        // the spring alone, from -270 to -243.
        stage.Game.Release(Middle + new Vector2(40, 1600));
        stage.Game.Run(1);
        Assert.Equal(-243, free.Transform.Position.Y, 0.01f);
    }

    [Fact]
    public void DoubleTapsWidenTheViewAndNarrowItAgain()
    {
        VillageCameraFreeController free = Rig();
        free.OnDoubleTap(Middle);
        stage.Game.Run(1);
        // This comes to 105.5 degrees, 45.5 more than the 60 to which the second tap must return.
        Assert.Equal(60 + (50 * (1 - 0.09f)), free.VillageCamera.FieldOfView, 0.1f);
        free.OnDoubleTap(Middle);
        stage.Game.Run(1);
        Assert.Equal(60, free.VillageCamera.FieldOfView, 0.1f);
    }

    [Fact]
    public void TheWideViewSlidesWithinItsRangeAndGivesTheVillageBack()
    {
        SceneObject wide = new("Wide") { Active = false };
        SceneObject scenery = new("Scenery") { Active = false };
        new SceneObject().AddScript<VillageLandScapeController>(view => (view.LandScapeCamera, view.FogHorizontal) = (wide, FogSetting.None));
        new SceneObject().AddScript<LandScapeView>(view => view.landScape = scenery);
        DrawingWorld world = stage.Game.Engine.Part<DrawingWorld>();
        stage.Facade.SendMessageCommand(NotiConst.ORIENTATION_CHANGED, DeviceOrientation.LandscapeRight);
        Assert.Equal((true, true, false, false), (wide.Active, scenery.Active, stage.Camera.Enabled, world.Light.Fog.On));

        stage.Game.Press(Middle);
        for (int i = 1; i <= 30; i++)
        {
            stage.Game.Frame();
            stage.Game.MoveTo(Middle - new Vector2(i * 10, 0));
        }

        stage.Game.Run(1);
        Assert.Equal(20, wide.Transform.Position.X, 0.01f);

        stage.Facade.SendMessageCommand(NotiConst.ORIENTATION_CHANGED, DeviceOrientation.FaceUp);
        // Turning back hides the wide camera and restores the village's camera and fog, but the
        // scenery stays active.
        Assert.Equal((false, true, true, true), (wide.Active, scenery.Active, stage.Camera.Enabled, world.Light.Fog.On));
    }

    [Fact]
    public void AShotOfTheVillageIsSavedUpright()
    {
        new SceneObject().AddScript<CameraShot>(script => script.targetCamera = stage.Camera);
        stage.Facade.SendMessageCommand(NotiConst.SHOT_VILLAGE, 3);
        stage.Game.Frames(3);
        byte[] file = File.ReadAllBytes(VillageShotManager.GetSnapShotPath(3));
        // A PNG holds its width big-endian in bytes 16 to 19 and its height in 20 to 23. The two
        // low bytes are enough here: 900 is 3 * 256 + 132.
        Assert.Equal((900, 1600), ((file[18] << 8) | file[19], (file[22] << 8) | file[23]));
        Assert.Empty(stage.Camera.SceneObject.Children);
    }

    private static VillageHorizontalCamPathGroup Rail(float height, float length)
    {
        SceneObject rail = new("Rail");
        rail.Transform.Position = new Vector3(0, height, 0);
        Transform anchor = new SceneObject("Anchor", rail).Transform;
        // The path must not play by itself, or the anchor would leave the place that the tested
        // progress gives it.
        PathMover path = rail.AddScript<PathMover>(mover => (mover.PlaysAtStart, mover.Moved) = (false, anchor));
        path.Points.AddRange([new PathPoint(Vector3.Zero), new PathPoint(new Vector3(length, 0, 0))]);
        return rail.AddScript<VillageHorizontalCamPathGroup>(group => (group.CamPath, group.CamAnchor) = (path, anchor));
    }

    private VillageCameraFreeController Rig()
    {
        SceneObject rig = new("Rig");
        rig.Transform.Position = new Vector3(0, -100, -100);
        Camera camera = new SceneObject("Eye", rig).AddScript<Camera>();
        VillageCameraFreeController free = rig.AddScript<VillageCameraFreeController>(controller => controller.VillageCamera = camera);
        stage.Game.Frame();
        return free;
    }
}
