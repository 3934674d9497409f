using Vantor;

namespace ZOLT;

/// <summary>Gives its camera a picture of fixed proportions, whatever the window's are.</summary>
public sealed class CameraAspectRatio : Script
{
    /// <summary>Width by height.</summary>
    public float AspectRatio { get; set; } = 1;

    protected override void OnStart()
    {
        Camera camera = SceneObject.GetScript<Camera>()!;
        camera.Projection = Projections.Perspective(camera.FieldOfView, AspectRatio, camera.Near, camera.Far);
    }
}
