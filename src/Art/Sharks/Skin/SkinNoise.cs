/*
 * Computes gradient noise: Soft blends the slopes of the four grid corners around a place, and
 * Rough stacks several layers of Soft. A corner's slope is hashed from its whole-number
 * coordinates and the seed alone. Nothing is stored between calls, so painting threads can call it
 * freely and in any order.
 */
namespace ZOLT.Art.Sharks;

/// <summary>Hills and valleys in the skin: the same place always looks the same, on every machine.</summary>
internal static class SkinNoise
{
    /// <summary>Soft hills and valleys, about -0.5 to 0.5.</summary>
    public static float Soft(float x, float y, int seed)
    {
        int column = (int)MathF.Floor(x);
        int row = (int)MathF.Floor(y);
        (float u, float v) = (x - column, y - row);
        // This curve runs from 0 to 1 with flat ends, so neighbouring cells meet without a crease;
        // u = 0.5 gives 0.5.
        float across = u * u * u * ((u * ((u * 6) - 15)) + 10);
        float down = v * v * v * ((v * ((v * 6) - 15)) + 10);
        float upper = float.Lerp(Slope(column, row, u, v, seed), Slope(column + 1, row, u - 1, v, seed), across);
        float lower = float.Lerp(Slope(column, row + 1, u, v - 1, seed), Slope(column + 1, row + 1, u - 1, v - 1, seed), across);
        return float.Lerp(upper, lower, down) * 0.7f;
    }

    /// <summary>The same with smaller hills on the larger ones.</summary>
    public static float Rough(float x, float y, int seed, int layers = 3)
    {
        float sum = 0;
        float share = 1;
        for (int i = 0; i < layers; i++)
        {
            // Shares of 1, 0.5 and 0.25 are not scaled back, so three layers can reach 1.75 times
            // the range of Soft.
            sum += share * Soft(x, y, seed + i);
            x = (x * 2.03f) + 17.1f;
            y = (y * 2.03f) + 3.7f;
            share *= 0.5f;
        }

        return sum;
    }

    private static float Slope(int column, int row, float x, float y, int seed)
    {
        uint bits = ((uint)column * 0x9E3779B1) ^ ((uint)row * 0x85EBCA77) ^ ((uint)seed * 0xC2B2AE3D);
        bits = (bits ^ (bits >> 15)) * 0x2C1B3C6D;
        bits ^= bits >> 13;
        return (bits & 7) switch
        {
            0 => x + y,
            1 => x - y,
            2 => y - x,
            3 => -x - y,
            4 => 1.4f * x,
            5 => -1.4f * x,
            6 => 1.4f * y,
            _ => -1.4f * y,
        };
    }
}
