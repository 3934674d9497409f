using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Makes what stands on globes, by asset path.</summary>
public sealed class GlobeArtMaker : IAssetMaker
{
    /// <summary>Followed by a name: the template of that island with its land mark. Its z axis leads away from the globe, its front is y.</summary>
    public const string Landmarks = "Globe/Landmarks/";

    private readonly Material surface = new(Shaders.Reef, "Land mark");
    private readonly Material sparkle = new(Shaders.Sparkle, "Land mark's light");

    public static IEnumerable<string> LandmarkNames => LandmarkModel.Names;

    public object? Make(string path, Type type, AssetLibrary assets)
    {
        string name = AssetPaths.NameOf(path);
        return type == typeof(Template) && path.StartsWith(Landmarks, StringComparison.Ordinal) && LandmarkNames.Contains(name)
            ? Template.Make(GameEngine.Current, name, root => Assemble(root, LandmarkModel.Of(name)))
            : null;
    }

    private void Assemble(SceneObject root, LandmarkModel model)
    {
        new SceneObject("Island", root).AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (new Mesh(model.Mesh, root.Name), surface));
        new SceneObject("Halos", root).AddScript<LampHalos>(halos =>
        {
            halos.SharedMaterial = sparkle;
            halos.Reach = 4;
            halos.Lamps.AddRange(model.Halos);
        });
    }
}
