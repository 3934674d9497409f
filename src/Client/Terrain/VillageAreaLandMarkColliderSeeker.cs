using System.Numerics;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Which cells of the village can ever carry a building. It finds them by probing the scene, cell by cell.</summary>
/// <remarks>Ground can, land marks cannot, nor can a pocket that ground and land marks shut in.</remarks>
public sealed class VillageAreaLandMarkColliderSeeker
{
    /// <summary>With nothing in so many cells in one direction, a cell lies in the open.</summary>
    private const int ClearSteps = 10;

    private static readonly GridPos[] GridNearByDirections = [new(0, 1), new(0, -1), new(-1, 0), new(1, 0)];

    private readonly Dictionary<GridPos, VillageAreaLandMarkBlockGrid> byCell = [];

    /// <summary>The cells to probe: from the left up to before the right, from the top down to before the bottom.</summary>
    public (int Left, int Top, int Right, int Bottom) ScanRange { get; init; } = (-6, ReefArea.Rows, 7, -ReefPlan.RowCount * ReefPlan.RowHeight);

    public IReadOnlyCollection<VillageAreaLandMarkBlockGrid> Grids => byCell.Values;

    private IEnumerable<GridPos> ScannedCells =>
        from down in Enumerable.Range(0, ScanRange.Top - ScanRange.Bottom)
        from x in Enumerable.Range(ScanRange.Left, ScanRange.Right - ScanRange.Left)
        select new GridPos(x, ScanRange.Top - down);

    /// <summary>Where a marker lies on a cell: just before the buildings.</summary>
    public static Vector3 MarkerPlace(GridPos cell, float nearer) => ReefPlan.PlaceOf(cell.x, cell.y) - new Vector3(0, 0, nearer);

    public VillageAreaLandMarkBlockGrid? Find(GridPos cell) => byCell.TryGetValue(cell, out VillageAreaLandMarkBlockGrid grid) ? grid : null;

    /// <summary>Forgets all cells and finds them anew.</summary>
    public void Record(Func<GridPos, VillageAreaGridColliderSeekMark> probe)
    {
        byCell.Clear();
        foreach (GridPos cell in ScannedCells)
        {
            if (probe(cell) is var mark && (mark.IsOnLandMark || mark.IsOnMountain))
            {
                byCell[cell] = new VillageAreaLandMarkBlockGrid(mark.IsOnLandMark, cell, mark.IsOnLandMark ? 0 : mark.AreaIdex);
            }
        }

        // Pockets are entered afterwards, or one that is filled would shut the next one in.
        HashSet<GridPos> filledGrids = [];
        foreach (GridPos cell in ScannedCells.Where(cell => !IsGridInRedord(cell) && !filledGrids.Contains(cell)))
        {
            if (IsGridInClosedEmptyArea(cell, out HashSet<GridPos> pocket))
            {
                filledGrids.UnionWith(pocket);
            }
        }

        foreach (GridPos cell in filledGrids)
        {
            byCell[cell] = new VillageAreaLandMarkBlockGrid(UnavailableForBuild: true, cell, 0);
        }
    }

    private bool IsGridInClosedEmptyArea(GridPos start, out HashSet<GridPos> closeArea)
    {
        closeArea = [start];
        Queue<GridPos> waiting = new([start]);
        while (waiting.TryDequeue(out GridPos cell))
        {
            if (!ScanNearGridIsClosed(cell))
            {
                return false;
            }

            foreach (GridPos neighbour in GridNearByDirections.Select(way => cell + way).Where(near => !IsGridInRedord(near)).Where(closeArea.Add))
            {
                waiting.Enqueue(neighbour);
            }
        }

        return true;
    }

    private bool ScanNearGridIsClosed(GridPos cell) => !Array.Exists(GridNearByDirections, way => IsDirectAllClear(cell, way));

    private bool IsDirectAllClear(GridPos cell, GridPos way) =>
        !Enumerable.Range(0, ClearSteps + 1).Any(step => IsGridInRedord(new GridPos(cell.x + (way.x * step), cell.y + (way.y * step))));

    private bool IsGridInRedord(GridPos cell) => byCell.ContainsKey(cell);
}

/// <param name="AreaIndex">0 for a cell that never carries a building.</param>
public readonly record struct VillageAreaLandMarkBlockGrid(bool UnavailableForBuild, GridPos GridePosition, int AreaIndex);
