using Newtonsoft.Json;
using Vantor;

namespace ZOLT.OTA;

/// <summary>All bundles of a build or a patch: what each holds, as a hash, and which others it needs.</summary>
[JsonObject]
public sealed record AssetBundleManifest(Dictionary<string, AssetBundleManifest.Entry> Bundles)
{
    /// <summary>Its file within the bundle that carries it.</summary>
    public const string AssetName = "AssetBundleManifest";

    /// <summary>Null when there is no such file, or it is no manifest.</summary>
    public static AssetBundleManifest? Parse(byte[]? file)
    {
        try
        {
            return JsonConvert.DeserializeObject<AssetBundleManifest>(new TextAsset(file ?? []).Text) is { Bundles: not null } manifest ? manifest : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>32 hexadecimal digits; null for a bundle that it does not know.</summary>
    public string? GetAssetBundleHash(string bundle) => Bundles.GetValueOrDefault(bundle)?.Hash;

    public string[] GetAllDependencies(string bundle) => Bundles.GetValueOrDefault(bundle)?.Dependencies ?? [];

    [JsonObject]
    public sealed record Entry(string Hash, string[] Dependencies);
}
