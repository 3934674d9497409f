using System.Numerics;
using ZOLT.Art;

namespace ZOLT;

/// <summary>
/// Where large animals swim: along the rock faces between the terraces, above the roofs and below the next floor, so that they
/// never cross a door. From one lane to the next they go round the reef's sides.
/// </summary>
/// <remarks>Lane 0 lies under the uppermost terrace, lane −1 in the open water above it.</remarks>
public sealed class SwimLanes(int openAreas)
{
    public const int Highest = -1;

    /// <summary>World units to each side within which the terraces lie.</summary>
    public const float HalfWidth = 6.2f * ReefPlan.CellSize;

    private const float TurningPlace = 9.5f * ReefPlan.CellSize;
    private const float BelowFloor = 1.15f * ReefPlan.CellSize;
    private const float BeforeHouses = 3.9f * ReefPlan.CellSize;
    private const float AboveRoofs = 5.3f * ReefPlan.CellSize;

    /// <summary>Of all lanes from the highest down. Every swimmer asks for them in every frame.</summary>
    private static readonly Vector3[] Middles = [.. Enumerable.Range(Highest, ReefPlan.RowCount + 1).Select(MiddleOf)];

    /// <summary>The lane under the terrace that was opened last.</summary>
    public int Lowest { get; } = ReefPlan.Area(Math.Clamp(openAreas, 1, ReefPlan.Areas.Count)).Row;

    public static Vector3 PointOn(int lane, float x) => Middles[lane - Highest] with { X = x };

    public int LaneAt(float height)
    {
        int lane = Highest;
        while (lane < Lowest && height < (PointOn(lane, 0).Y + PointOn(lane + 1, 0).Y) / 2)
        {
            lane++;
        }

        return lane;
    }

    /// <summary>The next place on the way to a goal.</summary>
    /// <param name="heading">To which side the animal swims now: it keeps going that way to leave its lane.</param>
    public Vector3 StepTowards(Vector3 from, Vector3 goal, float heading)
    {
        int here = LaneAt(from.Y);
        int there = LaneAt(goal.Y);
        if (here == there)
        {
            return goal;
        }

        bool isOutside = MathF.Abs(from.X) > HalfWidth;
        float side = (isOutside ? from.X : heading) < 0 ? -1 : 1;
        return PointOn(isOutside ? here + Math.Sign(there - here) : here, side * TurningPlace);
    }

    private static Vector3 MiddleOf(int lane)
    {
        ReefArea area = ReefPlan.Areas.First(a => a.Row == Math.Max(lane, 0));
        float floor = area.FirstRow * ReefPlan.CellSize;
        return lane < 0
            ? new Vector3(0, floor + AboveRoofs, area.Depth + ReefPlan.CellSize)
            : new Vector3(0, floor - BelowFloor, area.Depth - BeforeHouses);
    }
}
