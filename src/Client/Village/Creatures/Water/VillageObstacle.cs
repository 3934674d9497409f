using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>The reef's wall as swimmers feel it: whom a chase leads into the rock turns back to the open water.</summary>
public sealed class VillageObstacle : Script
{
    public const string Tag = "Obstacle";

    /// <summary>So deep that its middle lies straight behind everybody.</summary>
    private const float Thickness = 400;

    private const float Width = 16 * ReefPlan.CellSize;

    protected override void OnCreated()
    {
        float height = ReefPlan.RowCount * ReefPlan.RowHeight * ReefPlan.CellSize * MathF.Sqrt(1 + (ReefPlan.Lean * ReefPlan.Lean));
        SceneObject.Tag = Tag;
        Transform.Rotation = Angles.ToRotation(float.RadiansToDegrees(MathF.Atan(ReefPlan.Lean)), 0, 0);
        Transform.Position = new Vector3(0, -ReefPlan.CellSize, -ReefPlan.CellSize) + (Transform.Forward * (Thickness / 2));
        SceneObject.AddScript<BoxCollider>(wall =>
            (wall.IsTrigger, wall.Center, wall.Size) = (true, new Vector3(0, -height / 2, 0), new Vector3(Width, height, Thickness)));
    }
}
