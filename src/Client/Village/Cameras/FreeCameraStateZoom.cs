using Vantor;

namespace ZOLT;

/// <summary>Two fingers, or the mouse wheel, bring the camera nearer and farther.</summary>
public sealed class FreeCameraStateZoom(FollowModelCamera cameraControl) : FreeCameraState(cameraControl)
{
    private const float Share = 0.5f;

    public override void Update()
    {
        IReadOnlyList<Touch> touches = CameraControl.Engine.Input.Touches;
        float spread = CameraTouches.Spread(CameraControl.Engine) * CameraControl.Setting.zSpeed * Share;
        if (spread != 0)
        {
            CameraControl.zoom(-spread, (touches[0].Position + touches[1].Position) / 2);
        }
    }
}
