using Vantor;

namespace ZOLT;

/// <summary>Keeps its object turned to a camera.</summary>
public sealed class FaceToCamera : Script
{
    public enum eCameraModel
    {
        /// <summary>The one with the tag "MainCamera".</summary>
        MAIN,

        /// <summary>The last one that draws the object's layer.</summary>
        CURRENT,

        NAME_MATCH,
    }

    public enum eFaceModel
    {
        /// <summary>Turned as the camera is, so that signs stand upright all over the screen.</summary>
        EULER_ANGLES_MATCH,

        /// <summary>The z axis points at the camera.</summary>
        LOOK_AT,
    }

    /// <summary>Looked for as <see cref="Model"/> says while there is none.</summary>
    public Camera? TargetCamera { get; set; }

    public eCameraModel Model { get; set; }

    public eFaceModel FaceModel { get; set; }

    public string CameraName { get; set; } = "";

    protected override void OnStart() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        TargetCamera = TargetCamera.OrNull() ?? FindCamera();
        if (TargetCamera is null)
        {
            return;
        }

        if (FaceModel == eFaceModel.LOOK_AT)
        {
            Transform.LookAt(TargetCamera.Transform.Position);
        }
        else
        {
            Transform.Rotation = TargetCamera.Transform.Rotation;
        }
    }

    private Camera? FindCamera()
    {
        DrawingWorld world = Engine.Part<DrawingWorld>();
        return Model switch
        {
            eCameraModel.MAIN => world.Cameras.FirstOrDefault(static camera => camera.SceneObject.Tag == "MainCamera"),
            eCameraModel.CURRENT => world.Cameras.Where(camera => (camera.LayerMask & (1 << SceneObject.Layer)) != 0).MaxBy(static camera => camera.Depth),
            _ => world.FindCamera(CameraName),
        };
    }
}
