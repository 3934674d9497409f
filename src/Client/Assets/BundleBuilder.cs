/*
 * Build groups the client's files by folder, scans each file's text for the paths of other packed
 * files, and merges the hits into one set of needed bundles per bundle. It then writes a file for
 * each bundle and, last, one more bundle with two JSON tables. Both tables name bundles by index
 * in the ordinally sorted list, so an index holds only within one build. Needs are kept by bundle,
 * so an asset is listed with whatever its folder neighbours need too.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Vantor;

namespace ZOLT.OTA;

/// <summary>Packs the game's content: one bundle a folder, and the tables that say which bundles an asset needs.</summary>
public static partial class BundleBuilder
{
    /// <summary>Belongs to the server.</summary>
    private const string NotForClients = "server/";

    private static readonly string[] Endings = ["", AssetPaths.Data, AssetPaths.Template, AssetPaths.Scene];

    public static void Build(IContentSource content, string into)
    {
        // BundleOf and References cut a path at its last slash and would throw on one without, so
        // files at the root are dropped here.
        string[] paths = [.. content.Paths.Where(static p => p.Contains('/') && !p.StartsWith(NotForClients, StringComparison.Ordinal))];
        HashSet<string> known = [.. paths];
        string[] bundles = [.. paths.Select(BundleOf).Distinct().Order(StringComparer.Ordinal)];
        Dictionary<string, HashSet<string>> needs = bundles.ToDictionary(static b => b, static _ => new HashSet<string>());
        foreach (string path in paths)
        {
            needs[BundleOf(path)].UnionWith(References(content, path, known).Select(BundleOf));
        }

        foreach (IGrouping<string, string> bundle in paths.GroupBy(BundleOf))
        {
            Write(into, bundle.Key, content, bundle);
        }

        MemoryContent tables = new()
        {
            [AssetBundleConst.Bundle2ParentbundleTable] = Table(bundles.Select(b => (b, needs[b].Where(n => n != b)))),
            [AssetBundleConst.Asset2BundleTable] = Table(paths.Select(p => (p, WithNeeds(BundleOf(p), needs)))),
        };
        Write(into, AssetBundleConst.AssetbundleManifestName, tables, tables.Paths);

        string Table(IEnumerable<(string Key, IEnumerable<string> Bundles)> rows) => JsonConvert.SerializeObject(new SerializableTable(
            [.. rows.Select(r => new SerializableKeyIntArrayValue(r.Key, [.. r.Bundles.Select(b => Array.IndexOf(bundles, b))]))]));
    }

    private static string BundleOf(string path) => AssetBundleConst.GetBundleNameByBundlePath(path[..path.LastIndexOf('/')]);

    /// <summary>The bundle itself, then all that it leads to.</summary>
    private static IEnumerable<string> WithNeeds(string bundle, Dictionary<string, HashSet<string>> needs)
    {
        List<string> all = [bundle];
        for (int i = 0; i < all.Count; i++)
        {
            // The list grows while the loop walks it, and Except drops what is already listed, so
            // circles end: if a needs b, and b needs a and c, the result for a is a, b, c.
            all.AddRange(needs[all[i]].Except(all).Order(StringComparer.Ordinal));
        }

        return all;
    }

    /// <summary>Everything in a file that reads like the path of another: one too many does no harm.</summary>
    private static IEnumerable<string> References(IContentSource content, string path, HashSet<string> known)
    {
        string folder = path[..path.LastIndexOf('/')];
        string text = new TextAsset(content.Read(path)!).Text;
        foreach (string word in PathLike().Matches(text).Select(static m => m.Value.Trim()).Distinct())
        {
            string full = word.StartsWith("./", StringComparison.Ordinal) ? $"{folder}/{word[2..]}" : word;
            // The bare word is tried first, then each ending; a word that matches no packed path
            // is ignored.
            if (Endings.Select(e => full + e).FirstOrDefault(known.Contains) is { } found)
            {
                yield return found;
            }
        }
    }

    private static void Write(string into, string bundle, IContentSource source, IEnumerable<string> paths)
    {
        string file = Path.Combine(into, bundle);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using FileStream stream = File.Create(file);
        AssetBundle.Write(stream, source, paths);
    }

    /// <summary>
    /// A match needs a slash and ends in a word character, so a full stop after a path stays out.
    /// Blanks may be part of it, hence the Trim.
    /// </summary>
    [GeneratedRegex(@"[\w./ -]*/[\w./ -]*[\w]")]
    private static partial Regex PathLike();
}
