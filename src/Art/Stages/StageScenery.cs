using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The scenery of a close-up: a set with its lamps, dust and bubbles. Its camera looks along the z axis.</summary>
/// <remarks>The set is drawn by a worker thread and shows itself a moment later.</remarks>
public abstract class StageScenery : Script
{
    private protected abstract LitScenery Set { get; }

    protected override void OnCreated()
    {
        Mesh mesh = new(new MeshData());
        SceneObject.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (mesh, new Material(Shaders.Scenery)));
        Material sparkle = new(Shaders.Sparkle);
        LampHalos halos = SceneObject.AddScript<LampHalos>(script => script.SharedMaterial = sparkle);
        SceneObject.AddScript<Motes>(motes => (motes.SharedMaterial, motes.Count, motes.Space) = (sparkle, 70, new Vector3(9, 9, 9)));
        SceneObject.AddScript<Bubbles>(bubbles => (bubbles.SharedMaterial, bubbles.Size) = (sparkle, 0.08f))
            .Springs.AddRange([new Vector3(-1.9f, -2.6f, -1), new Vector3(1.95f, -2.6f, -1)]);

        Engine.Work.Run(this, () => Set, set =>
        {
            mesh.Changed(set.Mesh);
            halos.Lamps.AddRange(set.Lamps);
        });
    }
}
