namespace ZOLT;

/// <summary>What the player's fingers do to a free camera in this frame.</summary>
public abstract class FreeCameraState(FollowModelCamera cameraControl)
{
    protected FollowModelCamera CameraControl => cameraControl;

    public virtual void Update()
    {
    }
}
