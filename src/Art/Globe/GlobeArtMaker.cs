using Vantor;

namespace ZOLT.Art;

/// <summary>Makes what stands on globes, by asset path.</summary>
public sealed class GlobeArtMaker : IAssetMaker
{
    /// <summary>Followed by the name of an <see cref="IslandSight"/>: the template of that sight without its island.</summary>
    public const string Landmarks = "Globe/Landmarks/";

    public object? Make(string path, Type type, AssetLibrary assets) =>
        type == typeof(Template) && path.StartsWith(Landmarks, StringComparison.Ordinal) && Enum.TryParse(AssetPaths.NameOf(path), out IslandSight sight)
            ? Template.Make(
                GameEngine.Current, $"{sight}", root => root.AddScript<GlobeIsland>(island => (island.Sight, island.Part) = (sight, IslandPart.Sight)))
            : null;
}
