using System.Numerics;

namespace ZOLT.Art.Sharks;

/// <summary>Where the right eye sits and how it looks out of the head.</summary>
/// <param name="Outward">The way that the eye looks.</param>
/// <param name="Forward">Across the eye, towards the nose.</param>
internal sealed record EyeSocket(Vector3 Center, Vector3 Outward, Vector3 Forward, Vector3 Up)
{
    public static EyeSocket Find(SharkRecipe recipe, BodySurface surface)
    {
        EyeForm eyes = recipe.Eyes;
        Vector3 center;
        Vector3 outward;
        if (recipe.Body.Wing > 0)
        {
            center = surface.At(recipe.Body.WingEnd * 0.42f, MathF.PI / 2) - new Vector3(eyes.Radius * 0.2f, 0, 0);
            outward = Vector3.Normalize(new Vector3(1, 0.12f, 0.25f));
        }
        else
        {
            float angle = float.DegreesToRadians(eyes.Angle);
            outward = Vector3.Normalize(surface.NormalAt(eyes.At, angle) + new Vector3(0, 0, 0.32f));
            center = surface.At(eyes.At, angle) - (outward * (eyes.Radius * 0.42f));
        }

        Vector3 forward = Vector3.Normalize(Vector3.UnitZ - (outward * outward.Z));
        Vector3 up = Vector3.Normalize(Vector3.Cross(forward, outward));
        return new EyeSocket(center, outward, forward, up.Y < 0 ? -up : up);
    }
}
