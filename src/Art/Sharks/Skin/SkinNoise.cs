namespace ZOLT.Art.Sharks;

/// <summary>Chance with a memory: the same place always looks the same, on every machine.</summary>
internal static class SkinNoise
{
    /// <summary>An even number from 0 up to 1.</summary>
    public static float Chance(int x, int y, int seed)
    {
        uint bits = ((uint)x * 0x9E3779B1) ^ ((uint)y * 0x85EBCA77) ^ ((uint)seed * 0xC2B2AE3D);
        bits = (bits ^ (bits >> 15)) * 0x2C1B3C6D;
        bits = (bits ^ (bits >> 12)) * 0x297A2D39;
        return ((bits ^ (bits >> 15)) >> 8) / 16777216f;
    }

    /// <summary>Soft hills and valleys, about -0.5 to 0.5.</summary>
    public static float Soft(float x, float y, int seed)
    {
        int column = (int)MathF.Floor(x);
        int row = (int)MathF.Floor(y);
        (float u, float v) = (x - column, y - row);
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
            sum += share * Soft(x, y, seed + i);
            (x, y, share) = ((x * 2.03f) + 17.1f, (y * 2.03f) + 3.7f, share * 0.5f);
        }

        return sum;
    }

    /// <summary>Cells around scattered points.</summary>
    /// <returns>The way to the nearest point and to the next one, in cells, and a number that belongs to the nearest.</returns>
    public static (float Nearest, float Second, float Cell) Cells(float x, float y, float scatter, int seed)
    {
        int column = (int)MathF.Floor(x);
        int row = (int)MathF.Floor(y);
        float nearest = 9;
        float second = 9;
        (int, int) cell = default;
        for (int j = row - 1; j <= row + 1; j++)
        {
            for (int i = column - 1; i <= column + 1; i++)
            {
                float dx = i + 0.5f + ((Chance(i, j, seed) - 0.5f) * scatter) - x;
                float dy = j + 0.5f + ((Chance(i, j, seed + 1) - 0.5f) * scatter) - y;
                float distance = (dx * dx) + (dy * dy);
                if (distance < nearest)
                {
                    (second, nearest, cell) = (nearest, distance, (i, j));
                }
                else if (distance < second)
                {
                    second = distance;
                }
            }
        }

        return (MathF.Sqrt(nearest), MathF.Sqrt(second), Chance(cell.Item1, cell.Item2, seed + 2));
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
