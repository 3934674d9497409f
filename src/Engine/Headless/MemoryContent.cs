/*
 * Keeps files in a dictionary sorted by ordinal comparison: paths are case-sensitive, and a second
 * write to one replaces the first.
 */
using System.Text;

namespace Vantor;

/// <summary>Files that only exist in memory.</summary>
public sealed class MemoryContent : IContentSource
{
    private readonly SortedDictionary<string, byte[]> files = new(StringComparer.Ordinal);

    public IEnumerable<string> Paths => files.Keys;

    public string this[string path]
    {
        set => files[path] = Encoding.UTF8.GetBytes(value);
    }

    /// <summary>
    /// Stores the caller's array uncopied, so later changes to it show in Read.
    /// </summary>
    public void Add(string path, byte[] bytes) => files[path] = bytes;

    public bool Has(string path) => files.ContainsKey(path);

    public byte[]? Read(string path) => files.GetValueOrDefault(path);
}
