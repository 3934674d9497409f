using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Gives a building the box in which it is touched: its footprint, and the bubble over its roof.</summary>
internal static class BuildingColliders
{
    private const float Share = 1.05f;
    private const float Thickness = 2;

    /// <summary>Effects are made for buildings of so many cells.</summary>
    private const float UsualWidth = 4;

    /// <summary>Lets an effect cover a building of any width.</summary>
    public static void Fit(SceneObject effect, BoxCollider box) =>
        effect.Transform.LocalScale = new Vector3(box.Size.X / (UsualWidth * ReefPlan.CellSize), 1, 1);

    public static void Fit(SceneObject building, string visualId)
    {
        BuildingLook look = BuildingCatalog.Find(visualId)!;
        float height = BuildingLook.Height * Share;
        float middle = look.Width % 2 == 0 ? -0.5f : 0;
        BoxCollider box = building.AddScript<BoxCollider>();
        box.Size = new Vector3(look.Width, height, Thickness) * ReefPlan.CellSize;
        box.Center = new Vector3(middle, (height / 2) - 0.5f, 0) * ReefPlan.CellSize;
    }
}
