using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Holds a haze at the lower edge of the view, however wide that is. Its object is a child of the camera.</summary>
public sealed class VillageCameraFog : Script
{
    private Camera? villageCamera;
    private float radius;

    protected override void OnStart() => (villageCamera, radius) = (SceneObject.GetScriptInParents<Camera>(), Transform.LocalPosition.Z);

    protected override void OnLateUpdate()
    {
        if (villageCamera.Alive())
        {
            Transform.LocalPosition = new Vector3(0, -radius * MathF.Sin(villageCamera.FieldOfView / 100), radius);
        }
    }
}
