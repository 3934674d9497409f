using Vantor;

namespace ZOLT.OTA;

/// <summary>The content of a build, as bundles.</summary>
/// <param name="Bundles">The file of each bundle by its name, tables and manifest among them.</param>
/// <param name="Needs">The bundles of each asset, its own first.</param>
internal sealed record PackedContent(Dictionary<string, byte[]> Bundles, IReadOnlyDictionary<string, string[]> Needs)
{
    /// <summary>The bundles of some folders, less those that a file which stays is made of.</summary>
    /// <remarks>Scenes don't hold a bundle back: the way into one waits for the download.</remarks>
    public HashSet<string> CanLeaveBehind(IEnumerable<string> folders)
    {
        string[] names = [.. folders.Select(static folder => folder.Trim('/').ToLowerInvariant())];
        HashSet<string> left = [.. Needs.Values.Select(static needs => needs[0]).Where(bundle => Array.Exists(
            names, name => bundle == name + ".b" || bundle.StartsWith(name + "/", StringComparison.Ordinal)))];
        string[][] files = [.. Needs.Where(static asset => !asset.Key.EndsWith(AssetPaths.Scene, StringComparison.Ordinal)).Select(static a => a.Value)];
        for (int before = -1; before != left.Count;)
        {
            before = left.Count;
            left.ExceptWith([.. files.Where(needs => !left.Contains(needs[0])).SelectMany(static needs => needs)]);
        }

        return left;
    }
}
