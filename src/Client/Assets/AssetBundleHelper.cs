using Newtonsoft.Json;
using Vantor;

namespace ZOLT.OTA;

/// <summary>How this build's bundles are packed and named.</summary>
public static class AssetBundleHelper
{
    private const string Materials = "/Materials";
    private const string Scenes = "Scenes/";
    private const string HashSpecialMark = "__00wSYmAAk";

    /// <summary>Which bundles travel packed.</summary>
    [Flags]
    public enum LzmaOption
    {
        None = 0,
        Preinstall = 1,
        Download = 2,
        All = Preinstall | Download,
    }

    private static LzmaOption Packed => (LzmaOption)AppConfig.Instance.Data.LzmaCompressionOption;

    public static bool IsPreInstallCompressed() => Packed.HasFlag(LzmaOption.Preinstall);

    public static bool IsDownloadCompressed() => Packed.HasFlag(LzmaOption.Download);

    /// <summary>The name of the bundle that a folder's own files make. A model's materials go with the model.</summary>
    public static string GetBundleNameByBundlePath(string bundlePath, IContentSource content)
    {
        string folder = Utility.FormatPath(bundlePath).TrimEnd('/');
        if (folder.EndsWith(Materials, StringComparison.Ordinal) && folder.Replace(Materials, "", StringComparison.Ordinal) is var model
            && content.Paths.Any(path => FolderOf(path) == model && path.EndsWith(".fbx", StringComparison.OrdinalIgnoreCase)))
        {
            folder = model;
        }

        bool isLight = folder.StartsWith(Scenes, StringComparison.Ordinal) && folder.Replace(Scenes, "", StringComparison.Ordinal).Contains('/');
        return (isLight ? SetBundleNameToAssetForLightmap(folder) : folder.ToLowerInvariant()) + ".b";
    }

    /// <summary>What lies in a scene's own folder is its baked light, which has bundles of its own.</summary>
    public static string SetBundleNameToAssetForLightmap(string folderPath) =>
        folderPath.Replace("Scenes", "Scenes/Lightmaps", StringComparison.Ordinal).TrimEnd('/').ToLowerInvariant();

    public static string GetBundleNameWithHash(string bundleName, string hash) => bundleName + HashSpecialMark + hash;

    /// <summary>Null for a name that has no hash.</summary>
    public static string? GetBundleNameWithoutHash(string bundleNameWithHash) =>
        bundleNameWithHash.IndexOf(HashSpecialMark, StringComparison.Ordinal) is >= 0 and var mark ? bundleNameWithHash[..mark] : null;

    public static string GetPathInProjectByRelativePath(string relativePath) => AssetBundleConst.RootPathInProject + relativePath;

    public static string GetAssetFileNameByAssetPath(string assetPath) => assetPath[(assetPath.LastIndexOf('/') + 1)..];

    /// <summary>A path as short as logs like it: the file's name, or all from the first part that has a double underscore.</summary>
    public static string TrimAssetPath(string assetPath) => assetPath.IndexOf("__", StringComparison.Ordinal) switch
    {
        < 0 => GetAssetFileNameByAssetPath(assetPath),
        var mark => assetPath.LastIndexOf('/', mark) is > 0 and var slash ? assetPath[(slash + 1)..] : assetPath,
    };

    /// <summary>The full paths of all templates of the build, by their identifiers.</summary>
    public static Dictionary<string, string> ReadRootAssetGuid() =>
        ResourceManager.LoadResource<TextAsset>(AssetBundleConst.RootAssetGuidFile) is { } table
            ? (JsonConvert.DeserializeObject<SerializableList<SerializableKeyStringValue>>(table.Text)?.list ?? []).ToDictionary(r => r.k, r => r.v)
            : [];

    internal static string FolderOf(string path) => path[..Math.Max(0, path.LastIndexOf('/'))];
}
