/*
 * Lays out models in a grid facing a camera that is fitted to it, and lists the buildings to show
 * that way. A BuildingSheet turns its names into templates through BuildingWorkshop and passes
 * them to ModelSheet.Build, so a new page needs little more than a name and a list. BuildingStates
 * makes its own templates instead, one for each state of a building. ModelSheet also sets the
 * light of the engine's DrawingWorld, so it governs the whole scene.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT.Gallery.Buildings;

/// <summary>Models in rows before open water.</summary>
internal static class ModelSheet
{
    /// <param name="columns">How many stand side by side.</param>
    /// <param name="cell">Width and height that each one gets.</param>
    public static void Build(
        GameEngine engine, IReadOnlyList<Template?> models, int columns, Vector2 cell, float turn = 180, float lift = 0, float tilt = VillageView.Tilt)
    {
        engine.Part<DrawingWorld>().Light = VillageLight.Day with { Fog = FogSetting.None };
        // Rounds up, so a last row that is only partly filled still counts: 9 models in 2 columns
        // give 5 rows.
        int rows = (models.Count + columns - 1) / columns;
        for (int i = 0; i < models.Count; i++)
        {
            // Centres the grid on the origin and fills it row by row from the top. With 21 models
            // in 3 columns of 19 by 14.6, the first stands at x = -19, y = 43.8. A null model
            // leaves its cell empty.
            Vector3 place = new((i % columns - ((columns - 1) / 2f)) * cell.X, ((rows - 1) / 2f - (i / columns)) * cell.Y + lift, 0);
            models[i]?.Copy(null, place, Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(turn)));
        }

        SceneObject eye = new("Camera");
        float distance = 400;
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(tilt));
        eye.Transform.Position = new Vector3(0, sin, -cos) * distance;
        eye.Transform.LookAt(Vector3.Zero);
        // Half the height that the camera must see at the origin. The width is converted by
        // 1280/720, the shape of an upright window, and the larger need wins. For 7 rows of 14.6
        // and 3 columns of 19 that is 51.1 against 50.7, which at distance 400 gives an angle of
        // about 14.6 degrees.
        float half = MathF.Max(rows * cell.Y / 2, columns * cell.X / 2 * 1280 / 720f);
        eye.AddScript<Camera>(camera => (camera.FieldOfView, camera.Far) = (2 * float.RadiansToDegrees(MathF.Atan(half / distance)), 2000));
    }
}

/// <summary>All looks of buildings, a page of them at a time.</summary>
public abstract class BuildingSheet : GalleryEntry
{
    protected abstract IEnumerable<string> Names { get; }

    protected virtual int Columns => 2;

    /// <summary>
    /// Cuts off the level and drops repeats, so GoldMine_Lv01 and GoldMine_Lv03 count as one of the
    /// four names.
    /// </summary>
    public override string Summary => "Buildings: " + string.Join(", ", Names.Select(name => name.Split('_')[0]).Distinct().Take(4)) + " …";

    public override void Open(GameEngine engine)
    {
        BuildingWorkshop workshop = engine.Part<BuildingWorkshop>();
        ModelSheet.Build(engine, [.. Names.Select(workshop.Make)], Columns, new Vector2(5.4f, 5) * ReefPlan.CellSize, lift: -8);
    }
}

public sealed class MainBuildings : BuildingSheet
{
    public override string Name => "buildings";

    protected override IEnumerable<string> Names =>
        ["BreedingRoom_Lv01", "SocialBreedingRoom_Lv01", "DeluxeBreedingRoom_Lv01", "ClanBuilding_Lv01", "IAPshop_Lv01", "Library_Lv01", "QuestBuilding_Lv01",
            "FeedingBuilding_Lv01"];
}

public sealed class WideBuildings : BuildingSheet
{
    public override string Name => "buildings-trade";

    protected override IEnumerable<string> Names =>
        ["SocialTrainingRoom_Lv01", "DeluxeTrainingRoom_Lv01", "FishMarket_Lv01", "Clanshop_Lv01", "Storage_Lv01", "Storage_Lv10", "GiantStorage_Lv01",
            "GiantStorage_Lv05", "SharkShop_Lv01"];
}

public sealed class WorkshopBuildings : BuildingSheet
{
    public override string Name => "buildings-workshops";

    protected override IEnumerable<string> Names =>
        ["GoldMine_Lv01", "GoldMine_Lv03", "MaterialRoom_Lv01", "MaterialRoom_Lv03", "DecoCoral_Lv01", "DecoAnemone_Lv01", "DecoWeed_Lv01", "DecoClam_Lv01",
            "DecoJugs_Lv01", "DecoLantern_Lv01", "DecoAnchor_Lv01", "DecoHelmet_Lv01", "DecoWheel_Lv01", "DecoShark_Lv01", BuildingCatalog.GoldLoad];
}

public sealed class FarmBuildings : BuildingSheet
{
    public override string Name => "buildings-farms";

    protected override int Columns => 3;

    /// <summary>
    /// Three looks for each food fill one row of the three columns, so five foods give five rows.
    /// </summary>
    protected override IEnumerable<string> Names => new[] { "Clownfish", "Lobster", "Cowfish", "Octopus", "Tuna" }
        .SelectMany(food => new[] { $"Food{food}_Lv01", $"Food{food}_Lv05", $"Food{food}Deluxe_Lv03" });
}

/// <summary>What surrounds a building while it is worked on, and when it waits for the player.</summary>
public sealed class BuildingStates : GalleryEntry
{
    private static readonly string[] States = ["Idle", "Busy", "Upgrading", "Done"];

    public override string Name => "building-states";

    public override string Summary => "Buildings idle, busy, upgrading and done.";

    public override void Open(GameEngine engine)
    {
        BuildingWorkshop workshop = engine.Part<BuildingWorkshop>();
        // The states are the outer loop and there are two looks, so with two columns each row
        // shows one state.
        Template?[] models = [.. States.SelectMany(state => new[] { "Library_Lv01", "IAPshop_Lv01" }.Select(look => In(state, workshop.Make(look)!)))];
        ModelSheet.Build(engine, models, 2, new Vector2(5.4f, 5.4f) * ReefPlan.CellSize, lift: -9);
    }

    /// <summary>
    /// Makes a template of the building with just one state's child switched on. The building needs
    /// a child for each name in States, since a missing one fails here. The working copy is
    /// destroyed once the template is taken, which leaves only the sheet's own copies to be seen.
    /// </summary>
    private static Template In(string state, Template building)
    {
        SceneObject copy = building.Copy();
        foreach (string name in States)
        {
            copy.FindChild(name)!.Active = name == state;
        }

        Template result = Template.From(copy);
        copy.Destroy();
        return result;
    }
}
