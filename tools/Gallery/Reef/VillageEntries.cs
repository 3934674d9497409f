using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT.Gallery.Reef;

/// <summary>The upper village as a player sees it who has built everything.</summary>
public sealed class VillageDay : GalleryEntry
{
    public override string Name => "village";

    public override string Summary => "Reef, buildings and small life by day.";

    public override void Open(GameEngine engine)
    {
        engine.Part<DrawingWorld>().Light = VillageLight.Day;
        VillageReef reef = new SceneObject("Reef").AddScript<VillageReef>(script => script.OpenAreas = 7);
        BuildingWorkshop workshop = engine.Part<BuildingWorkshop>();
        BuildingSpot[] spots =
        [
            new("Partyship_Lv01", 0, 0), new("Library_Lv01", -4, -5), new("IAPshop_Lv01", 3, -5),
            new("BreedingRoom_Lv01", -4, -10), new("ClanBuilding_Lv01", 3, -10), new("Arena_Lv01", 0, -15),
        ];
        reef.SetBuildings(spots);
        foreach (BuildingSpot spot in spots)
        {
            workshop.Make(spot.VisualId)!.Copy(null, ReefPlan.PlaceOf(spot.X, spot.Y), Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI));
        }

        VillageView.AddCamera(engine);
    }
}
