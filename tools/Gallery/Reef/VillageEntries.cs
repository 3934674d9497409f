/*
 * Builds the upper village straight from the art, without a running game. Open sets the light,
 * creates the reef, puts buildings on those spots whose area is open, and passes the new camera to
 * Equip. The classes derived here vary the light, the number of open areas and the height of the
 * view. Equip does nothing by itself; it is the place for entries that move the camera.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT.Gallery.Reef;

/// <summary>The upper village as a player sees it who has built everything.</summary>
public abstract class VillageEntry : GalleryEntry
{
    protected abstract LightSetting Light { get; }

    /// <summary>
    /// Used twice in Open, for the reef itself and for the choice of buildings, so that no building
    /// stands in a closed area.
    /// </summary>
    protected virtual int OpenAreas => 7;

    /// <summary>Where the camera looks, in cells.</summary>
    protected virtual float Height => -6.4f;

    public override void Open(GameEngine engine)
    {
        engine.Part<DrawingWorld>().Light = Light;
        VillageReef reef = new SceneObject("Reef").AddScript<VillageReef>(script => script.OpenAreas = OpenAreas);
        BuildingWorkshop workshop = engine.Part<BuildingWorkshop>();
        BuildingSpot[] spots =
        [
            new("Partyship_Lv01", 0, 0), new("Library_Lv01", -4, -5), new("IAPshop_Lv01", 3, -5),
            new("BreedingRoom_Lv01", -4, -10), new("ClanBuilding_Lv01", 3, -10), new("Arena_Lv01", 0, -15),
        ];
        // A spot outside all areas gives null, and a comparison with null is false, so it is
        // dropped just like a spot in an area with a higher id than OpenAreas.
        spots = [.. spots.Where(spot => ReefPlan.AreaAt(spot.X, spot.Y)?.Id <= OpenAreas)];
        // The reef gets the filtered list, the same one that the loop uses, so both agree on where
        // buildings stand.
        reef.SetBuildings(spots);
        foreach (BuildingSpot spot in spots)
        {
            // Each building is turned by half a circle about the vertical axis.
            workshop.Make(spot.VisualId)!.Copy(null, ReefPlan.PlaceOf(spot.X, spot.Y), Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI));
        }

        // Comes last, so an override of Equip finds reef and buildings already in the scene.
        Equip(VillageView.AddCamera(engine, Height));
    }

    /// <summary>Gives the camera something to do.</summary>
    protected virtual void Equip(Camera camera)
    {
    }
}

public sealed class VillageDay : VillageEntry
{
    public override string Name => "village";

    public override string Summary => "Reef, buildings and small life by day.";

    protected override LightSetting Light => VillageLight.Day;
}

/// <summary>The same village when its lamps are lit.</summary>
public sealed class VillageNight : VillageEntry
{
    public override string Name => "village-night";

    public override string Summary => "The village at night: lamps, windows, glowing coral.";

    protected override LightSetting Light => VillageLight.Night;
}

public sealed class VillageMorning : VillageEntry
{
    public override string Name => "village-morning";

    public override string Summary => "The village in the first light.";

    protected override LightSetting Light => VillageLight.Morning;
}

public sealed class VillageNightfall : VillageEntry
{
    public override string Name => "village-nightfall";

    public override string Summary => "The village when the sun goes.";

    protected override LightSetting Light => VillageLight.Nightfall;
}

/// <summary>The reef where only the strongest players have been.</summary>
public sealed class VillageDeep : VillageEntry
{
    public override string Name => "village-deep";

    public override string Summary => "The lowest terraces, all open.";

    protected override LightSetting Light => VillageLight.Day;

    /// <summary>
    /// Taken from the plan, so this entry follows when areas are added.
    /// </summary>
    protected override int OpenAreas => ReefPlan.Areas.Count;

    /// <summary>
    /// Far below the buildings, whose lowest spot is at -15.
    /// </summary>
    protected override float Height => -76;
}

/// <summary>What a new player sees: one terrace is open.</summary>
public sealed class VillageClosed : VillageEntry
{
    public override string Name => "village-closed";

    public override string Summary => "The reef with three areas open; the others lie in the dark.";

    protected override LightSetting Light => VillageLight.Day;

    /// <summary>
    /// Spots in areas with an id above 3 lose their buildings as well.
    /// </summary>
    protected override int OpenAreas => 3;
}
