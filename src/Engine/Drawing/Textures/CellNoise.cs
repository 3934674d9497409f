using System.Numerics;

namespace Vantor;

/// <summary>Cells around scattered points, one point to a unit square.</summary>
public static class CellNoise
{
    /// <summary>The cell at a place of an endless plane.</summary>
    /// <param name="scatter">How far points stray from the middles of their squares: 0 not at all, 1 up to the border.</param>
    /// <returns>The way to the nearest point and to the next one, and a number from 0 to 1 that belongs to the cell.</returns>
    public static (float Nearest, float Second, float Cell) At(Vector2 place, float scatter, int seed) =>
        At(place, scatter, seed, int.MaxValue, int.MaxValue);

    /// <summary>The same on a tile that repeats after so many columns and rows.</summary>
    public static (float Nearest, float Second, float Cell) At(Vector2 place, float scatter, int seed, int columns, int rows)
    {
        int x = (int)MathF.Floor(place.X);
        int y = (int)MathF.Floor(place.Y);
        float nearest = float.MaxValue;
        float second = float.MaxValue;
        (int Column, int Row) owner = default;
        for (int j = y - 1; j <= y + 1; j++)
        {
            int row = Wrap(j, rows);
            for (int i = x - 1; i <= x + 1; i++)
            {
                int column = Wrap(i, columns);
                float dx = i + 0.5f + ((SteadyChance.At(column, row, seed) - 0.5f) * scatter) - place.X;
                float dy = j + 0.5f + ((SteadyChance.At(column, row, seed + 1) - 0.5f) * scatter) - place.Y;
                float distance = (dx * dx) + (dy * dy);
                if (distance < nearest)
                {
                    second = nearest;
                    nearest = distance;
                    owner = (column, row);
                }
                else if (distance < second)
                {
                    second = distance;
                }
            }
        }

        return (MathF.Sqrt(nearest), MathF.Sqrt(second), SteadyChance.At(owner.Column, owner.Row, seed + 2));
    }

    private static int Wrap(int value, int count) => count == int.MaxValue ? value : ((value % count) + count) % count;
}
