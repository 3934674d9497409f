using Newtonsoft.Json;
using Vantor;

namespace ZOLT.OTA;

/// <summary>Knows which bundles each asset needs: its own first, then those that it leads to.</summary>
public sealed class Asset2BundlesManifestManager(GameEngine engine)
{
    private Dictionary<string, string[]> asset2Bundles = [];
    private Dictionary<string, int[]> bundle2Parent = [];

    public static Asset2BundlesManifestManager Instance => GameEngine.Current.Part<Asset2BundlesManifestManager>();

    /// <summary>Empty while the game runs from loose files, as tools and tests do.</summary>
    public IReadOnlyDictionary<string, string[]> Asset2Bundles => asset2Bundles;

    /// <summary>Null for an asset that lies in no bundle. The path has its ending.</summary>
    public string[]? GetBundleByPath(string path) => asset2Bundles.GetValueOrDefault(AssetBundleConst.ToContentPath(path));

    /// <summary>The places, in the table of bundles, of those that a bundle needs; null for an unknown one.</summary>
    public int[]? GetParents(string bundle) => bundle2Parent.GetValueOrDefault(bundle);

    /// <summary>Reads the tables anew, as a patch may have changed them. From then on all loads pass through the asset manager.</summary>
    public void ReloadFile()
    {
        (asset2Bundles, bundle2Parent) = ([], []);
        AssetManager assets = engine.Part<AssetManager>();
        assets.Reopen();
        if (assets.Open(AssetBundleConst.AssetbundleManifestName) is not { } usage)
        {
            return;
        }

        string[] bundles = [];
        LoadTable(usage, AssetBundleConst.Bundle2ParentbundleTable, rows =>
            (bundles, bundle2Parent) = ([.. rows.Select(static r => r.k)], rows.ToDictionary(static r => r.k, static r => r.v)));
        LoadTable(usage, AssetBundleConst.Asset2BundleTable, rows =>
            asset2Bundles = rows.ToDictionary(
                static r => r.k, r => Array.ConvertAll(r.v, i => bundles.ElementAtOrDefault(i) ?? throw new InvalidDataException())));
        usage.Close(unloadAssets: true);
    }

    private void LoadTable(AssetBundle usage, string path, Action<SerializableKeyIntArrayValue[]> decode)
    {
        try
        {
            string text = new TextAsset(usage.Read(path) ?? []).Text;
            decode(JsonConvert.DeserializeObject<SerializableList<SerializableKeyIntArrayValue>>(text)?.list ?? throw new InvalidDataException());
        }
        catch (Exception fault) when (fault is JsonException or InvalidDataException or ArgumentException)
        {
            LogHelper<Asset2BundlesManifestManager>.LogError(engine, $"Failed To Load Config JSON {AssetBundleHelper.GetPathInProjectByRelativePath(path)}");
        }
    }
}
