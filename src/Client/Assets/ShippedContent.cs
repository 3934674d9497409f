using Vantor;

namespace ZOLT.OTA;

/// <summary>All that the program has at its start: the bundles beside it.</summary>
public static class ShippedContent
{
    /// <summary>The folder, among the bundles, of the few files that tell about them and so lie in none.</summary>
    internal const string Resources = "resources";

    /// <summary>Makes the content loadable, before the first scene.</summary>
    /// <returns>False when there are no bundles.</returns>
    public static bool Open(GameEngine engine)
    {
        engine.Assets.AddSource(new ContentFolder(Path.Combine(engine.Platform.Directories.Shipped, AssetBundleConst.PreinstallFolder, Resources)));
        Asset2BundlesManifestManager tables = engine.Part<Asset2BundlesManifestManager>();
        tables.ReloadFile();
        return tables.Asset2Bundles.Count > 0;
    }
}
