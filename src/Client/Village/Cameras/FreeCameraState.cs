namespace ZOLT;

/// <summary>What the player's fingers do to a free camera in this frame.</summary>
public abstract class FreeCameraState(FreeCameraState.StateName state, FollowModelCamera cameraControl)
{
    public enum StateName
    {
        IDLE,
        SLIDE,
        SLIDE_BORDER,
        ZOOM,
    }

    public StateName State => state;

    protected FollowModelCamera CameraControl => cameraControl;

    public virtual void Update()
    {
    }
}
