using System.Numerics;

namespace ZOLT.Art.Sharks;

/// <summary>Small curves that shapes and paint are made of.</summary>
internal static class Shaping
{
    /// <summary>A soft bump of height 1.</summary>
    public static float Bump(float middle, float width, float value)
    {
        float away = (value - middle) / width;
        return MathF.Exp(-away * away);
    }

    public static Vector3 Unit(Vector3 vector)
    {
        float length = vector.Length();
        return length > 1e-9f ? vector / length : Vector3.UnitY;
    }

    /// <summary>The higher of two surfaces, with a rounded crease where they meet.</summary>
    public static float SoftMax(float a, float b, float width)
    {
        float near = MathF.Max(width - MathF.Abs(a - b), 0) / width;
        return MathF.Max(a, b) + (near * near * width * 0.25f);
    }
}
