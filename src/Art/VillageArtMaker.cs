using Vantor;

namespace ZOLT.Art;

/// <summary>Makes the models that no file holds, by their asset paths.</summary>
public sealed class VillageArtMaker : IAssetMaker
{
    /// <summary>Followed by a visual id: the template of that building.</summary>
    public const string Buildings = "Village/Buildings/";

    public object? Make(string path, Type type, AssetLibrary assets) =>
        type == typeof(Template) && path.StartsWith(Buildings, StringComparison.Ordinal)
            ? GameEngine.Current.Part<BuildingWorkshop>().Make(AssetPaths.NameOf(path))
            : null;
}
