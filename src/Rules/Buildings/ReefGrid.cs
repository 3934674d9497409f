namespace ZOLT;

/// <summary>Which area of the reef a cell of the village belongs to, for rules that must know it without the reef's model.</summary>
/// <remarks>A test holds it against the ground of the village's scene.</remarks>
public static class ReefGrid
{
    private const int RowHeight = 5;
    private const int TerraceHeight = 4;

    /// <summary>How many areas share each row of terraces, from above.</summary>
    private static ReadOnlySpan<int> Rows => [1, 2, 2, 1, 2, 1, 1, 2, 2, 1, 2, 2, 1, 2, 2, 1, 2, 1];

    /// <summary>The area's id; null for a cell on no terrace.</summary>
    public static int? AreaAt(GridPos cell)
    {
        int first = 1;
        for (int row = 0; row < Rows.Length; first += Rows[row++])
        {
            int floor = -row * RowHeight;
            if (cell.y >= floor && cell.y < floor + TerraceHeight)
            {
                return (Rows[row], cell.x) switch
                {
                    (1, >= -4 and <= 4) or (2, >= -5 and <= -2) => first,
                    (2, >= 2 and <= 5) => first + 1,
                    _ => null,
                };
            }
        }

        return null;
    }
}
