using Vantor;

namespace ZOLT.Art;

/// <summary>Shows an island with its land mark. Its z axis leads away from the globe, its front is y.</summary>
/// <remarks>Worker threads draw it; it shows itself a moment later.</remarks>
public sealed class LandmarkIsland : Script
{
    /// <summary>One of <see cref="GlobeArtMaker.LandmarkNames"/>.</summary>
    public string Landmark { get; set; } = "";

    protected override void OnCreated()
    {
        Mesh mesh = new(new MeshData(), Landmark);
        SceneObject.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (mesh, new Material(Shaders.Reef, Landmark)));
        LampHalos halos = SceneObject.AddScript<LampHalos>(static script => (script.SharedMaterial, script.Reach) = (new Material(Shaders.Sparkle), 4));
        string name = Landmark;
        Engine.Work.Run(this, () => LandmarkModel.Of(name), model =>
        {
            mesh.Changed(model.Mesh);
            halos.Lamps.AddRange(model.Halos);
        });
    }
}
