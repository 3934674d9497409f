using ZOLT.Art;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Says where a building stands, to players whose reef has grown many screens deep.</summary>
public static class BuildingPlace
{
    /// <param name="building">Null gives words that are true of any place.</param>
    public static string Describe(BuildingData? building)
    {
        if (building is null || ReefPlan.AreaAt(building.Position.x, building.Position.y) is not { Row: var above })
        {
            return LumentaLocalization.TryGet("BUILDING_PLACE");
        }

        int lowest = ReefPlan.Area(Math.Clamp(DataManager.PlayerStatus!.UnlockedProgress, 1, ReefPlan.Areas.Count)).Row;
        return LumentaLocalization.TryGet(
            above == 0 ? "BUILDING_PLACE_TOP"
            : above >= lowest ? "BUILDING_PLACE_BOTTOM"
            : (above * 3 / lowest) switch { 0 => "BUILDING_PLACE_HIGH", 1 => "BUILDING_PLACE_MIDDLE", _ => "BUILDING_PLACE_LOW" });
    }

    public static string OfFeedingBay() => Describe(DataManager.Buildings!.GetWithType(BuildingType.FEEDING_ROOM).FirstOrDefault());
}
