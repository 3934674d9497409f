namespace ZOLT.Art;

/// <summary>How one level of a building looks, and what it covers of the village's grid.</summary>
/// <param name="VisualId">As building tables name it, such as "Library_Lv01".</param>
/// <param name="Width">Columns of its footprint.</param>
public sealed record BuildingLook(string VisualId, int Level, int Width)
{
    /// <summary>Footprints are as high as terraces have cells: so buildings always stand on the sand.</summary>
    public const int Height = ReefArea.Rows;

    /// <summary>It only stands there: nothing is built around it, and it knows no states.</summary>
    public bool IsDecoration { get; init; }

    /// <summary>The covered cells, seen from the building's own cell: it is in the lowest row, in the middle or left of it.</summary>
    public IEnumerable<(int X, int Y)> Footprint =>
        from y in Enumerable.Range(0, Height) from x in Enumerable.Range(-(Width - 1) / 2, Width) select (x, y);

    /// <summary>From the middle of its own cell to the middle of the footprint, in cells.</summary>
    internal float MiddleX => Width % 2 == 0 ? 0.5f : 0;

    internal Action<BuildingSketch, int> Draw { get; init; } = static (_, _) => { };
}
