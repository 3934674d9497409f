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

    public const string Bundle2ParentbundleTable = "AssetBundleUsage/Bundle2Parentbundles.json";
    public const string Asset2BundleTable = "AssetBundleUsage/Asset2Bundles.json";

    /// <summary>The name of the bundle that a folder's own files make.</summary>
    public static string GetBundleNameByBundlePath(string folder) => folder.Trim('/').ToLowerInvariant() + ".b";

    /// <summary>The path by which the content knows an asset.</summary>
    public static string ToContentPath(string path) =>
        path.StartsWith(RootPathInProject, StringComparison.Ordinal) ? path[RootPathInProject.Length..] : path;
}
