using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Scenery of the party, lit and in world units, seen along the z axis.</summary>
/// <param name="Parts">What moves or changes its colour by itself.</param>
internal sealed record PartyScenery(MeshData Body, IReadOnlyList<BuildingModel.Part> Parts, IReadOnlyList<BakedLamp> Lamps)
{
    // Drawn as seen, in cells and with z towards the viewer; in the world z leads away from the camera.
    private static readonly Matrix4x4 ToWorld = Matrix4x4.CreateScale(ReefPlan.CellSize, ReefPlan.CellSize, -ReefPlan.CellSize);

    /// <param name="space">Where light and shadow are worked out, in cells.</param>
    public static PartyScenery Light(BuildingSketch sketch, Bounds space)
    {
        MeshData body = sketch.Body.Done();
        LightBaker baker = new(space, new Vector3(-0.4f, 0.8f, 0.55f), 0.2f);
        baker.Lamps.AddRange(sketch.Body.Lamps.Select(static lamp => lamp.Light));
        baker.AddCaster(body);
        baker.Bake(body);
        return new PartyScenery(
            MeshOrder.NearFirst(MeshOrder.WithoutBacks(Placed(body, ToWorld), Vector3.UnitZ, 50), Vector3.UnitZ, ReefPlan.CellSize),
            [.. sketch.Parts.Select(Finish)],
            [
                .. sketch.Body.Lamps.Where(static lamp => lamp.Halo > 0).Select(static lamp => new BakedLamp(
                    Vector3.Transform(lamp.Position + new Vector3(0, 0, 0.25f), ToWorld), lamp.Color, lamp.Reach * lamp.Halo * ReefPlan.CellSize)),
            ]);

        BuildingModel.Part Finish(BuildingPart part)
        {
            MeshData lit = Placed(part.Pen.Done(), Matrix4x4.CreateTranslation(part.Place));
            baker.Bake(lit);
            return new(
                part.Name, part.Motion, part.Phase, Vector3.Transform(part.Place, ToWorld), Placed(lit, Matrix4x4.CreateTranslation(-part.Place) * ToWorld));
        }
    }

    /// <returns>The renderers of the parts, in their order.</returns>
    public List<MeshRenderer> ShowUnder(SceneObject root)
    {
        Material surface = new(Shaders.Scenery, root.Name);
        Show(root, Body);
        root.AddScript<LampHalos>(halos => (halos.SharedMaterial, halos.Reach) = (new Material(Shaders.Sparkle), 100)).Lamps.AddRange(Lamps);
        return [.. Parts.Select(part =>
        {
            SceneObject holder = new(part.Name, root);
            holder.Transform.LocalPosition = part.Place;
            return Show(holder, part.Mesh);
        })];

        MeshRenderer Show(SceneObject holder, MeshData mesh) =>
            holder.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (new Mesh(mesh, holder.Name), surface));
    }

    private static MeshData Placed(MeshData mesh, Matrix4x4 place)
    {
        MeshData placed = new();
        placed.Append(mesh, place);
        return placed;
    }
}
