using System.Numerics;
using Vantor;
using ZOLT.Art;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The village's grid: turns places into cells and back, and knows what stands on which cell.</summary>
[ManagerKey(ManagerName.LogicTerrain)]
public sealed class LogicTerrainManager : Manager
{
    /// <summary>The plane through the fronts of all terraces: z = Lean × y + Depth.</summary>
    private const float Depth = -8;

    private readonly SortedDictionary<int, LogicTerrain> terrains = [];
    private readonly Dictionary<GridPos, SceneObject> buildings = [];
    private VillageAreaLandMarkColliderSeeker? seeker;

    /// <summary>The cells are probed when they are first asked for: by then the ground and its land marks stand.</summary>
    public VillageAreaLandMarkColliderSeeker ColliderSeeker
    {
        get
        {
            if (seeker is null)
            {
                seeker = new VillageAreaLandMarkColliderSeeker();
                seeker.Record(cell => VillageAreaGridColliderSeekMark.Probe(Engine.Part<ColliderWorld>(), cell));
            }

            return seeker;
        }
    }

    /// <summary>The objects on the grid, one entry for each cell that they cover.</summary>
    public List<SceneObject> Buildings => [.. buildings.Values];

    /// <summary>The cells that they cover, those on closed terraces too.</summary>
    public IReadOnlyCollection<GridPos> BuiltCells => buildings.Keys;

    /// <summary>Models look along their z axis; everything in the village looks at the player.</summary>
    public static Quaternion GetRotation() => Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);

    public static GridPos GetGridByWorldPosition(Vector3 place) => new(
        (int)MathF.Floor((place.X / ReefPlan.CellSize) + 0.5f), (int)MathF.Floor((place.Y / ReefPlan.CellSize) + 0.5f));

    /// <summary>Where something on a cell stands.</summary>
    public static Vector3 GetViewWorldPositionByGrid(GridPos cell) => ReefPlan.PlaceOf(cell.x, cell.y);

    /// <summary>Where a building stands: before everything that its cells lie on.</summary>
    public static Vector3 GetBuildingViewPosition(GridPos gridCenter, IEnumerable<MoveGridInfo> grids)
    {
        Vector3 place = GetViewWorldPositionByGrid(gridCenter);
        return place with { Z = grids.Select(static cell => GetViewWorldPositionByGrid(cell.pos).Z).Append(place.Z).Min() };
    }

    /// <summary>Begins anew; areas and buildings answer by taking their places.</summary>
    public void InitGrid()
    {
        terrains.Clear();
        buildings.Clear();
        facade.SendMessageCommand(NotiConst.INIT_CONSTRUCTED_BUILDING, DataManager.Buildings);
    }

    /// <summary>The cell where the line of sight through a point of the screen meets the terraces.</summary>
    public GridPos GetGridByScreenPos(Vector2 point)
    {
        if (CameraManager?.VillageCamera.OrNull() is not { } camera)
        {
            return GridPos.NullValue;
        }

        Ray ray = camera.ScreenRay(point);
        float approach = ray.Direction.Z - (ReefPlan.Lean * ray.Direction.Y);
        float distance = ((ReefPlan.Lean * ray.Origin.Y) + Depth - ray.Origin.Z) / approach;
        return GetGridByWorldPosition(ray.At(distance));
    }

    /// <summary>Whether a building may stand on a cell: it is free and lies on an open terrace.</summary>
    public bool CanBuild(GridPos cell) => !HasBuilding(cell) && IsOpen(cell);

    /// <summary>Whether a cell lies on a terrace that the player has opened.</summary>
    public bool IsOpen(GridPos cell) =>
        ColliderSeeker.Find(cell) is { UnavailableForBuild: false } grid
        && terrains.GetValueOrDefault(grid.AreaIndex)?.UnlockState == AreaManager.AreaViewState.UNLOCKED;

    /// <summary>Where a building could stand, terrace by terrace.</summary>
    public IEnumerable<GridPos> FindRoom(BuildingData building) =>
        from area in ReefPlan.Areas
        from column in Enumerable.Range(area.FirstColumn, area.Columns)
        let place = new GridPos(column, area.FirstRow)
        where BuildingManager!.FootprintOf(building).All(offset => CanBuild(place + offset))
        select place;

    public bool HasBuilding(GridPos cell) => buildings.ContainsKey(cell);

    public SceneObject? GetBuildingObj(GridPos cell) => buildings.GetValueOrDefault(cell);

    public void AddBuilding(BuildingData building, SceneObject buildingObj)
    {
        foreach (GridPos cell in CellsOf(building))
        {
            buildings[cell] = buildingObj;
        }
    }

    public void RemoveBuilding(BuildingData building)
    {
        foreach (GridPos cell in CellsOf(building))
        {
            buildings.Remove(cell);
        }
    }

    public void RemoveBuilding(SceneObject buildingObj)
    {
        foreach (GridPos cell in buildings.Where(entry => entry.Value == buildingObj).Select(static entry => entry.Key).ToArray())
        {
            buildings.Remove(cell);
        }
    }

    public void RegisterTerrain(int id, LogicTerrain terrain) => terrains[id] = terrain;

    /// <summary>The area that the player can open next; null when all are open.</summary>
    public LogicTerrain? GetNextUnlockLogicTerrain() =>
        terrains.Values.FirstOrDefault(static terrain => terrain.UnlockState == AreaManager.AreaViewState.UNLOCK_NEXT);

    private IEnumerable<GridPos> CellsOf(BuildingData building)
    {
        GridPos own = building.Position.ToGridPos();
        return (BuildingManager?.FootprintOf(building) ?? []).Select(offset => own + offset);
    }
}
