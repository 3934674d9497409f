using System.Numerics;
using System.Runtime.CompilerServices;

namespace ZOLT.Art;

/// <summary>Noise that fills space. The same place gives the same number on every machine.</summary>
/// <remarks>Called millions of times within the first second: it is compiled at its best at once.</remarks>
internal static class SolidNoise
{
    /// <summary>Soft hills and hollows of about one unit, mostly within -0.5 to 0.5.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static float Soft(Vector3 place)
    {
        (int x, int y, int z) = Knot(place);
        Vector3 inside = place - new Vector3(x, y, z);
        Vector3 blend = inside * inside * inside * ((inside * ((inside * 6) - new Vector3(15))) + new Vector3(10));
        float near = Layer(z, inside.Z);
        return near + ((Layer(z + 1, inside.Z - 1) - near) * blend.Z);

        float Layer(int k, float dz)
        {
            float lower = Row(y, inside.Y, k, dz);
            return lower + ((Row(y + 1, inside.Y - 1, k, dz) - lower) * blend.Y);
        }

        float Row(int j, float dy, int k, float dz)
        {
            float left = Slope(x, j, k, inside.X, dy, dz);
            return left + ((Slope(x + 1, j, k, inside.X - 1, dy, dz) - left) * blend.X);
        }
    }

    /// <summary>Cells like boulders, about one unit wide.</summary>
    /// <returns>How far the place is from the next border, and a number from 0 to 1 that belongs to the cell.</returns>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static (float ToBorder, float Cell) Boulders(Vector3 place)
    {
        (int x, int y, int z) = Knot(place);
        float nearest = float.MaxValue;
        float second = float.MaxValue;
        uint owner = 0;
        for (int k = z - 1; k <= z + 1; k++)
        {
            for (int j = y - 1; j <= y + 1; j++)
            {
                for (int i = x - 1; i <= x + 1; i++)
                {
                    uint bits = Scatter(i, j, k);
                    Vector3 middle = new(i + Share(bits), j + Share(bits >> 10), k + Share(bits >> 20));
                    float distance = Vector3.DistanceSquared(middle, place);
                    if (distance < nearest)
                    {
                        second = nearest;
                        nearest = distance;
                        owner = bits;
                    }
                    else if (distance < second)
                    {
                        second = distance;
                    }
                }
            }
        }

        return (MathF.Sqrt(second) - MathF.Sqrt(nearest), (owner * 0x9E3779B1 >> 8) / 16777216f);

        static float Share(uint bits) => 0.02f + ((bits & 1023) / 1023f * 0.96f);
    }

    private static (int X, int Y, int Z) Knot(Vector3 place) =>
        ((int)MathF.Floor(place.X), (int)MathF.Floor(place.Y), (int)MathF.Floor(place.Z));

    private static float Slope(int x, int y, int z, float dx, float dy, float dz)
    {
        uint direction = Scatter(x, y, z) & 15;
        float u = direction < 8 ? dx : dy;
        float v = direction < 4 ? dy : direction is 12 or 14 ? dx : dz;
        return ((direction & 1) == 0 ? u : -u) + ((direction & 2) == 0 ? v : -v);
    }

    private static uint Scatter(int x, int y, int z)
    {
        uint bits = ((uint)x * 73856093) ^ ((uint)y * 19349663) ^ ((uint)z * 83492791);
        bits = (bits ^ (bits >> 16)) * 0x7FEB352D;
        bits = (bits ^ (bits >> 15)) * 0x846CA68B;
        return bits ^ (bits >> 16);
    }
}
