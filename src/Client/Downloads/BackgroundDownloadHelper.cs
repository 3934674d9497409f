using Newtonsoft.Json;
using Vantor;

namespace ZOLT.OTA;

/// <summary>A bundle that comes after the game itself.</summary>
/// <param name="BundleName">Its name, which is also its place below the download folder and the server's address.</param>
/// <param name="Crc">CRC-32 of the file as it travels.</param>
/// <param name="Size">Bytes of the file as it travels.</param>
/// <param name="Checkpoint">When it is needed: 0 first, then 1. Others hold nobody up.</param>
public sealed record AssetBundleDownloadInfo(
    [property: JsonProperty(Required = Required.Always)] string BundleName, string? Crc, long Size, int Checkpoint)
{
    /// <summary>An archive of bundles, which the list does not name one by one.</summary>
    [JsonIgnore]
    public bool IsPack => BundleName.EndsWith("zip", StringComparison.Ordinal);
}

/// <summary>The bundles of a build that come after the game itself.</summary>
[JsonObject]
public sealed record BackgroundDownloadList(AssetBundleDownloadInfo[]? List);

/// <summary>Knows which bundles are to be downloaded and which of them are here.</summary>
public sealed class BackgroundDownloadHelper(GameEngine engine)
{
    /// <summary>A build without this file has everything on board.</summary>
    public const string DownloadListPath = "settings/DownloadList.json";

    public const string DownloadBundleRelativePath = "assetbundles";

    /// <summary>While the player's data folder holds this file, nothing is downloaded and nobody waits for it.</summary>
    private const string NoDownload = "_nodownload";

    private const string HashKey = "AssetBundle.Hash";
    private const string CompleteKey = "AssetBundle.Complete";

    private AssetBundleDownloadInfo[]? list;
    private AssetBundleManifest? preinstalled;

    /// <summary>In the order in which they are needed, with names in small letters.</summary>
    public IReadOnlyList<AssetBundleDownloadInfo> GetDownloadList() => list ??= Read();

    public bool IsSwitchedOff => File.Exists(Path.Combine(engine.Platform.Directories.Persistent, NoDownload));

    public string DownloadBundleDirectory => Path.Combine(engine.Part<DownloadManager>().ContentPath, DownloadBundleRelativePath);

    private string BuildVersion => engine.Part<AppConfig>().BuildVersion;

    /// <summary>A pack may hold any bundle.</summary>
    public bool IsInDownloadList(string bundle) => GetDownloadList().Any(entry => entry.BundleName == bundle || entry.IsPack);

    /// <summary>Where a bundle lies that is here and ready to be opened; else null.</summary>
    /// <remarks>While downloads are switched off, whatever a developer has put there counts.</remarks>
    public string? FindBundle(string bundle) =>
        (IsBundleComplete(bundle) || IsSwitchedOff) && OwnFolder.PathOf(DownloadBundleDirectory, bundle) is var file && File.Exists(file) ? file : null;

    /// <summary>The manifest that came with the build; null when it has none.</summary>
    public AssetBundleManifest? GetPreinstalledManifest()
    {
        if (preinstalled is null && engine.Part<UnZipPreinstallAsset>().FindBundle(AssetBundleConst.MainManifestName) is { } file
            && engine.Assets.OpenBundle(file) is { } bundle)
        {
            preinstalled = AssetBundleManifest.Parse(bundle.Read(AssetBundleManifest.AssetName));
            bundle.Close(unloadAssets: false);
        }

        return preinstalled;
    }

    /// <summary>The manifest in force: that of the patch, else that of the build.</summary>
    public AssetBundleManifest? GetMainManifest(IHotFix? hotFix)
    {
        AssetBundleManifest? main = hotFix?.GetPatchedAssetBundleManifest() ?? GetPreinstalledManifest();
        if (main is null)
        {
            engine.Log.Error("no preinstall asset bundle manifest");
        }

        return main;
    }

    public void SetBundleComplete(string bundle, bool isComplete) => LocalInfo.SetBool(CompleteKey, isComplete, bundle);

    /// <summary>Whether a bundle has to be fetched. What lies here of another version of it is thrown away.</summary>
    public bool NeedUpdateOrHasBreakpoint(AssetBundleDownloadInfo bundle)
    {
        string? own = GetPreinstalledManifest()?.GetAssetBundleHash(bundle.BundleName) ?? bundle.Crc;
        string expected = engine.Part<AppConfig>().Data.DownloadZipPack || string.IsNullOrEmpty(own) ? BuildVersion : own;
        if (LocalInfo.GetString(HashKey, bundle.BundleName) != expected)
        {
            Delete(bundle.BundleName);
            LocalInfo.SetString(HashKey, expected, bundle.BundleName);
        }

        bool isHere = bundle.IsPack ? IsBundleComplete(bundle.BundleName) : FindBundle(bundle.BundleName) is not null;
        if (!isHere)
        {
            SetBundleComplete(bundle.BundleName, false);
            bool resumes = File.Exists(OwnFolder.PathOf(DownloadBundleDirectory, bundle.BundleName) + FileTransfer.UnfinishedEnding);
            LogHelper<BackgroundDownloadManager>.Log(engine, $"Download AssetBundle [{bundle.BundleName}] use breakpoint {resumes}");
        }

        return !isHere;
    }

    /// <summary>Removes files of earlier builds that this one does not ask for.</summary>
    public void CleanObsoleteBundles()
    {
        // What a pack held is known by nobody but the pack.
        if (!Directory.Exists(DownloadBundleDirectory) || GetDownloadList().Any(static b => b.IsPack))
        {
            return;
        }

        HashSet<string> wanted = [.. GetDownloadList().Select(static b => b.BundleName)];
        foreach (string file in FileManager.GetFileRecursively(DownloadBundleDirectory))
        {
            string name = Utility.GetRelativePath(file, DownloadBundleDirectory);
            string bundle = name[..(name.LastIndexOf(".b", StringComparison.Ordinal) is >= 0 and var end ? end + 2 : name.Length)];
            if (!wanted.Contains(bundle))
            {
                FileManager.DeleteFile(file);
                CleanCachedInfo(bundle);
            }
        }

        FileManager.DeleteEmptyDirectories(DownloadBundleDirectory);
    }

    private static void CleanCachedInfo(string bundle)
    {
        LocalInfo.DeleteKey(HashKey, bundle);
        LocalInfo.DeleteKey(CompleteKey, bundle);
    }

    /// <remarks>What has no entry of its own counts once all packs are unpacked.</remarks>
    private bool IsBundleComplete(string bundle) => GetDownloadList().Any(entry => entry.BundleName == bundle)
        ? LocalInfo.GetBool(CompleteKey, bundle)
        : GetDownloadList().Where(static entry => entry.IsPack).ToArray() is [_, ..] packs && packs.All(pack => IsBundleComplete(pack.BundleName));

    private void Delete(string bundle)
    {
        string file = OwnFolder.PathOf(DownloadBundleDirectory, bundle);
        FileManager.DeleteFile(file);
        FileManager.DeleteFile(file + FileTransfer.UnfinishedEnding);
    }

    private AssetBundleDownloadInfo[] Read()
    {
        if (!engine.Assets.Exists(DownloadListPath) || engine.Assets.Load<TextAsset>(DownloadListPath) is not { } text)
        {
            return [];
        }

        try
        {
            return
            [
                .. (JsonConvert.DeserializeObject<BackgroundDownloadList>(text.Text)?.List ?? []).OfType<AssetBundleDownloadInfo>()
                    .Select(static entry => entry with { BundleName = entry.BundleName.ToLowerInvariant() })
                    .DistinctBy(static entry => entry.BundleName)
                    .OrderBy(static entry => entry.Checkpoint),
            ];
        }
        catch (JsonException fault)
        {
            LogHelper<BackgroundDownloadManager>.LogError(engine, $"Download list is not valid: {fault.Message}");
            return [];
        }
    }
}
