using System.Numerics;

namespace ZOLT.Art;

/// <summary>One terrace that opens as a whole.</summary>
/// <param name="Row">The row of terraces, 0 the uppermost.</param>
/// <param name="FirstColumn">The cells of its ground go to the right from here.</param>
public sealed record ReefArea(int Id, int Row, int FirstColumn, int Columns)
{
    /// <summary>Rows of cells above the floor that buildings can fill.</summary>
    public const int Rows = 4;

    public int FirstRow => -Row * ReefPlan.RowHeight;

    public bool IsWide => Columns > 5;

    public IEnumerable<(int X, int Y)> Cells =>
        from y in Enumerable.Range(FirstRow, Rows) from x in Enumerable.Range(FirstColumn, Columns) select (x, y);

    /// <summary>World z at which buildings stand: the ground that rays from the viewer should meet lies there.</summary>
    public float Depth => -StandingDepth * ReefPlan.CellSize;

    /// <summary>The box of the ground's cells in the world; its front is where buildings stand.</summary>
    public (Vector3 Center, Vector3 Size) Ground
    {
        get
        {
            Vector3 size = new Vector3(Columns, Rows, 1) * ReefPlan.CellSize;
            float x = FirstColumn + ((Columns - 1) / 2f);
            float y = FirstRow + ((Rows - 1) / 2f);
            return (new Vector3(x * ReefPlan.CellSize, y * ReefPlan.CellSize, Depth + (size.Z / 2)), size);
        }
    }

    /// <summary>Where a land mark of this area stands in the world, off the cells that buildings take: left of a wide terrace, or over the gap.</summary>
    public Vector3 LandMarkPlace =>
        (IsWide ? Floor + new Vector3(-5.4f, 1.7f, 1.3f) : new Vector3(0, Floor.Y + 1.7f, Floor.Z + 0.7f)) * new Vector3(1, 1, -1) * ReefPlan.CellSize;

    public bool Contains(int x, int y) => x >= FirstColumn && x < FirstColumn + Columns && y >= FirstRow && y < FirstRow + Rows;

    // Below, everything is measured in cells, with z towards the viewer.
    internal Ledge Ledge { get; } = LedgeOf(Row, FirstColumn, Columns);

    internal Vector3 Floor => Ledge.Floor;

    internal float HalfWidth => Ledge.HalfWidth;

    internal float StandingDepth => Floor.Z - 0.2f;

    /// <summary>Small ledges beside a wide terrace, where only plants and lamps stand.</summary>
    internal IEnumerable<Ledge> SideLedges => !IsWide ? [] :
    [
        new(Floor + new Vector3(-6.15f, 0.9f, -0.35f), 1.35f, 1.7f, 1.5f, false),
        new(Floor + new Vector3(6.2f, Row % 2 == 0 ? -0.5f : 1.3f, -0.3f), 1.3f, 1.7f, 1.5f, false),
    ];

    private static Ledge LedgeOf(int row, int firstColumn, int columns)
    {
        bool wide = columns > 5;
        float depth = wide ? 2.7f : 2.5f;
        float floor = (-row * ReefPlan.RowHeight) - 0.5f;
        Vector3 middle = new(firstColumn + ((columns - 1) / 2f), floor, (-ReefPlan.Lean * floor) + (depth * 0.42f));
        return new Ledge(middle, wide ? 4.85f : 2.45f, depth, wide ? 2.6f : 2.2f, wide);
    }
}
