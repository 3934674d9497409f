using Newtonsoft.Json;
using Vantor;

namespace ZOLT.OTA;

/// <summary>All bundles of a build or a patch: what each holds, as a hash, and which others it needs.</summary>
[JsonObject]
public sealed record AssetBundleManifest(Dictionary<string, AssetBundleManifest.Entry> Bundles)
{
    /// <summary>Its file within the bundle that carries it.</summary>
    public const string AssetName = "AssetBundleManifest";

    /// <summary>Null when the bundle carries none.</summary>
    public static AssetBundleManifest? From(IContentSource bundle) =>
        bundle.Read(AssetName) is { } bytes ? JsonConvert.DeserializeObject<AssetBundleManifest>(new TextAsset(bytes).Text) : null;

    /// <summary>32 hexadecimal digits; null for a bundle that it does not know.</summary>
    public string? GetAssetBundleHash(string bundle) => Bundles.GetValueOrDefault(bundle)?.Hash;

    public string[] GetAllDependencies(string bundle) => Bundles.GetValueOrDefault(bundle)?.Dependencies ?? [];

    [JsonObject]
    public sealed record Entry(string Hash, string[] Dependencies);
}
