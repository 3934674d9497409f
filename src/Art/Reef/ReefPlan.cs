using System.Numerics;

namespace ZOLT.Art;

/// <summary>
/// Where the village's areas lie on its grid. Cell (0, 0) is the middle of the uppermost terrace; the player opens the reef
/// downwards.
/// </summary>
public static class ReefPlan
{
    /// <summary>World units that a cell measures to each side. All models of the village are shaped in cells.</summary>
    public const float CellSize = 5;

    /// <summary>Cells from one terrace's floor to the next.</summary>
    public const int RowHeight = 5;

    /// <summary>How much nearer to the viewer the reef comes with each cell downwards.</summary>
    public const float Lean = 0.34f;

    // How many areas share each row of terraces, from above.
    private static readonly int[] Rows = [1, 2, 2, 1, 2, 1, 1, 2, 2, 1, 2, 2, 1, 2, 2, 1, 2, 1];

    /// <summary>All 28 areas in the order in which they open: the first one has the id 1.</summary>
    public static IReadOnlyList<ReefArea> Areas { get; } = Lay();

    public static int RowCount => Rows.Length;

    public static ReefArea Area(int id) => Areas[id - 1];

    /// <summary>The area on whose ground a cell lies, or null.</summary>
    public static ReefArea? AreaAt(int x, int y) => Areas.FirstOrDefault(area => area.Contains(x, y));

    /// <summary>The world's place of a cell's middle, where a building on its row stands.</summary>
    public static Vector3 PlaceOf(int x, int y) =>
        new(x * CellSize, y * CellSize, (AreaAt(x, y) ?? Areas[Math.Clamp(-y / RowHeight, 0, Areas.Count - 1)]).Depth);

    /// <summary>The rows that are seen when so many areas are open, those nearest to the last of them first. Three lie below it in the dark.</summary>
    public static int[] RowsSeen(int openAreas)
    {
        int last = Area(Math.Clamp(openAreas, 1, Areas.Count)).Row;
        int lowest = Math.Min(Area(Math.Clamp(openAreas + 1, 1, Areas.Count)).Row + 3, RowCount - 1);
        return [.. Enumerable.Range(0, lowest + 1).OrderBy(row => Math.Abs(row - last))];
    }

    private static List<ReefArea> Lay()
    {
        List<ReefArea> areas = [];
        for (int row = 0; row < Rows.Length; row++)
        {
            if (Rows[row] == 1)
            {
                areas.Add(new ReefArea(areas.Count + 1, row, -4, 9));
            }
            else
            {
                areas.Add(new ReefArea(areas.Count + 1, row, -5, 4));
                areas.Add(new ReefArea(areas.Count + 1, row, 2, 4));
            }
        }

        return areas;
    }
}
