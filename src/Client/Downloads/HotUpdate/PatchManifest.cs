using Newtonsoft.Json;

namespace ZOLT.OTA;

/// <summary>What a patch consists of.</summary>
/// <param name="v">Version of the format; at least 1.</param>
/// <param name="PatchVersion">What the patch is called.</param>
/// <param name="Hotfix">Its bundles.</param>
[JsonObject]
public sealed record PatchManifest(long v, string? PatchVersion, HotfixInfo[]? Hotfix)
{
    public const string FileName = "PatchManifest.json";

    /// <exception cref="InvalidDataException">It is no manifest that this build understands.</exception>
    public static PatchManifest Parse(string text)
    {
        PatchManifest? manifest;
        try
        {
            manifest = JsonConvert.DeserializeObject<PatchManifest>(text);
        }
        catch (JsonException fault)
        {
            throw new InvalidDataException($"Invalid patch manifest JSON file - {fault.Message}", fault);
        }

        return manifest switch
        {
            null or { PatchVersion: null or "" } or { Hotfix: null } => throw new InvalidDataException("PatchManifest.PatchVersion is null"),
            { v: < 1 } => throw new InvalidDataException($"PatchManifest.v:{manifest.v} is too low , we now require at least 1"),
            _ when !manifest.Hotfix.All(static bundle => bundle is { AssetBundle: not null } && OwnFolder.IsName(bundle.FileName))
                || manifest.Hotfix.DistinctBy(static bundle => bundle.AssetBundle).Count() < manifest.Hotfix.Length =>
                throw new InvalidDataException("Invalid patch manifest JSON file - a bundle stands twice, or its name is none"),
            _ => manifest,
        };
    }
}

/// <summary>One bundle of a patch.</summary>
/// <param name="AssetBundle">Its name, and its place below a server's address.</param>
/// <param name="Hash">Names the file here; empty for one that is known by its own name.</param>
/// <param name="CRC">CRC-32 of the file.</param>
/// <param name="Size">Bytes of the file.</param>
/// <param name="Sig">Salted MD5 of the file in small hexadecimal letters.</param>
public sealed record HotfixInfo(string AssetBundle, string? Hash, uint CRC, long Size, string? Sig)
{
    [JsonIgnore]
    public string FileName => $"{(string.IsNullOrEmpty(Hash) ? AssetBundle : Hash)}.b";
}
