using Vantor;

namespace ZOLT.OTA;

/// <summary>Opens the bundles that assets need, counts who needs them, and closes them when nobody does.</summary>
/// <remarks>
/// It is the keeper of the engine's library, so whoever loads an asset by any way comes here. Each load of an asset that is
/// not there yet counts once for every bundle it needs. The counts are given back when the asset is released, or when a
/// sweep finds that nobody holds it any more.
/// </remarks>
public sealed partial class AssetManager : IAssetKeeper
{
    private readonly GameEngine engine;
    private readonly Dictionary<string, WeakReference> weakDicAsset = [];
    private string? patchVersion;
    private int reading;

    public AssetManager(GameEngine engine)
    {
        this.engine = engine;
        engine.Assets.Keeper = this;
    }

    /// <summary>Consulted before the bundles that came with the game.</summary>
    public IHotFix? HotFix { get; set; }

    /// <summary>Takes what an asset needs from the main manifest, which knows it by whole bundles.</summary>
    public bool VantorManifestLoading { get; set; }

    /// <summary>Hears the path of every asset that is asked for.</summary>
    public Action<string>? RecordAssetUsage { get; set; }

    IEnumerable<string> IAssetKeeper.Paths => Tables.Asset2Bundles.Keys;

    private Asset2BundlesManifestManager Tables => engine.Part<Asset2BundlesManifestManager>();

    /// <summary>The asset of a path out of its bundles; null when it lies in none or its own is missing.</summary>
    /// <param name="relativePath">With or without the ending that the type implies.</param>
    /// <param name="forceReload">Counts the bundles once more even if the asset is there.</param>
    public object? LoadAsset(string relativePath, Type type, bool forceReload = false)
    {
        string path = KeyOf(relativePath, type);
        RecordAssetUsage?.Invoke(path);
        if (GetAsset(path) is { } present && type.IsInstanceOfType(present) && !forceReload)
        {
            return present;
        }

        if (Tables.GetBundleByPath(path) is not { } listed)
        {
            // Models and sounds are made by code, and tools play from loose files: neither is worth a word.
            if (Tables.Asset2Bundles.Count > 0 && !engine.Assets.Exists(path) && engine.Assets.LoadFromSources(path, type) is null)
            {
                engine.Log.Warning($"{path}Dependency bundl is null");
            }

            return null;
        }

        List<string> taken = LoadAssetBundleWithDependencies(listed);
        if (taken.Contains(listed[0]))
        {
            return Read(path, type, taken);
        }

        engine.Log.Warning($"No bundle [{listed[0]}]");
        taken.ForEach(UnLoadAssetBundle);
        return null;
    }

    /// <summary>The asset of a path if it was loaded and somebody still holds it.</summary>
    public object? GetAsset(string assetName)
    {
        if (!weakDicAsset.TryGetValue(assetName, out WeakReference? known))
        {
            return null;
        }

        if (known.Target is { } asset && asset.Alive())
        {
            return asset;
        }

        UnLoadAssetBundleOf(assetName, unloadBundleRightNow: false);
        return null;
    }

    /// <summary>Gives back what the load of a path has counted. Its ending may be left out.</summary>
    public void UnLoadAssetBundleOf(string path, bool unloadBundleRightNow = true)
    {
        foreach (string file in AssetPaths.Complete(AssetBundleConst.ToContentPath(path)))
        {
            if (weakDicAsset.Remove(file) && Tables.GetBundleByPath(file) is { } listed)
            {
                Array.ForEach(Needs(listed), UnLoadAssetBundle);
            }
        }

        if (unloadBundleRightNow)
        {
            CleanIfBundleReferenceZero();
        }
    }

    /// <summary>Gives back the bundles of all assets that nobody holds any more.</summary>
    /// <param name="exceptprefab">Leaves templates to their <see cref="RootAssetReferenceCount"/>: their copies may live on.</param>
    public void UnloadAllBundlesOfUnused(bool exceptprefab = false)
    {
        engine.Assets.UnloadUnused();
        foreach (string path in weakDicAsset.Keys.Where(path => !(exceptprefab && path.EndsWith(AssetPaths.Template, StringComparison.Ordinal))).ToArray())
        {
            GetAsset(path);
        }

        CleanIfBundleReferenceZero();
    }

    /// <summary>Forgets all assets and closes all bundles but those that are named. Whoever holds an asset keeps it.</summary>
    public void UnloadAllBundles(string[]? exceptBundle)
    {
        foreach (LoadedAssetBundle bundle in dicAssetBundle.Values)
        {
            bundle.ReferencedCount = 0;
        }

        if (exceptBundle is not null)
        {
            LoadAssetBundleWithDependencies(exceptBundle);
        }

        weakDicAsset.Clear();
        CleanIfBundleReferenceZero();
    }

    bool IAssetKeeper.Has(string path) => Tables.Asset2Bundles.ContainsKey(path);

    /// <remarks>What a file refers to has been counted with that file.</remarks>
    object? IAssetKeeper.Load(string path, Type type) =>
        reading > 0 && dicAssetBundle.ContainsKey(Tables.GetBundleByPath(path)![0]) ? engine.Assets.LoadFromSources(path, type) : LoadAsset(path, type);

    /// <summary>Closes every bundle and lets a new patch take effect, or the end of an old one.</summary>
    internal void Reopen()
    {
        UnloadAllBundles(null);
        if (patchVersion != HotFix?.PatchVersion)
        {
            // Whatever was read before may hold parts of a bundle that is another one now.
            patchVersion = HotFix?.PatchVersion;
            engine.Assets.ForgetFiles();
        }
    }

    /// <summary>The path under which the tables list an asset.</summary>
    internal static string KeyOf(string path, Type type) => AssetPaths.Complete(AssetBundleConst.ToContentPath(Utility.FormatPath(path)), type);

    /// <summary>Takes an asset out of its bundles, which are open and counted.</summary>
    private object? Read(string path, Type type, List<string> taken)
    {
        object? asset;
        reading++;
        try
        {
            asset = engine.Assets.LoadFromSources(path, type);
        }
        finally
        {
            reading--;
        }

        if (asset is null)
        {
            engine.Log.Warning($"no asset [{AssetBundleHelper.GetAssetFileNameByAssetPath(path)}] in bundle [{taken.LastOrDefault()}");
            taken.ForEach(UnLoadAssetBundle);
            return null;
        }

        weakDicAsset[path] = new WeakReference(asset);
        return asset;
    }
}
