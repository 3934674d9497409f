/*
 * Shows two ways of working with ground cells: tiles laid round buildings, and cells found on a
 * curved surface. Open sets light and camera, then calls Pave for three buildings. After that it
 * makes a hill from a computed mesh and gives it a GridGenerator. Mark runs as a routine on that
 * generator, waits for its result and puts a light over each cell.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT.Gallery.Reef;

/// <summary>Flat ground paved under buildings, and a hill whose cells a generator finds.</summary>
public sealed class GroundEntry : GalleryEntry
{
    public override string Name => "ground";

    public override string Summary => "Paving that joins under buildings, and a light on each cell of a hill.";

    public override void Open(GameEngine engine)
    {
        engine.Part<DrawingWorld>().Light = VillageLight.Day with { Lamps = 1, Caustics = 0.2f };
        SceneObject eye = new("Camera");
        eye.Transform.Position = new Vector3(5, 150, -150);
        eye.Transform.LookAt(new Vector3(5, 0, 30));
        eye.AddScript<Camera>(camera => camera.FieldOfView = 42);
        eye.AddScript<UnderWater>();
        Pave(engine, "Library_Lv01", new Vector3(-15, 0, -25));
        Pave(engine, "IAPshop_Lv01", new Vector3(5, 0, -5));
        Pave(engine, "BreedingRoom_Lv01", new Vector3(25, 0, 15));

        SceneObject hill = Show(Hill());
        hill.Transform.Position = new Vector3(-35, 0, 55);
        GridGenerator grid = hill.AddScript<GridGenerator>(generator => generator.gridUVStep = 0.1f);
        grid.StartRoutine(Mark(grid));
    }

    private static void Pave(GameEngine engine, string building, Vector3 place)
    {
        // Splits 25 cells, from -2 to 2 both ways, into the nine in the middle (true), passed
        // first as the building's own, and the ring of 16 around them (false).
        ILookup<bool, GridPos> cells = (from x in Enumerable.Range(-2, 5) from y in Enumerable.Range(-2, 5) select new GridPos(x, y))
            .ToLookup(static cell => Math.Abs(cell.x) < 2 && Math.Abs(cell.y) < 2);
        MainTileBuilder.Instance.CreateTileSurroundBuilding([.. cells[true]], [.. cells[false]], place);
        // The copy stands 3 above the place that the tiles were given.
        engine.Part<BuildingWorkshop>().Make(building)!.Copy(null, place + new Vector3(0, 3, 0), LogicTerrainManager.GetRotation());
    }

    /// <summary>
    /// Builds a square of 80 by 80 with 17 vertices along each side. The height is 18 times two
    /// sines, so it is 0 along the edges and 18 in the middle.
    /// </summary>
    private static MeshData Hill()
    {
        const int side = 16;
        MeshData mesh = new();
        for (int i = 0; i < (side + 1) * (side + 1); i++)
        {
            // Both divisions inside the vector are on whole numbers and give column and row:
            // vertex 20 is column 3, row 1, which makes uv (0.1875, 0.0625).
            Vector2 uv = new Vector2(i % (side + 1), i / (side + 1)) / side;
            (float sinX, float cosX) = MathF.SinCos(uv.X * MathF.PI);
            (float sinZ, float cosZ) = MathF.SinCos(uv.Y * MathF.PI);
            mesh.Positions.Add(new Vector3(80 * uv.X, 18 * sinX * sinZ, 80 * uv.Y));
            // The factor 0.7 is the steepest slope, 18 * pi / 80, rounded. If the height or the
            // width of the hill changes, it must change too.
            mesh.Normals.Add(Vector3.Normalize(new Vector3(-0.7f * cosX * sinZ, 1, -0.7f * sinX * cosZ)));
            mesh.Uvs.Add(uv);
            mesh.Colors.Add(Color32.FromHex("6a56a4"));
            // A vertex closes the square towards its lower neighbours, i - 1 and i - 17, with i -
            // 18 across. The first row and column have none, which leaves 256 squares.
            if (uv is { X: > 0, Y: > 0 })
            {
                mesh.Indices.AddRange([i, i - 1, i - side - 2, i, i - side - 2, i - side - 1]);
            }
        }

        MeshOrder.TurnFrontsToNormals(mesh);
        return mesh;
    }

    private static IEnumerator<Wait?> Mark(GridGenerator grid)
    {
        // The generator delivers its cells later, so Saved must not be read before this wait is
        // over.
        yield return Wait.Until(() => grid.Saved is not null);
        LampHalos marks = new SceneObject("Cells").AddScript<LampHalos>(halos => (halos.SharedMaterial, halos.Reach) = (new Material(Shaders.Sparkle), 200));
        // Cells refer to their normal by index. Each light is lifted by 2 along that normal, which
        // keeps it off the slope.
        marks.Lamps.AddRange(grid.Saved!.infos.Select(cell => new BakedLamp(cell.pos + (2 * grid.Saved.normals[cell.normalIndex]), new Vector3(2), 6)));
    }

    private static SceneObject Show(MeshData mesh) => new SceneObject("Shape")
        .AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (new Mesh(mesh), new Material(Shaders.Scenery))).SceneObject;
}
