using Vantor;

namespace ZOLT.Art;

/// <summary>Makes what stands on globes, by asset path.</summary>
public sealed class GlobeArtMaker : IAssetMaker
{
    /// <summary>Followed by a name: the template of that island with its land mark.</summary>
    public const string Landmarks = "Globe/Landmarks/";

    public static IEnumerable<string> LandmarkNames => LandmarkModel.Names;

    public object? Make(string path, Type type, AssetLibrary assets)
    {
        string name = AssetPaths.NameOf(path);
        return type == typeof(Template) && path.StartsWith(Landmarks, StringComparison.Ordinal) && LandmarkNames.Contains(name)
            ? Template.Make(GameEngine.Current, name, root => root.AddScript<LandmarkIsland>(island => island.Landmark = name))
            : null;
    }
}
