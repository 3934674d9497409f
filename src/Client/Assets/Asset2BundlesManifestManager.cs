using Newtonsoft.Json;
using Vantor;

namespace ZOLT.OTA;

/// <summary>Knows which bundles each asset needs: its own first, then those that it leads to.</summary>
public sealed class Asset2BundlesManifestManager(GameEngine engine)
{
    private Dictionary<string, string[]> asset2Bundles = [];

    public static Asset2BundlesManifestManager Instance => GameEngine.Current.Part<Asset2BundlesManifestManager>();

    public IReadOnlyDictionary<string, string[]> Asset2Bundles => asset2Bundles;

    /// <summary>Null for an asset that lies in no bundle.</summary>
    public string[]? GetBundleByPath(string path) => asset2Bundles.GetValueOrDefault(AssetBundleConst.ToContentPath(path));

    /// <summary>Reads the tables anew, as a patch may have changed them.</summary>
    public void ReloadFile()
    {
        asset2Bundles = [];
        AssetManager assets = engine.Part<AssetManager>();
        assets.Reopen();
        if (assets.Open(AssetBundleConst.AssetbundleManifestName) is not { } usage)
        {
            return;
        }

        try
        {
            string[] bundles = [.. Read(usage, AssetBundleConst.Bundle2ParentbundleTable).Select(static r => r.Key)];
            asset2Bundles = Read(usage, AssetBundleConst.Asset2BundleTable)
                .ToDictionary(static r => r.Key, r => r.Value.Select(i => bundles[i]).ToArray());
        }
        catch (Exception fault) when (fault is JsonException or InvalidDataException or IndexOutOfRangeException or ArgumentException)
        {
            engine.Log.Failure(fault, "The tables of the bundles");
        }
        finally
        {
            usage.Close(unloadAssets: true);
        }
    }

    private static SerializableKeyIntArrayValue[] Read(AssetBundle usage, string path) =>
        usage.Read(path) is { } bytes && JsonConvert.DeserializeObject<SerializableTable>(new TextAsset(bytes).Text) is { List: { } rows }
            ? rows
            : throw new InvalidDataException($"The table \"{path}\" is missing.");
}
