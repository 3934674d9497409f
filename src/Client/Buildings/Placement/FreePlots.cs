using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Finds room for a new building. A placement begins in the middle of the screen, so the shop turns the camera there first.</summary>
public static class FreePlots
{
    /// <summary>Brings a place for a building into the middle of the screen. Without room the camera stays where it is.</summary>
    public static void Show(AppFacade facade, BuildingData building)
    {
        if (facade.GetManager<CameraManager>(ManagerName.CameraManager) is { VillageFreeController: VillageFreeCamera free }
            && facade.GetManager<LogicTerrainManager>(ManagerName.LogicTerrain) is { } terrain
            && Find(terrain, building, terrain.GetGridByScreenPos(free.camera.PixelSize / 2)) is { } cell)
        {
            Vector3 point = VillageCameraArea.PointAt((cell.y + 1) * ReefPlan.CellSize);
            free.JumpTo(point with { X = cell.x * ReefPlan.CellSize });
            free.StartRoutine(CentreAfterwards(free));
        }
    }

    /// <summary>A building would fit somewhere on the open terraces.</summary>
    public static bool HasRoom(AppFacade facade, BuildingData building) =>
        facade.GetManager<LogicTerrainManager>(ManagerName.LogicTerrain) is not { } terrain || Find(terrain, building, default) is not null;

    /// <summary>The end of the shortest free stretch of sand that holds the footprint: that leaves the most room for what comes next.</summary>
    /// <param name="near">Of equal stretches the one nearest to this cell is taken.</param>
    public static GridPos? Find(LogicTerrainManager terrain, BuildingData building, GridPos near)
    {
        IReadOnlyList<GridPos> footprint = terrain.BuildingManager!.FootprintOf(building);
        return (
            from area in ReefPlan.Areas
            let places = Enumerable.Range(area.FirstColumn, area.Columns).Select(x => new GridPos(x, area.FirstRow)).Where(Fits).ToList()
            where places.Count > 0
            orderby places.Count, Math.Abs(area.FirstRow - near.y)
            select (GridPos?)places[0]).FirstOrDefault();

        bool Fits(GridPos cell) => footprint.All(offset => terrain.CanBuild(cell + offset));
    }

    /// <summary>The player did not push the reef aside, and should not have to push it back.</summary>
    private static IEnumerator<Wait?> CentreAfterwards(VillageFreeCamera free)
    {
        yield return null;
        yield return Wait.Until(() => free.PutBuilding is not { Editing: true });
        free.FlyTo(free.Engine.Part<VillageMemory>().ViewedPoint with { X = 0 });
    }
}
