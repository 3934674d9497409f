using System.Collections.Concurrent;
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A finished building: lit meshes in the space of its object, ready to be shown and copied.</summary>
/// <param name="Lamps">In the space of its object.</param>
internal sealed record BuildingModel(
    MeshData Body, IReadOnlyList<BuildingModel.Part> Parts, IReadOnlyList<ModelLamp> Lamps, IReadOnlyList<Vector3> Vents)
{
    private static readonly Vector3 TowardsSun = new(-0.5f, 0.75f, 0.62f);
    private static readonly ConcurrentDictionary<string, Lazy<BuildingModel>> Known = new(StringComparer.Ordinal);

    /// <summary>The model of a look: drawn and lit when first asked for, which takes some hundredths of a second.</summary>
    public static BuildingModel Of(BuildingLook look) => Known.GetOrAdd(look.VisualId, _ => new Lazy<BuildingModel>(() => Make(look))).Value;

    private static BuildingModel Make(BuildingLook look)
    {
        BuildingSketch sketch = new();
        look.Draw(sketch, look.Level);
        MeshData body = sketch.Body.Done();
        List<ModelLamp> lamps = [.. sketch.Body.Lamps];

        LightBaker baker = new(new Bounds(new Vector3(-5, -0.6f, -3), new Vector3(5, 6, 3.5f)), TowardsSun, 0.15f);
        baker.Lamps.AddRange(lamps.Select(lamp => lamp.Light));
        baker.AddCaster(body);
        baker.AddCaster(Ground());
        baker.Bake(body);

        // Drawn as seen, with z towards the viewer; the object's front is its z axis, which puts its right to our left.
        Matrix4x4 toObject = Matrix4x4.CreateTranslation(look.MiddleX, -0.5f, 0) * Matrix4x4.CreateScale(-1, 1, 1) * Matrix4x4.CreateScale(ReefPlan.CellSize);
        return new BuildingModel(
            Convert(body, toObject),
            [.. sketch.Parts.Select(part => Finish(part, baker, toObject))],
            [.. lamps.Select(lamp => lamp with { Position = Vector3.Transform(lamp.Position, toObject), Reach = lamp.Reach * ReefPlan.CellSize })],
            [.. sketch.Vents.Select(vent => Vector3.Transform(vent, toObject))]);
    }

    private static Part Finish(BuildingPart part, LightBaker baker, Matrix4x4 toObject)
    {
        // Lit where it stands, then kept around its own middle.
        MeshData placed = new();
        placed.Append(part.Pen.Done(), Matrix4x4.CreateTranslation(part.Place));
        baker.Bake(placed);
        Matrix4x4 back = Matrix4x4.CreateTranslation(-part.Place) * Matrix4x4.CreateScale(-1, 1, 1) * Matrix4x4.CreateScale(ReefPlan.CellSize);
        return new Part(part.Name, part.Motion, part.Phase, Vector3.Transform(part.Place, toObject), Convert(placed, back));
    }

    private static MeshData Convert(MeshData seen, Matrix4x4 toObject)
    {
        MeshData mesh = new();
        mesh.Append(seen, toObject);
        Vector3 viewDirection = new(0, -0.19f, -1);
        return MeshOrder.NearFirst(MeshOrder.WithoutBacks(mesh, viewDirection, 28), viewDirection, ReefPlan.CellSize);
    }

    private static MeshData Ground()
    {
        ShapePen pen = new();
        pen.Sheet(1, 1, (u, v) => new Vector3((u * 10) - 5, -0.1f, 3 - (v * 6)));
        return pen.Mesh;
    }

    /// <param name="Place">Its middle, in the space of the building's object.</param>
    internal sealed record Part(string Name, PartMotion Motion, float Phase, Vector3 Place, MeshData Mesh);
}
