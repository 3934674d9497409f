/*
 * Pack copies the client's files into memory, adds a table of template identifiers, and packs the
 * files by folder. ContentReferences then loads the content to learn what each asset is made of;
 * from this come the tables and each bundle's dependencies in the manifest. Rows and indexes
 * follow the ordinal order of names, which keeps the output stable. Build lets Pack finish before
 * Write empties the target folder, so a failure while packing leaves the old bundles in place.
 */
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;
using Vantor;

namespace ZOLT.OTA;

/// <summary>Packs the game's content: one bundle a folder, the tables that say which bundles an asset needs, and the manifest.</summary>
public static class BundleBuilder
{
    /// <summary>Belongs to the server.</summary>
    private const string NotForClients = "server/";

    /// <summary>Fills a folder with all bundles; what it held before goes.</summary>
    public static void Build(IContentSource content, string into) => Write(Pack(content).Bundles, into);

    /// <summary>The same content always gives the same bytes.</summary>
    internal static PackedContent Pack(IContentSource content)
    {
        MemoryContent files = new();
        foreach (string path in content.Paths.Where(static p => p.Contains('/') && !p.StartsWith(NotForClients, StringComparison.Ordinal)))
        {
            files.Add(path, content.Read(path)!);
        }

        // Has to be in files before the grouping below, or no bundle would carry it. An identifier
        // is the hash of the template's path, so it survives a change of content but not a move.
        files[AssetBundleConst.RootAssetGuidFile] = Table(files.Paths.Where(static p => p.EndsWith(AssetPaths.Template, StringComparison.Ordinal))
            .Select(static p => new SerializableKeyStringValue(Hash(Encoding.UTF8.GetBytes(p)), AssetBundleHelper.GetPathInProjectByRelativePath(p))));
        Dictionary<string, byte[]> bundles = files.Paths.GroupBy(BundleOf).ToDictionary(static b => b.Key, b => Pack(files, b));
        ContentReferences references = ContentReferences.Of(files);
        // WithAllParts starts with the asset itself and Distinct keeps the first of each name, so
        // the asset's own bundle is at index 0. The parents below and PackedContent rely on that.
        SortedDictionary<string, string[]> needs = new(
            references.Paths.ToDictionary(static p => p, p => references.WithAllParts(p).Select(BundleOf).Distinct().ToArray()), StringComparer.Ordinal);
        string[] names = [.. bundles.Keys.Order(StringComparer.Ordinal)];
        // Joins what the assets of a bundle need: [a, b] and [a, c, b] give a the parents b and c.
        // A bundle that needs no other gets an empty sequence from the lookup.
        ILookup<string, string> parents = needs.Values.SelectMany(static n => n[1..].Select(parent => (Bundle: n[0], parent))).Distinct()
            .ToLookup(static n => n.Bundle, static n => n.parent);

        MemoryContent tables = new()
        {
            [AssetBundleConst.Bundle2ParentbundleTable] = Table(names.Select(name => Row(name, parents[name]))),
            [AssetBundleConst.Asset2BundleTable] = Table(needs.Select(asset => Row(asset.Key, asset.Value))),
            [AssetBundleConst.Asset2BundleDebugTable] = Table(needs.Select(static asset => new SerializableKeyStringArrayValue(asset.Key, asset.Value))),
        };
        MemoryContent manifest = new()
        {
            [AssetBundleManifest.AssetName] = JsonConvert.SerializeObject(new AssetBundleManifest(
                names.ToDictionary(static name => name, name => new AssetBundleManifest.Entry(Hash(bundles[name]), [.. parents[name]])))),
        };
        // Added only after names was taken, so these two bundles get no index and no manifest
        // entry; a manifest could not hold the hash of its own bytes.
        bundles.Add(AssetBundleConst.AssetbundleManifestName, Pack(tables, tables.Paths));
        bundles.Add(AssetBundleConst.MainManifestName, Pack(manifest, manifest.Paths));
        return new PackedContent(bundles, needs);

        string BundleOf(string path) => AssetBundleHelper.GetBundleNameByBundlePath(AssetBundleHelper.FolderOf(path), files);

        SerializableKeyIntArrayValue Row(string key, IEnumerable<string> listed) => new(key, [.. listed.Select(name => Array.IndexOf(names, name))]);
    }

    internal static byte[] Pack(IContentSource source, IEnumerable<string> paths)
    {
        using MemoryStream bytes = new();
        AssetBundle.Write(bytes, source, paths);
        return bytes.ToArray();
    }

    internal static void Write(IEnumerable<KeyValuePair<string, byte[]>> bundles, string into)
    {
        // A slip on the command line must not empty just any folder.
        string[] marks = [AssetBundleConst.MainManifestName, PatchManifest.FileName];
        // An empty folder passes, as does one with only .b files; a mark at the top lets the
        // folder be cleared whatever else it holds.
        if (FileManager.GetFileRecursively(into) is [_, ..] old && !old.All(static file => file.EndsWith(".b", StringComparison.Ordinal))
            && !marks.Any(mark => File.Exists(Path.Combine(into, mark))))
        {
            throw new IOException($"{into} holds other things than bundles.");
        }

        FileManager.DeleteDirectory(into);
        foreach ((string name, byte[] bytes) in bundles)
        {
            using FileStream file = FileManager.OpenWrite(Path.Combine(into, name));
            file.Write(bytes);
        }
    }

    /// <summary>
    /// Keeps 16 of the 32 bytes of SHA-256, which gives 32 digits.
    /// </summary>
    internal static string Hash(byte[] bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes).AsSpan(0, 16));

    private static string Table<T>(IEnumerable<T> rows) => JsonConvert.SerializeObject(new SerializableList<T>([.. rows]));
}
