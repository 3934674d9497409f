/*
 * Maps exact, case-sensitive paths to strong references, which keep an asset alive until it is
 * removed, replaced or dropped as unused.
 */
namespace Vantor;

/// <summary>The live assets by path.</summary>
internal sealed class AssetCache
{
    private readonly Dictionary<string, object> assets = new(StringComparer.Ordinal);

    public object? Find(string path) => assets.GetValueOrDefault(path);

    public void Add(string path, object asset) => assets[path] = asset;

    public object? Remove(string path) => assets.Remove(path, out object? asset) ? asset : null;

    public KeyValuePair<string, object>[] ToArray() => [.. assets];

    /// <summary>Forgets the assets that only this cache still held.</summary>
    public void DropUnused()
    {
        (string Path, WeakReference Asset)[] held = [.. assets.Select(static a => (a.Key, new WeakReference(a.Value)))];
        // The strong references must go before the collection, or none of the assets could be
        // freed; the weak ones in the list then tell which are still held elsewhere.
        assets.Clear();
        GC.Collect();
        foreach ((string path, WeakReference reference) in held)
        {
            if (reference.Target is { } asset)
            {
                assets.Add(path, asset);
            }
        }
    }
}
