/*
 * Builds the model of each distinct look named in the building tables and measures it against the
 * reef's grid. The looks are checked in parallel, and FaultOf returns the first rule that a look
 * breaks, or null. All faults are gathered before the assertion.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Tests.Buildings;

public sealed class BuildingLookTests
{
    [Fact]
    public void EveryLookOfTheDesignTablesStandsOnItsFootprint()
    {
        List<string> gaps = [];
        string[] wanted = [.. new StaticBuildingConfig().Elements.SelectMany(building => building.levels).Select(level => level.visual_id).Distinct()];
        Parallel.ForEach(wanted, visualId =>
        {
            string? gap = BuildingCatalog.Find(visualId) is { } look ? FaultOf(look) : "has no look";
            if (gap is not null)
            {
                // The list is shared by the threads and does not bear adding from several at once.
                lock (gaps)
                {
                    gaps.Add($"{visualId} {gap}");
                }
            }
        });
        // Threads finish in any order, so the faults are sorted for a steady message.
        Assert.True(gaps.Count == 0, string.Join('\n', gaps.Order()));
    }

    private static string? FaultOf(BuildingLook look)
    {
        const float overhang = 0.75f;
        BuildingModel model = BuildingModel.Of(look);
        Bounds bounds = model.Body.ComputeBounds();
        // From here on measures are in cells: a look 3 wide may reach 3.75.
        Vector3 size = bounds.Size / ReefPlan.CellSize;
        int triangles = model.Body.TriangleCount + model.Parts.Sum(part => part.Mesh.TriangleCount);
        // The body's centre is expected at minus MiddleX, where this becomes zero.
        float aside = MathF.Abs((bounds.Center.X / ReefPlan.CellSize) + look.MiddleX);
        return !ReefPlan.Areas.Any(area => area.Columns >= look.Width) ? "fits on no terrace"
            : size.X > look.Width + overhang || aside > overhang ? $"is {size.X:0.0} cells wide, {aside:0.0} beside the middle of {look.Width}"
            : size.Y > BuildingLook.Height + 1.3f ? $"is {size.Y:0.0} cells high"
            : triangles > 16000 ? $"has {triangles} triangles"
            : !model.Parts.Select(part => part.Mesh).Append(model.Body).Any(mesh => mesh.Finishes.Exists(finish => finish.Glow > 0.7f)) ? "has no lit opening"
            : model.Body.Positions.Exists(place => !float.IsFinite(place.LengthSquared())) ? "has points without a place"
            : null;
    }
}
