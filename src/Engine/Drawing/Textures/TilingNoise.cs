using System.Numerics;

namespace Vantor;

/// <summary>
/// Noise that repeats without a seam: places from 0 to 1 cover one tile. The same seed gives the same noise on every
/// machine.
/// </summary>
public static class TilingNoise
{
    /// <summary>Soft hills, -0.5 to 0.5, of so many knots to each side.</summary>
    public static float Soft(Vector2 place, int knots, int seed)
    {
        Vector2 scaled = place * knots;
        int x = (int)MathF.Floor(scaled.X);
        int y = (int)MathF.Floor(scaled.Y);
        float u = Blend.Soft(scaled.X - x);
        float v = Blend.Soft(scaled.Y - y);
        float lower = float.Lerp(Knot(x, y), Knot(x + 1, y), u);
        float upper = float.Lerp(Knot(x, y + 1), Knot(x + 1, y + 1), u);
        return float.Lerp(lower, upper, v) - 0.5f;

        float Knot(int i, int j) => SteadyChance.At(Wrap(i, knots), Wrap(j, knots), seed);
    }

    /// <summary>Cells like cobblestones, so many to each side.</summary>
    /// <returns>How far the place is from the next border, in cells, and a number from 0 to 1 that belongs to the cell.</returns>
    public static (float ToBorder, float Cell) Cells(Vector2 place, int columns, int rows, int seed)
    {
        (float nearest, float second, float cell) = CellNoise.At(place * new Vector2(columns, rows), 0.95f, seed, columns, rows);
        return (second - nearest, cell);
    }

    private static int Wrap(int value, int count) => ((value % count) + count) % count;
}
