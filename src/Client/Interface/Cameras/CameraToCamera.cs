using Vantor;

namespace ZOLT;

/// <summary>What its camera sees becomes the background of another camera.</summary>
public sealed class CameraToCamera : Script
{
    public Camera? targetCamera { get; set; }

    /// <inheritdoc cref="CameraToUI.enableFrog"/>
    public bool enableFrog { get; set; }

    protected override void OnStart()
    {
        Camera source = SceneObject.GetScript<Camera>()!;
        source.Depth = targetCamera!.Depth - 1;
        source.Light = enableFrog ? source.Light : CameraToUI.ClearLight(Engine, source);
        targetCamera.Clear = CameraClear.Depth;
    }
}
