using Vantor;

namespace ZOLT.OTA;

/// <content>Where bundles come from, and their counts.</content>
public sealed partial class AssetManager
{
    private readonly Dictionary<string, LoadedAssetBundle> dicAssetBundle = [];

    /// <summary>The open bundles with their counts.</summary>
    public IReadOnlyDictionary<string, int> Counts => dicAssetBundle.ToDictionary(static b => b.Key, static b => b.Value.ReferencedCount);

    private BackgroundDownloadHelper Downloads => engine.Part<BackgroundDownloadHelper>();

    /// <summary>Closes the bundles that nobody needs. Whoever still holds one of their assets keeps it.</summary>
    public void CleanIfBundleReferenceZero()
    {
        foreach ((string name, LoadedAssetBundle bundle) in dicAssetBundle.Where(static b => b.Value.ReferencedCount <= 0).ToArray())
        {
            bundle.assetbundle.Close(unloadAssets: false);
            dicAssetBundle.Remove(name);
        }
    }

    /// <summary>Opens a bundle from the first place that has it, uncounted. A patched one never comes from anywhere else.</summary>
    internal AssetBundle? Open(string name) =>
        IsPatched(name) ? HotFix!.LoadHotfixBundle(name) : FindFile(name) is { } file ? engine.Assets.OpenBundle(file) : null;

    private bool IsPatched(string name) => HotFix?.IsHotfixed(name) == true;

    private string? FindFile(string name) => engine.Part<UnZipPreinstallAsset>().FindBundle(name) ?? Downloads.FindBundle(name);

    /// <summary>The bundles of an asset in the order in which they are opened: its own is the last.</summary>
    private string[] Needs(string[] listed) =>
        [.. VantorManifestLoading && Downloads.GetMainManifest(HotFix) is { } main ? main.GetAllDependencies(listed[0]) : listed[1..], listed[0]];

    /// <returns>Those that could be opened; each has been counted.</returns>
    private List<string> LoadAssetBundleWithDependencies(string[] bundleIndex) => [.. Needs(bundleIndex).Where(LoadAssetBundle)];

    private bool LoadAssetBundle(string name)
    {
        if (CountIfOpen(name))
        {
            return true;
        }

        if (Open(name) is { } bundle)
        {
            dicAssetBundle.Add(name, new LoadedAssetBundle(bundle));
            return true;
        }

        engine.Log.Warning($"{(IsPatched(name) ? "loadAssetBundleFromSwitcher(hotfix) " : "")}can't find bundle {name}");
        engine.Log.Warning($"No depend bundle [{name}]");
        return false;
    }

    private bool CountIfOpen(string name)
    {
        dicAssetBundle.GetValueOrDefault(name)?.ReferencedCount += 1;
        return dicAssetBundle.ContainsKey(name);
    }

    private void UnLoadAssetBundle(string name) => dicAssetBundle.GetValueOrDefault(name)?.ReferencedCount -= 1;

    private sealed class LoadedAssetBundle(AssetBundle bundle)
    {
        public AssetBundle assetbundle { get; } = bundle;

        public int ReferencedCount { get; set; } = 1;
    }
}
