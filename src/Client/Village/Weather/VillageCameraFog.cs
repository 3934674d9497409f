using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Holds a haze at the lower edge of the view, however wide that is. Its object is a child of the camera.</summary>
public sealed class VillageCameraFog : Script
{
    private Camera? VillageCamera;
    private float Radius;

    protected override void OnStart() => (VillageCamera, Radius) = (SceneObject.GetScriptInParents<Camera>(), Transform.LocalPosition.Z);

    protected override void OnLateUpdate()
    {
        if (VillageCamera.Alive())
        {
            Transform.LocalPosition = new Vector3(0, -Radius * MathF.Sin(VillageCamera.FieldOfView / 100), Radius);
        }
    }
}
