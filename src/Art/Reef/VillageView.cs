using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>How the village is looked at.</summary>
public static class VillageView
{
    public const float FieldOfView = 40;

    /// <summary>Degrees that the camera looks down.</summary>
    public const float Tilt = 11;

    /// <summary>From the camera to the terraces.</summary>
    public const float Distance = 31.5f * ReefPlan.CellSize;

    /// <summary>Puts a camera before the reef that looks at a height, in cells.</summary>
    public static Camera AddCamera(GameEngine engine, float height = -6.4f)
    {
        SceneObject eye = new("Camera");
        Vector3 target = new Vector3(0, height, (ReefPlan.Lean * height) - 1.6f) * ReefPlan.CellSize;
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(Tilt));
        eye.Transform.Position = target + (new Vector3(0, sin, -cos) * Distance);
        eye.Transform.LookAt(target);
        return eye.AddScript<Camera>(camera => (camera.FieldOfView, camera.Far) = (FieldOfView, 1000));
    }
}
