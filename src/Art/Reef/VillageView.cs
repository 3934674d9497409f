using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>How the village is looked at, and what of it is in sight.</summary>
public static class VillageView
{
    public const float FieldOfView = 40;

    /// <summary>Degrees that the camera looks down.</summary>
    public const float Tilt = 11;

    /// <summary>From the camera to the terraces.</summary>
    public const float Distance = 31.5f * ReefPlan.CellSize;

    /// <summary>
    /// The counters lie over the top of the picture and the menu over its foot. Between them is this share of its height, counted
    /// from below.
    /// </summary>
    private const float FreeFrom = 0.21f;
    private const float FreeTo = 0.88f;

    /// <summary>World units that the picture shows at the terraces.</summary>
    private static readonly float Height = 2 * Distance * MathF.Tan(float.DegreesToRadians(FieldOfView / 2));

    /// <summary>From the picture's middle down to the menu, in world units.</summary>
    public static float Below => (0.5f - FreeFrom) * Height;

    /// <summary>From the picture's middle up to the counters.</summary>
    public static float Above => (FreeTo - 0.5f) * Height;

    /// <summary>The part of a widget as large as the picture that neither counters nor menu cover.</summary>
    public static Area Free(Area picture) => picture.Inset(0, picture.Height * (1 - FreeTo), 0, picture.Height * FreeFrom);

    /// <summary>Whether a camera has a place between them.</summary>
    public static bool Shows(Camera camera, Vector3 place) =>
        camera.WorldToScreen(place).AsVector2() / camera.PixelSize is { X: > 0 and < 1, Y: > FreeFrom and < FreeTo };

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
