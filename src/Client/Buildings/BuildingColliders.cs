using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Gives a building the box in which it is touched: its footprint, and the bubble over its roof. Its lock gets a smaller one.</summary>
internal static class BuildingColliders
{
    private const float Share = 1.05f;
    private const float Thickness = 2;

    /// <returns>The box.</returns>
    public static BoxCollider Fit(SceneObject building, string visualId)
    {
        BuildingLook look = BuildingCatalog.Find(visualId)!;
        float height = BuildingLook.Height * Share;
        float middle = look.Width % 2 == 0 ? -0.5f : 0;
        BoxCollider box = building.AddScript<BoxCollider>();
        box.Size = new Vector3(look.Width, height, Thickness) * ReefPlan.CellSize;
        box.Center = new Vector3(middle, (height / 2) - 0.5f, 0) * ReefPlan.CellSize;
        building.FindChild("Lock")?.AddScript<BoxCollider>(heap =>
            (heap.Center, heap.Size) = (new Vector3(middle, 0.25f, 0) * ReefPlan.CellSize, new Vector3(2.4f, 1.5f, Thickness) * ReefPlan.CellSize));
        return box;
    }
}
