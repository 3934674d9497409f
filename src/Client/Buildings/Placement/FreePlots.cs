using System.Numerics;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Finds room for what the player has chosen in the shop.</summary>
public static class FreePlots
{
    /// <summary>
    /// Leads the camera to the nearest place where a building fits, unless it fits in the middle of the view, where it begins. A
    /// decoration begins where the player taps next, so that any place in view will do.
    /// </summary>
    public static void Show(AppFacade facade, BuildingData building)
    {
        if (facade.GetManager<CameraManager>(ManagerName.CameraManager)?.VillageFreeController is not VillageFreeCamera view
            || facade.GetManager<LogicTerrainManager>(ManagerName.LogicTerrain) is not { } terrain)
        {
            return;
        }

        bool isDecoration = building.Type == (int)BuildingType.DECORATION;
        List<DecorationData> planted = isDecoration ? Client.DataManager.Buildings!.GetAllDecorations() : [];
        List<GridPos> places = [.. terrain.FindRoom(building).Except(planted.Select(static decoration => decoration.gridPos))];
        GridPos middle = terrain.GetGridByScreenPos(view.camera.PixelSize / 2);
        if (places.Count > 0 && !places.Exists(isDecoration ? IsInView : IsInMiddle))
        {
            GridPos nearest = places.MinBy(place => Vector2.Distance(new(place.x, place.y), new(middle.x, middle.y)));
            view.JumpTo(VillageCameraArea.PointAt((nearest.y + 1) * ReefPlan.CellSize) with { X = nearest.x * ReefPlan.CellSize });
        }

        bool IsInView(GridPos place) => VillageView.Shows(view.camera, ReefPlan.PlaceOf(place.x, place.y));

        bool IsInMiddle(GridPos place) => place.x == middle.x && place.y <= middle.y && middle.y < place.y + ReefPlan.RowHeight;
    }
}
