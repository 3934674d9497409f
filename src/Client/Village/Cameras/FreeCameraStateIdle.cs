namespace ZOLT;

/// <summary>The camera glides on and comes to rest.</summary>
public sealed class FreeCameraStateIdle(FollowModelCamera cameraControl) : FreeCameraState(cameraControl);
