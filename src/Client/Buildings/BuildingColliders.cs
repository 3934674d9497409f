using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>
/// Gives a building the box in which it is touched: no wider than its walls or its footprint, and no higher than its roof. Its lock gets a
/// smaller one.
/// </summary>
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
        float middle = look.Width % 2 == 0 ? -0.5f : 0;
        (float left, float right, float roof) = (middle - (look.Width / 2f), middle + (look.Width / 2f), highest);
        if (building.FindChild("Core/Body") is { } body && body.GetScript<MeshRenderer>()?.Mesh is { } walls)
        {
            // Wheels and flags may reach beyond the walls.
            MeshRenderer[] parts = [.. body.GetScriptsInTree<MeshRenderer>().Where(static part => part.Mesh is not null)];
            left = MathF.Max(left, parts.Min(static part => part.Transform.LocalPosition.X + part.Mesh!.Bounds.Min.X) / ReefPlan.CellSize);
            right = MathF.Min(right, parts.Max(static part => part.Transform.LocalPosition.X + part.Mesh!.Bounds.Max.X) / ReefPlan.CellSize);
            roof = MathF.Min(roof, walls.Bounds.Max.Y / ReefPlan.CellSize);
        }

        BoxCollider box = building.AddScript<BoxCollider>();
        box.Size = new Vector3(right - left, roof - Floor, Thickness) * ReefPlan.CellSize;
        box.Center = new Vector3((left + right) / 2, (roof + Floor) / 2, 0) * ReefPlan.CellSize;
        building.FindChild("Lock")?.AddScript<BoxCollider>(heap =>
            (heap.Center, heap.Size) = (new Vector3(middle, 0.25f, 0) * ReefPlan.CellSize, new Vector3(2.4f, 1.5f, Thickness) * ReefPlan.CellSize));
        return box;
    }
}
