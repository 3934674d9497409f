using System.Numerics;

namespace ZOLT.Art;

/// <summary>A flat-topped bracket of rock. In cells, z towards the viewer.</summary>
/// <param name="Floor">The middle of the sand.</param>
/// <param name="Thickness">How far its foot reaches down.</param>
/// <param name="IsWide">Its corners reach further out, so that buildings fit everywhere.</param>
internal readonly record struct Ledge(Vector3 Floor, float HalfWidth, float HalfDepth, float Thickness, bool IsWide)
{
    /// <summary>Distance from the middle of the sand in shares of the way to the rim.</summary>
    public float FromMiddle(Vector3 place)
    {
        float x = (place.X - Floor.X) / HalfWidth;
        float z = (place.Z - Floor.Z) / HalfDepth;
        x *= x;
        z *= z;
        return IsWide ? MathF.Sqrt(MathF.Sqrt((x * x) + (z * z))) : MathF.Sqrt(x + z + (0.35f * x * z * MathF.Max(0, 1.6f - x - z)));
    }
}
