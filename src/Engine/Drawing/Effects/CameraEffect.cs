namespace Vantor;

/// <summary>
/// Changes the picture of the camera on the same object or above it, while enabled. Cameras that share a target share their
/// effects, all but a <see cref="BackdropEffect"/>.
/// </summary>
public abstract class CameraEffect : Script
{
    private Camera? camera;

    protected override void OnEnabled()
    {
        camera = SceneObject.GetScriptInParents<Camera>();
        camera?.AddedEffects.Add(this);
    }

    protected override void OnDisabled() => camera?.AddedEffects.Remove(this);
}
