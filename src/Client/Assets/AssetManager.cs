using Vantor;

namespace ZOLT.OTA;

/// <summary>A place that patched bundles come from.</summary>
public interface IHotFix
{
    /// <summary>The names of the patched bundles that hold content.</summary>
    IEnumerable<string> PatchedContent { get; }

    bool IsHotfixed(string bundleName);

    /// <summary>The patched bundle; null when it cannot be had.</summary>
    AssetBundle? LoadHotfixBundle(string bundleName);
}

/// <summary>Opens the bundles that assets need, counts who needs them, and closes them when nobody does.</summary>
/// <remarks>
/// Each load of an asset that is not there yet counts once for every bundle it needs. The counts are given back when the
/// asset is released, or when a sweep finds that nobody holds it any more.
/// </remarks>
public sealed class AssetManager(GameEngine engine)
{
    private readonly Dictionary<string, LoadedAssetBundle> bundles = [];
    private readonly Dictionary<string, WeakReference> assets = [];
    private bool wasPatched;

    /// <summary>Consulted before the bundles that came with the game.</summary>
    public IHotFix? HotFix { get; set; }

    /// <summary>The open bundles with their counts.</summary>
    public IReadOnlyDictionary<string, int> Counts => bundles.ToDictionary(static b => b.Key, static b => b.Value.Count);

    private BackgroundDownloadHelper Downloads => engine.Part<BackgroundDownloadHelper>();

    private Asset2BundlesManifestManager Tables => engine.Part<Asset2BundlesManifestManager>();

    /// <summary>The asset of a path out of its bundles; null when it lies in none or one of them is missing.</summary>
    public object? LoadAsset(string path, Type type)
    {
        path = AssetBundleConst.ToContentPath(path);
        if (GetAsset(path) is { } present && type.IsInstanceOfType(present))
        {
            return present;
        }

        if (Tables.GetBundleByPath(path) is not { } needed || !Take(needed))
        {
            return null;
        }

        if (engine.Assets.Load(path, type) is not { } asset)
        {
            Release(needed);
            return null;
        }

        assets[path] = new WeakReference(asset);
        return asset;
    }

    /// <summary>Gives back what a load has counted.</summary>
    public void UnLoadAssetBundleOf(string path)
    {
        path = AssetBundleConst.ToContentPath(path);
        if (assets.Remove(path) && Tables.GetBundleByPath(path) is { } needed)
        {
            Release(needed);
        }
    }

    /// <summary>Gives back the bundles of all assets that nobody holds any more.</summary>
    public void UnloadAllBundlesOfUnused()
    {
        engine.Assets.UnloadUnused();
        foreach (string path in assets.Where(static a => !IsAlive(a.Value)).Select(static a => a.Key).ToArray())
        {
            UnLoadAssetBundleOf(path);
        }
    }

    /// <summary>Closes every bundle and lets the patch that is in force take effect, or the end of one that was.</summary>
    /// <remarks>
    /// Patched bundles stay open: so they also reach what is loaded past this class, by a reference in a file or as one record
    /// of many. Whatever was read before may hold parts of them, and is read again.
    /// </remarks>
    internal void Reopen()
    {
        foreach (LoadedAssetBundle bundle in bundles.Values)
        {
            bundle.Content.Close(unloadAssets: false);
        }

        bundles.Clear();
        assets.Clear();
        string[] patched = [.. HotFix?.PatchedContent ?? []];
        if (wasPatched || patched.Length > 0)
        {
            engine.Assets.ForgetFiles();
        }

        wasPatched = patched.Length > 0;
        foreach (string name in patched)
        {
            Take([name]);
        }
    }

    /// <summary>Opens a bundle from the first place that has it. A patched one never comes from anywhere else.</summary>
    internal AssetBundle? Open(string name)
    {
        if (HotFix?.IsHotfixed(name) == true)
        {
            return HotFix.LoadHotfixBundle(name);
        }

        return FindFile(name) is { } file ? engine.Assets.OpenBundle(file) : null;
    }

    /// <summary>Whether an asset cannot be had yet, because one of its bundles is still on its way.</summary>
    internal bool IsOnItsWay(string path) =>
        !engine.Part<BackgroundDownloadManager>().IsFinished
        && Tables.GetBundleByPath(path)?.Any(name => Downloads.IsInDownloadList(name) && HotFix?.IsHotfixed(name) != true && FindFile(name) is null) == true;

    private string? FindFile(string name)
    {
        string file = Path.Combine(engine.Part<UnZipPreinstallAsset>().PreinstallPath, name);
        return File.Exists(file) ? file : Downloads.FindBundle(name);
    }

    private static bool IsAlive(WeakReference asset) => asset.Target.Alive();

    private object? GetAsset(string path)
    {
        if (!assets.TryGetValue(path, out WeakReference? known))
        {
            return null;
        }

        if (IsAlive(known))
        {
            return known.Target;
        }

        UnLoadAssetBundleOf(path);
        return null;
    }

    /// <summary>Opens and counts all bundles or, when one is missing, none.</summary>
    private bool Take(string[] names)
    {
        for (int i = names.Length - 1; i >= 0; i--)
        {
            string name = names[i];
            if (!bundles.TryGetValue(name, out LoadedAssetBundle? bundle))
            {
                if (Open(name) is not { } content)
                {
                    engine.Log.Warning($"can't find bundle {name}");
                    Release(names[(i + 1)..]);
                    return false;
                }

                bundles.Add(name, bundle = new LoadedAssetBundle(content));
            }

            bundle.Count++;
        }

        return true;
    }

    private void Release(string[] names)
    {
        foreach (string name in names)
        {
            if (bundles.TryGetValue(name, out LoadedAssetBundle? bundle) && --bundle.Count == 0)
            {
                // Whoever still holds an asset keeps it.
                bundle.Content.Close(unloadAssets: false);
                bundles.Remove(name);
            }
        }
    }

    private sealed class LoadedAssetBundle(AssetBundle content)
    {
        public AssetBundle Content { get; } = content;

        public int Count { get; set; }
    }
}
