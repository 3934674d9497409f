using System.Numerics;

namespace ZOLT;

/// <summary>The scene follows one finger.</summary>
public sealed class FreeCameraStateSlide(FollowModelCamera cameraControl) : FreeCameraState(cameraControl)
{
    private Vector2? dragOrigin;

    /// <summary>The next place of the finger is where the way begins.</summary>
    public void Restart() => dragOrigin = null;

    public override void Update()
    {
        Vector2 pointer = CameraControl.Engine.Input.Pointer;
        Vector2 delta = pointer - (dragOrigin ?? pointer);
        dragOrigin = pointer;
        CameraControl.Drag(delta * CameraControl.UnitsPerPixel);
    }
}
