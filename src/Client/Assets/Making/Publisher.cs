using System.IO.Hashing;
using System.Security.Cryptography;
using System.Text;
using Dorvane.BaseGame.Redirection;
using Newtonsoft.Json;
using Vantor;

namespace ZOLT.OTA;

/// <summary>Fills the folder from which a server hands out content.</summary>
/// <param name="content">The game's content as it shall be; its settings say which build this is for.</param>
/// <param name="preinstall">The folder of the bundles that players get with the program.</param>
/// <param name="delivery">The server's folder.</param>
public sealed class Publisher(IContentSource content, string preinstall, string delivery)
{
    private readonly ConfigInfo settings = JsonConvert.DeserializeObject<ConfigInfo>(new TextAsset(content.Read(AppConfig.ConfigPath) ?? []).Text)
        ?? throw new InvalidDataException($"The content has no settings ({AppConfig.ConfigPath}).");

    private string Build => $"{settings.MainVersion}.{settings.BuildID}";

    /// <summary>Makes a build that lacks the bundles of some folders, and gives those to the server.</summary>
    /// <param name="folders">What players need as soon as they leave the village.</param>
    /// <param name="later">What they need much later. It is loaded after the others, and only who has come so far waits for it.</param>
    /// <returns>The bundles that were left behind.</returns>
    public IReadOnlyCollection<string> LeaveBehind(IReadOnlyCollection<string> folders, IReadOnlyCollection<string> later)
    {
        PackedContent packed = BundleBuilder.Pack(content);
        HashSet<string> left = packed.CanLeaveBehind([.. folders, .. later]), second = packed.CanLeaveBehind(later);
        ILookup<bool, KeyValuePair<string, byte[]>> bundles = packed.Bundles.ToLookup(bundle => left.Contains(bundle.Key));
        BundleBuilder.Write(bundles[false], preinstall);
        BundleBuilder.Write(bundles[true], Path.Combine(delivery, DeliveryFolder.Bundles, Build));
        FileManager.WriteAllText(
            Path.Combine(preinstall, ShippedContent.Resources, BackgroundDownloadHelper.DownloadListPath),
            JsonConvert.SerializeObject(new BackgroundDownloadList(
                [
                    .. bundles[true].Select(b => new AssetBundleDownloadInfo(
                        b.Key, $"{Crc32.HashToUInt32(b.Value):x8}", b.Value.Length, second.Contains(b.Key) ? 1 : 0)),
                ])));
        return left;
    }

    /// <summary>Publishes, as the build's next patch, every bundle that differs from the one that players have.</summary>
    /// <param name="code">An assembly with an <see cref="ICodePatch"/>, and the makers' private key to sign it with.</param>
    public PatchManifest Patch((byte[] Assembly, ECDsa Key)? code = null)
    {
        AssetBundleManifest shipped = ReadShippedManifest();
        Dictionary<string, byte[]> bundles = BundleBuilder.Pack(content).Bundles
            .Where(bundle => shipped.GetAssetBundleHash(bundle.Key) != BundleBuilder.Hash(bundle.Value)).ToDictionary();
        if (code is var (assembly, key))
        {
            MemoryContent signed = new();
            signed.Add(CodePatchManager.PatchNames[0], assembly);
            signed.Add(CodePatchManager.PatchNames[0] + CodePatchManager.SignatureEnding, key.SignData(assembly, HashAlgorithmName.SHA256));
            bundles.Add(CodePatchManager.BundleName, BundleBuilder.Pack(signed, signed.Paths));
        }

        int number = DeliveryFolder.NewestPatch(delivery, Build) + 1;
        SaltedDigest digest = new(settings.HotfixSalt);
        HotfixInfo[] listed =
        [
            .. bundles.Select(b => new HotfixInfo(
                b.Key, b.Key == AssetBundleConst.MainManifestName ? "" : BundleBuilder.Hash(b.Value),
                Crc32.HashToUInt32(b.Value), b.Value.Length, digest.Of(b.Value))),
        ];
        PatchManifest manifest = new(1, $"{settings.BuildID}.{number}", listed);
        byte[] text = bundles[PatchManifest.FileName] = Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(manifest));
        string folder = Path.Combine(delivery, DeliveryFolder.PlaceOfPatch(Build, number));
        BundleBuilder.Write(bundles, folder);
        FileManager.WriteAllText(Path.Combine(folder, DeliveryFolder.SignatureFile), digest.Of(text));
        return manifest;
    }

    private AssetBundleManifest ReadShippedManifest()
    {
        ZipManager.Extract(File.ReadAllBytes(Path.Combine(preinstall, AssetBundleConst.MainManifestName)), AssetBundleManifest.AssetName, out byte[]? text);
        return AssetBundleManifest.Parse(text) ?? throw new InvalidDataException($"{preinstall} has no manifest of its bundles.");
    }
}
