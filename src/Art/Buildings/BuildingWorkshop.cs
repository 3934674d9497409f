using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>
/// Makes templates of buildings. Below the root lie "Core" with the building's "Body"; "Idle", "Busy", "Upgrading", "Done" and "Lock",
/// of which the first is on; and "Location", for effects.
/// </summary>
public sealed class BuildingWorkshop(GameEngine engine)
{
    private readonly Material surface = new(Shaders.Scenery, "Building");
    private readonly Material sparkle = new(Shaders.Sparkle, "Building light");

    /// <summary>Draws buildings ahead on worker threads, so that <see cref="Make"/> has nothing left to wait for.</summary>
    public Task Prepare(params IEnumerable<string> visualIds)
    {
        BuildingLook[] looks = [.. visualIds.Select(BuildingCatalog.Find).OfType<BuildingLook>()
            .SelectMany(look => (IEnumerable<BuildingLook>)
                [look, BuildingCatalog.Scaffold(look.Width), BuildingCatalog.Celebration(look.Width), BuildingCatalog.Lock(look.Width)])];
        return engine.Work.Run(null, () => Parallel.ForEach(looks, PatientThreads.Shared, look => BuildingModel.Of(look)), static _ => { });
    }

    /// <summary>The building of a visual id, or null when there is none. Its front is its z axis.</summary>
    public Template? Make(string visualId)
    {
        if (BuildingCatalog.Find(visualId) is not { } look)
        {
            return null;
        }

        return Template.Make(engine, visualId, root =>
        {
            BuildingModel model = BuildingModel.Of(look);
            Assemble(new SceneObject("Body", new SceneObject("Core", root)), model);
            if (look.IsDecoration)
            {
                return;
            }

            AddBubbles(new SceneObject("Idle", root), model, 3, 0.5f);
            AddBubbles(Asleep("Busy", root), model, 16, 0.8f);
            Assemble(Asleep("Upgrading", root), BuildingModel.Of(BuildingCatalog.Scaffold(look.Width)));
            Assemble(Asleep("Done", root), BuildingModel.Of(BuildingCatalog.Celebration(look.Width)));
            Assemble(Asleep("Lock", root), BuildingModel.Of(BuildingCatalog.Lock(look.Width)));
            new SceneObject("Location", root).Transform.LocalPosition =
                new Vector3(-look.MiddleX, (BuildingLook.Height / 2f) - 0.5f, 0) * ReefPlan.CellSize;
        });
    }

    private static SceneObject Asleep(string name, SceneObject parent) => new(name, parent) { Active = false };

    private void Assemble(SceneObject root, BuildingModel model)
    {
        Show(root, model.Body);
        foreach (BuildingModel.Part part in model.Parts)
        {
            SceneObject moving = new(part.Name, root);
            moving.Transform.LocalPosition = part.Place;
            Show(moving, part.Mesh);
            moving.AddScript<MovingPart>(script => (script.Motion, script.Phase) = (part.Motion, part.Phase));
        }

        // Halos float a little before their lamps, or the lamps would cut them in half.
        new SceneObject("Halos", root).AddScript<LampHalos>(halos =>
        {
            halos.SharedMaterial = sparkle;
            halos.Reach = 5 * ReefPlan.CellSize;
            halos.Lamps.AddRange(model.Lamps.Where(lamp => lamp.Halo > 0)
                .Select(lamp => new BakedLamp(lamp.Position + new Vector3(0, 0, 1.2f), lamp.Color, lamp.Reach * lamp.Halo)));
        });
    }

    private void AddBubbles(SceneObject root, BuildingModel model, int count, float size) => root.AddScript<Bubbles>(bubbles =>
    {
        bubbles.SharedMaterial = sparkle;
        bubbles.Reach = 5 * ReefPlan.CellSize;
        bubbles.PerSpring = count;
        bubbles.Size = size * 0.5f;
        bubbles.Rise = 4 * ReefPlan.CellSize;
        bubbles.Springs.AddRange(model.Vents);
    });

    private void Show(SceneObject holder, MeshData mesh) => holder.AddScript<MeshRenderer>(renderer =>
    {
        renderer.Mesh = new Mesh(mesh, holder.Name);
        renderer.SharedMaterial = surface;
    });
}
