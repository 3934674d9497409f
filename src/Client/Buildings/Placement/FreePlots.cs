using System.Numerics;
using Vantor;
using ZOLT.Art;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Finds room for what the player has chosen in the shop.</summary>
public static class FreePlots
{
    /// <summary>Leads the camera to the nearest place that is free, unless one is in view.</summary>
    public static void Show(AppFacade facade, BuildingData building)
    {
        if (facade.GetManager<CameraManager>(ManagerName.CameraManager)?.VillageFreeController is not VillageFreeCamera view
            || facade.GetManager<LogicTerrainManager>(ManagerName.LogicTerrain) is not { } terrain)
        {
            return;
        }

        List<GridPos> places = [.. terrain.FindRoom(building)];
        if (places.Count > 0 && !places.Exists(place => IsInView(ViewOf(place))))
        {
            GridPos nearest = places.MinBy(place => Vector2.Distance(ViewOf(place), new Vector2(0.5f)));
            view.JumpTo(VillageCameraArea.PointAt((nearest.y + 1) * ReefPlan.CellSize) with { X = nearest.x * ReefPlan.CellSize });
        }

        Vector2 ViewOf(GridPos place) => view.camera.WorldToScreen(ReefPlan.PlaceOf(place.x, place.y)).AsVector2() / view.camera.PixelSize;
    }

    /// <summary>The counters and the menu's foot cover the rest.</summary>
    /// <param name="place">In shares of the picture.</param>
    private static bool IsInView(Vector2 place) => place is { X: > 0.05f and < 0.95f, Y: > 0.23f and < 0.88f };
}
