using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Gives a building the box in which it is touched: as wide as its footprint, and no higher than its roof. Its lock gets a smaller one.</summary>
internal static class BuildingColliders
{
    /// <summary>The lower edge of the footprint, in cells from the middle of the lowest row.</summary>
    private const float Floor = -0.5f;

    private const float Thickness = 2;

    /// <returns>The box.</returns>
    public static BoxCollider Fit(SceneObject building, string visualId)
    {
        BuildingLook look = BuildingCatalog.Find(visualId)!;
        float highest = BuildingLook.Height + Floor;
        float roof = building.FindChild("Core/Body")?.GetScript<MeshRenderer>()?.Mesh is { } body
            ? MathF.Min(body.Bounds.Max.Y / ReefPlan.CellSize, highest)
            : highest;
        float middle = look.Width % 2 == 0 ? -0.5f : 0;
        BoxCollider box = building.AddScript<BoxCollider>();
        box.Size = new Vector3(look.Width, roof - Floor, Thickness) * ReefPlan.CellSize;
        box.Center = new Vector3(middle, (roof + Floor) / 2, 0) * ReefPlan.CellSize;
        building.FindChild("Lock")?.AddScript<BoxCollider>(heap =>
            (heap.Center, heap.Size) = (new Vector3(middle, 0.25f, 0) * ReefPlan.CellSize, new Vector3(2.4f, 1.5f, Thickness) * ReefPlan.CellSize));
        return box;
    }
}
