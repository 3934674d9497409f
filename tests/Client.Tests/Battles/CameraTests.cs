using System.Numerics;
using Vantor;

namespace ZOLT.Tests.Battles;

public sealed class CameraTests
{
    /// <summary>Swings die away, and a shake that interrupts another one doesn't move the camera's home.</summary>
    [Fact]
    public void AShakenCameraComesHome()
    {
        using HeadlessGame game = new();
        BattleCameraShake shake = new SceneObject("Camera").AddScript<BattleCameraShake>();
        shake.Transform.LocalPosition = new Vector3(1, 2, 3);
        shake.StartShake(new(new BattleCameraShakeConfig()));
        game.Run(0.12);
        Assert.InRange(shake.Transform.LocalPosition.X, 1.3f, 2.01f);
        shake.StartShake(new(new BattleCameraShakeConfig { CAMSHAKE_NOISE_PRECENT = 1 }));
        game.Run(3);
        Assert.Equal(new Vector3(1, 2, 3), shake.Transform.LocalPosition);
    }

    /// <summary>The duel's camera blurs by an amount of its own while it shakes.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyAShakeThatAskedForTheBlurSwitchesItOff(bool asks)
    {
        using HeadlessGame game = new();
        SceneObject camera = new("Camera");
        MotionBlurEffect blur = camera.AddScript<MotionBlurEffect>();
        camera.AddScript<BattleCameraShake>().StartShake(new(new BattleCameraShakeConfig()), asks);
        Assert.True(blur.Enabled);
        game.Run(3);
        Assert.Equal(!asks, blur.Enabled);
    }

    /// <summary>The part that is left shows what it showed in the whole picture.</summary>
    [Theory]
    [InlineData(0, 0.23f, 1, 0.77f)]
    [InlineData(0.25f, 0.1f, 0.5f, 0.4f)]
    [InlineData(-0.5f, 0.5f, 1, 2)]
    public void ACutPictureIsNotSqueezed(float x, float y, float width, float height)
    {
        using HeadlessGame game = new();
        Camera camera = new SceneObject("Camera").AddScript<Camera>();
        Vector3 place = new(0.4f, 1.1f, 9);
        Vector3 before = camera.WorldToScreen(place);
        BattleCameraSetScissorRectHelper.SetScissorRect(camera, new Viewport(x, y, width, height));
        Assert.True(Vector3.Distance(before, camera.WorldToScreen(place)) < 0.1f);
        Assert.InRange(camera.Viewport.X + camera.Viewport.Width, 0, 1.0001f);
    }

    /// <summary>Otherwise a wide window is black where the display covers a tall one.</summary>
    [Theory]
    [InlineData(540, 960, true)]
    [InlineData(1280, 720, false)]
    public void OnlyTallWindowsAreCutDuringAFight(int width, int height, bool isCut)
    {
        using HeadlessGame game = new();
        (game.Platform.Window.Width, game.Platform.Window.Height) = (width, height);
        Camera camera = new SceneObject("Camera").AddScript<Camera>();
        BattleCameraSetScissorRectHelper cut = camera.SceneObject.AddScript<BattleCameraSetScissorRectHelper>();
        game.Engine.Part<AppFacade>().SendMessageCommand(NotiConst.BATTLE_EVENT, new BattleFightStartCommand(""));
        cut.ManageUpdate();
        Assert.Equal(isCut, camera.Viewport != Viewport.Full);
    }

    /// <summary>It hangs still after the burst, arrives once, and a new flight ends the one before.</summary>
    [Fact]
    public void AWonKeyFliesToItsCounterOnce()
    {
        using HeadlessGame game = new();
        BezierObject key = new SceneObject("Key").AddScript<BezierObject>();
        int arrived = 0;
        BezierCurve way = new(Vector3.Zero, new Vector3(0, 100, 0), new Vector3(100, 100, 0));
        key.StartStandardBezierAnimation(way, () => arrived += 10, speed: 200);
        key.StartAnimation(way, () => arrived++, autoRecycle: false);
        game.Run(0.3);
        Vector3 still = key.Transform.LocalPosition;
        game.Run(0.15);
        Assert.Equal(still, key.Transform.LocalPosition);
        game.Run(2);
        Assert.Equal(1, arrived);
        Assert.Equal(way.p2, key.Transform.LocalPosition);
    }
}
