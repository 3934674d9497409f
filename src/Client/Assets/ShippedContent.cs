using Vantor;

namespace ZOLT.OTA;

/// <summary>All that the program has at its start: the bundles beside it.</summary>
public static class ShippedContent
{
    /// <summary>The folder, among the bundles, of the few files that tell about them and so lie in none.</summary>
    internal const string Resources = "resources";

    private const string SettingsBundle = "settings.b";

    /// <summary>The settings as they came with the game, for what has to be decided before there is one.</summary>
    /// <param name="shipped">The program's folder.</param>
    /// <returns>Null when the bundles are missing or damaged; <see cref="Open"/> finds that too.</returns>
    public static ConfigInfo? ReadSettings(string shipped)
    {
        string bundle = Path.Combine(shipped, AssetBundleConst.PreinstallFolder, SettingsBundle);
        try
        {
            return AssetBundle.ReadFile(bundle, AppConfig.ConfigPath) is { } file ? AppConfig.Parse(new TextAsset(file).Text) : null;
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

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
