namespace ZOLT.OTA;

/// <summary>Where bundles and their tables lie.</summary>
public static class AssetBundleConst
{
    /// <summary>May stand before the path of an asset; the path within the content is what follows.</summary>
    public const string RootPathInProject = "Assets/BundleAssets/";

    /// <summary>The folder of the bundles that come with the game, beside the program.</summary>
    public const string PreinstallFolder = "preinstall";

    /// <summary>The bundle that says which bundles every asset needs.</summary>
    public const string AssetbundleManifestName = "initial/assetbundleusage.b";

    /// <summary>The bundle that holds the <see cref="AssetBundleManifest"/> of a build.</summary>
    public const string MainManifestName = "MainAssetBundle_preinstall";

    public const string Bundle2ParentbundleTable = "AssetBundleUsage/Bundle2Parentbundles.json";
    public const string Asset2BundleTable = "AssetBundleUsage/Asset2Bundles.json";

    /// <summary>The table of assets with the bundles' names spelt out, for developers.</summary>
    public const string Asset2BundleDebugTable = "AssetBundleUsage/Asset2Bundles_Debug.json";

    /// <summary>Lists all templates, for developers.</summary>
    public const string RootAssetGuidFile = "Debug/allrootasset.json";

    /// <summary>The path by which the content knows an asset.</summary>
    public static string ToContentPath(string path) =>
        path.StartsWith(RootPathInProject, StringComparison.Ordinal) ? path[RootPathInProject.Length..] : path;
}
