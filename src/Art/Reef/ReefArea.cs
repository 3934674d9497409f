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

    public bool Contains(int x, int y) => x >= FirstColumn && x < FirstColumn + Columns && y >= FirstRow && y < FirstRow + Rows;

    // Below, everything is measured in cells, with z towards the viewer.
    internal float HalfWidth => IsWide ? 5.75f : 2.45f;

    internal float HalfDepth => IsWide ? 2.9f : 2.5f;

    /// <summary>How far the terrace's foot reaches down.</summary>
    internal float Thickness => IsWide ? 2.6f : 2.2f;

    /// <summary>The middle of the sand.</summary>
    internal Vector3 Floor => new(FirstColumn + ((Columns - 1) / 2f), FirstRow - 0.5f, (ReefPlan.Lean * (0.5f - FirstRow)) + (HalfDepth * 0.42f));

    internal float StandingDepth => Floor.Z - 0.2f;

    /// <summary>Distance from the middle of the sand in shares of the way to the rim.</summary>
    internal float FromMiddle(Vector3 place)
    {
        float x = MathF.Abs(place.X - Floor.X) / HalfWidth;
        float z = MathF.Abs(place.Z - Floor.Z) / HalfDepth;
        return IsWide ? MathF.Pow((x * x * x) + (z * z * z), 1 / 3f) : MathF.Pow(MathF.Pow(x, 2.3f) + MathF.Pow(z, 2.3f), 1 / 2.3f);
    }
}
