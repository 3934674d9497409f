using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>What a needle meets that is pushed through the middle of a cell, from the viewer's side into the reef.</summary>
/// <param name="AreaIdex">The area whose ground it met.</param>
public readonly record struct VillageAreaGridColliderSeekMark(bool IsOnMountain, bool IsOnLandMark, int AreaIdex)
{
    private const float NeedleLength = 300;

    public static VillageAreaGridColliderSeekMark Probe(ColliderWorld colliders, GridPos cell)
    {
        Vector3 middle = VillageCameraArea.PointAt(cell.y * ReefPlan.CellSize) with { X = cell.x * ReefPlan.CellSize };
        return colliders.Meet(new Ray(middle - (Vector3.UnitZ * NeedleLength / 2), Vector3.UnitZ), NeedleLength)
            .Aggregate(default(VillageAreaGridColliderSeekMark), static (mark, hit) => mark.CheckCollider(hit.SceneObject));
    }

    private VillageAreaGridColliderSeekMark CheckCollider(SceneObject touched) =>
        touched.GetScript<LogicTerrain>() is { } ground ? this with { IsOnMountain = true, AreaIdex = ground.TerrainID }
        : touched.Parent?.GetScript<MountainLandMarkView>() is not null ? this with { IsOnLandMark = true }
        : this;
}
