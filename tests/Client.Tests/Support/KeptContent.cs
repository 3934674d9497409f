/*
 * Serves the game's folder through one shared instance, which lists the paths when it is made and
 * reads a file when first asked.
 */
using System.Collections.Concurrent;
using Vantor;

namespace ZOLT.Client.Tests.Support;

/// <summary>The game's content, read and parsed once for all the games of this process.</summary>
internal sealed class KeptContent : IContentSource
{
    private readonly ContentFolder folder = ContentFolder.OfGame();
    private readonly ConcurrentDictionary<string, byte[]?> files = [];
    private readonly HashSet<string> known;

    private KeptContent()
    {
        Paths = [.. folder.Paths];
        known = [.. Paths];
    }

    public static KeptContent OfGame { get; } = new();

    public IEnumerable<string> Paths { get; }

    public bool Has(string path) => known.Contains(path);

    /// <summary>
    /// Unknown paths give null. All games get the same array, so nobody may change it.
    /// </summary>
    public byte[]? Read(string path) => Has(path) ? files.GetOrAdd(path, folder.Read) : null;
}
