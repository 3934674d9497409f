using Vantor;

namespace ZOLT.OTA;

/// <content>Loading while the game goes on.</content>
public sealed partial class AssetManager
{
    private readonly HashSet<string> ongoingAsyncLoading = [];

    /// <summary>Reads the bundles of an asset across frames, and waits for those that are still being downloaded.</summary>
    /// <param name="func">Comes once, with null when the asset cannot be had.</param>
    public void StartLoadAssetAsync(string relativePath, Type type, Action<object?> func)
    {
        string path = KeyOf(relativePath, type);
        RecordAssetUsage?.Invoke(path);
        engine.Part<LastingRoutines>().Start(LoadAssetAsync(path, type, func));
    }

    private bool IsBundleOnItsWay(string name) =>
        !dicAssetBundle.ContainsKey(name) && !IsPatched(name) && Downloads.IsInDownloadList(name) && FindFile(name) is null
        && !engine.Part<BackgroundDownloadManager>().IsFinished;

    private IEnumerator<Wait?> LoadAssetAsync(string path, Type type, Action<object?> func)
    {
        if (GetAsset(path) is { } present && type.IsInstanceOfType(present))
        {
            func(present);
            yield break;
        }

        if (Tables.GetBundleByPath(path) is not { } listed)
        {
            func(null);
            yield break;
        }

        List<string> taken = [];
        foreach (Wait? wait in Needs(listed).SelectMany(name => LoadAssetBundleAsync(name, taken)))
        {
            yield return wait;
        }

        // Meanwhile somebody else may have loaded the asset, or a change of scenes may have closed its bundles.
        object? asset = taken.Contains(listed[0]) ? GetAsset(path) : null;
        if (!taken.Contains(listed[0]))
        {
            engine.Log.Error($"no bundle [{listed[0]}]");
        }
        else if (asset is null)
        {
            asset = Read(path, type, LoadAssetBundleWithDependencies(listed));
        }

        taken.ForEach(UnLoadAssetBundle);
        func(asset);
    }

    /// <summary>One load a name at a time: who comes second waits, and counts the bundle that the first has opened.</summary>
    private IEnumerable<Wait?> LoadAssetBundleAsync(string name, List<string> taken)
    {
        while (ongoingAsyncLoading.Contains(name) || IsBundleOnItsWay(name))
        {
            yield return null;
        }

        AssetBundle? opened = null;
        if (!dicAssetBundle.ContainsKey(name) && IsPatched(name))
        {
            opened = HotFix!.LoadHotfixBundle(name);
        }
        else if (!dicAssetBundle.ContainsKey(name) && FindFile(name) is { } file)
        {
            Loading<AssetBundle> loading = engine.Assets.OpenBundleLater(file);
            ongoingAsyncLoading.Add(name);
            yield return loading;
            ongoingAsyncLoading.Remove(name);
            opened = loading.Result;
        }

        if (CountIfOpen(name))
        {
            opened?.Close(unloadAssets: false);
        }
        else if (opened is not null)
        {
            dicAssetBundle.Add(name, new LoadedAssetBundle(opened));
        }
        else
        {
            engine.Log.Warning($"{(IsPatched(name) ? "loadAssetBundleAsync(hotfix) " : "")}can't find bundle {name}");
            engine.Log.Warning($"No depend bundle [{name}]");
            yield break;
        }

        taken.Add(name);
    }
}
