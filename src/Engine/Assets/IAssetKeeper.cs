namespace Vantor;

/// <summary>Knows assets whose files are not at hand, such as those in closed bundles. Every load of one passes through it.</summary>
public interface IAssetKeeper
{
    /// <summary>The paths of all its assets, with their endings.</summary>
    IEnumerable<string> Paths { get; }

    bool Has(string path);

    /// <summary>Makes the asset's files readable and takes it from <see cref="AssetLibrary.LoadFromSources"/>; null when it cannot.</summary>
    object? Load(string path, Type type);
}
