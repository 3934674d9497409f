using System.Numerics;
using Vantor;
using ZOLT.Art;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Finds room to build and to decorate. Both begin in the middle of the screen, so the shop turns the camera there first.</summary>
public static class FreePlots
{
    /// <summary>Cells.</summary>
    private const int SomeSand = 3;

    /// <summary>The menu's buttons stand there.</summary>
    private const float CellsBeside = 1;

    /// <summary>
    /// Brings a place for a building into the middle of the screen, unless one is in sight: the player builds where he looks. Without room
    /// the camera stays where it is too.
    /// </summary>
    public static void Show(AppFacade facade, BuildingData building)
    {
        if (FindView(facade) is ({ } free, { } terrain)
            && !FindPlaces(terrain, building).Any(place => CellsAt(terrain, building, place).All(cell => IsInView(free, cell)))
            && Find(terrain, building, MiddleOfScreen(free, terrain)) is { } best)
        {
            Centre(free, best);
        }
    }

    /// <summary>Turns the camera to the nearest terrace with some sand, unless some is in sight: it stands still while the player decorates.</summary>
    public static void ShowSand(AppFacade facade)
    {
        if (FindView(facade) is not ({ } free, { } terrain))
        {
            return;
        }

        int middle = MiddleOfScreen(free, terrain).y;
        List<List<GridPos>> terraces = [.. ReefPlan.Areas.Select(area => FindSand(terrain, area)).Where(static sand => sand.Count >= SomeSand)];
        if (!terraces.Exists(sand => sand.Count(cell => IsInSight(free, cell)) >= SomeSand)
            && terraces.MinBy(sand => Math.Abs(sand[0].y - middle)) is { } nearest)
        {
            // The reef stays in the middle where all of this sand shows beside it.
            GridPos best = nearest[nearest.Count / 2];
            float columns = free.camera.PixelSize.X * free.UnitsPerPixel / ReefPlan.CellSize;
            int room = Math.Max(0, (int)((columns - nearest.Count) / 2) - 1);
            Centre(free, best with { x = Math.Clamp(0, best.x - room, best.x + room) });
        }
    }

    /// <summary>The text that says where the nearest sand in sight lies, as seen from a cell that has no room.</summary>
    public static string WayToSand(AppFacade facade, GridPos from)
    {
        if (FindView(facade) is not ({ } free, { } terrain))
        {
            return "REEF_DECORATION_PLACE_HINT";
        }

        Vector2 here = ViewOf(free, from) * free.camera.PixelSize;
        Vector2 way = ReefPlan.Areas.SelectMany(area => FindSand(terrain, area)).Where(cell => IsInSight(free, cell))
            .Select(cell => (ViewOf(free, cell) * free.camera.PixelSize) - here).DefaultIfEmpty().MinBy(static way => way.LengthSquared());
        return way switch
        {
            { X: 0, Y: 0 } => "REEF_DECORATION_PLACE_HINT",
            _ when Math.Abs(way.X) > Math.Abs(way.Y) => way.X < 0 ? "REEF_DECORATION_PLACE_LEFT" : "REEF_DECORATION_PLACE_RIGHT",
            _ => way.Y > 0 ? "REEF_DECORATION_PLACE_ABOVE" : "REEF_DECORATION_PLACE_BELOW",
        };
    }

    /// <summary>A building would fit somewhere on the open terraces.</summary>
    public static bool HasRoom(AppFacade facade, BuildingData building) =>
        facade.GetManager<LogicTerrainManager>(ManagerName.LogicTerrain) is not { } terrain || Find(terrain, building, default) is not null;

    /// <summary>The end of the shortest free stretch of sand that holds the footprint: that leaves the most room for what comes next.</summary>
    /// <remarks>Decorations are in nobody's way, but would go: of equal places the one with the fewest is taken.</remarks>
    /// <param name="near">Otherwise the one nearest to this cell is taken.</param>
    public static GridPos? Find(LogicTerrainManager terrain, BuildingData building, GridPos near)
    {
        HashSet<GridPos> decorated = FindDecorated();
        return (
            from places in FindPlaces(terrain, building).GroupBy(static cell => cell.y, static (_, cells) => cells.ToList())
            let end = new[] { places[0], places[^1] }.MinBy(CountDecorations)
            orderby places.Count, CountDecorations(end), Math.Abs(end.y - near.y)
            select (GridPos?)end).FirstOrDefault();

        int CountDecorations(GridPos place) => CellsAt(terrain, building, place).Count(decorated.Contains);
    }

    /// <summary>No other building stands where this one is held, and nothing that the player has planted.</summary>
    public static bool IsUnused(BuildingConstructInfo building) =>
        !building.collisionAll && !building.gridpos.Select(static cell => cell.pos).Any(FindDecorated().Contains);

    /// <summary>The free place that is nearest to the middle of the screen; null without room.</summary>
    /// <remarks>What the player has planted stays wherever the screen shows a place that spares it.</remarks>
    public static GridPos? FindNearMiddle(AppFacade facade, BuildingData building)
    {
        if (FindView(facade) is not ({ } free, { } terrain))
        {
            return null;
        }

        HashSet<GridPos> decorated = FindDecorated();
        return (
            from place in FindPlaces(terrain, building)
            let cells = CellsAt(terrain, building, place).ToList()
            orderby !cells.TrueForAll(cell => IsInView(free, cell)), cells.Count(decorated.Contains),
                Vector2.Distance(ViewOf(free, place) * free.camera.PixelSize, free.camera.PixelSize / 2)
            select (GridPos?)place).FirstOrDefault();
    }

    /// <summary>Where the building could stand, terrace by terrace.</summary>
    private static IEnumerable<GridPos> FindPlaces(LogicTerrainManager terrain, BuildingData building) =>
        from area in ReefPlan.Areas
        from column in Enumerable.Range(area.FirstColumn, area.Columns)
        let place = new GridPos(column, area.FirstRow)
        where CellsAt(terrain, building, place).All(terrain.CanBuild)
        select place;

    private static IEnumerable<GridPos> CellsAt(LogicTerrainManager terrain, BuildingData building, GridPos place) =>
        terrain.BuildingManager!.FootprintOf(building).Select(offset => place + offset);

    private static (VillageFreeCamera Camera, LogicTerrainManager Terrain)? FindView(AppFacade facade) =>
        facade.GetManager<CameraManager>(ManagerName.CameraManager)?.VillageFreeController is VillageFreeCamera free
        && facade.GetManager<LogicTerrainManager>(ManagerName.LogicTerrain) is { } terrain ? (free, terrain) : null;

    private static GridPos MiddleOfScreen(VillageFreeCamera free, LogicTerrainManager terrain) => terrain.GetGridByScreenPos(free.camera.PixelSize / 2);

    private static HashSet<GridPos> FindDecorated() =>
        [.. DataManager.Buildings?.GetAllDecorations().Select(static decoration => decoration.gridPos) ?? []];

    private static List<GridPos> FindSand(LogicTerrainManager terrain, ReefArea area) =>
        [.. Enumerable.Range(area.FirstColumn, area.Columns).Select(x => new GridPos(x, area.FirstRow)).Where(terrain.CanBuild)];

    private static bool IsInView(VillageFreeCamera free, GridPos cell) => ViewOf(free, cell) is { X: > 0 and < 1, Y: > 0 and < 1 };

    /// <summary>The counters and the buttons of the placement cover the rest.</summary>
    private static bool IsInSight(VillageFreeCamera free, GridPos cell) => ViewOf(free, cell) is { X: > 0.05f and < 0.95f, Y: > 0.23f and < 0.88f };

    /// <summary>The place of a cell as shares of the screen.</summary>
    private static Vector2 ViewOf(VillageFreeCamera free, GridPos cell) =>
        free.camera.WorldToScreen(ReefPlan.PlaceOf(cell.x, cell.y)).AsVector2() / free.camera.PixelSize;

    private static void Centre(VillageFreeCamera free, GridPos cell)
    {
        Vector3 point = VillageCameraArea.PointAt((cell.y + 1) * ReefPlan.CellSize);
        free.JumpTo(point with { X = cell.x * ReefPlan.CellSize });
        free.StartRoutine(CentreAfterwards(free));
    }

    /// <summary>The player did not push the reef aside, and should not have to push it back. What has just been built stays in sight.</summary>
    private static IEnumerator<Wait?> CentreAfterwards(VillageFreeCamera free)
    {
        yield return null;
        yield return Wait.Until(() => free.PutBuilding is not { Editing: true });
        free.FlyTo(free.Engine.Part<VillageMemory>().ViewedPoint with { X = FindSide(free) });
    }

    /// <summary>How far from the reef's middle the camera must stay to show the whole of a new building.</summary>
    private static float FindSide(VillageFreeCamera free)
    {
        if (free.PutBuilding?.BuildingConstructInfo is not { } info || info.buildingObj.OrNull() is not { } building)
        {
            return 0;
        }

        float half = free.camera.PixelSize.X * free.UnitsPerPixel / 2;
        float columns = info.gridpos.Max(static cell => cell.pos.x) - info.gridpos.Min(static cell => cell.pos.x) + 1;
        float room = MathF.Max(0, half - ((columns / 2) + CellsBeside) * ReefPlan.CellSize);
        float middle = building.Transform.Position.X;
        return Math.Clamp(0, middle - room, middle + room);
    }
}
