using System.Numerics;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Which cells of the village can ever carry a building.</summary>
/// <remarks>It follows from the plan of the reef: all cells above a terrace can, the rock between two terraces of a row cannot.</remarks>
public sealed class VillageAreaLandMarkColliderSeeker
{
    private readonly Dictionary<GridPos, VillageAreaLandMarkBlockGrid> byCell;

    public VillageAreaLandMarkColliderSeeker()
    {
        Grids =
        [
            .. from row in ReefPlan.Areas.GroupBy(static area => area.Row)
               let first = row.Min(static area => area.FirstColumn)
               let end = row.Max(static area => area.FirstColumn + area.Columns)
               from y in Enumerable.Range(row.First().FirstRow, ReefArea.Rows)
               from x in Enumerable.Range(first, end - first)
               let area = row.FirstOrDefault(area => area.Contains(x, y))
               select new VillageAreaLandMarkBlockGrid(area is null, new GridPos(x, y), area?.Id ?? 0),
        ];
        byCell = Grids.ToDictionary(static grid => grid.GridePosition);
    }

    public IReadOnlyList<VillageAreaLandMarkBlockGrid> Grids { get; }

    public VillageAreaLandMarkBlockGrid? Find(GridPos cell) =>
        byCell.TryGetValue(cell, out VillageAreaLandMarkBlockGrid grid) ? grid : null;

    /// <summary>Where a marker lies on a cell: just before the buildings.</summary>
    public static Vector3 MarkerPlace(GridPos cell, float nearer) => ReefPlan.PlaceOf(cell.x, cell.y) - new Vector3(0, 0, nearer);
}

/// <param name="AreaIndex">0 for a cell that never carries a building.</param>
public readonly record struct VillageAreaLandMarkBlockGrid(bool UnavailableForBuild, GridPos GridePosition, int AreaIndex);
