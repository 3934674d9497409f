using Vantor;

namespace ZOLT.OTA;

/// <summary>Finds out what each asset is made of, by loading all of them in an engine of their own and watching.</summary>
/// <remarks>A path that a file only names, for code to load later, is no part of it: so the village needs no battle.</remarks>
internal sealed class ContentReferences : IAssetKeeper
{
    private readonly Dictionary<string, HashSet<string>> references = new(StringComparer.Ordinal);
    private readonly Stack<string> reading = [];
    private AssetLibrary library = null!;

    /// <summary>All files, and each record of a file that holds many.</summary>
    public IEnumerable<string> Paths => references.Keys;

    public static ContentReferences Of(IContentSource content)
    {
        // An engine takes over the thread on which it is made, and the caller may have one.
        ContentReferences found = new();
        Task.Factory.StartNew(() => found.Watch(content), TaskCreationOptions.LongRunning).GetAwaiter().GetResult();
        return found;
    }

    /// <summary>An asset, then all that its load brings with it.</summary>
    public List<string> WithAllParts(string path)
    {
        List<string> all = [path];
        HashSet<string> seen = [path];
        for (int i = 0; i < all.Count; i++)
        {
            all.AddRange(references[all[i]].Order(StringComparer.Ordinal).Where(seen.Add));
        }

        return all;
    }

    bool IAssetKeeper.Has(string path) => references.ContainsKey(path);

    object? IAssetKeeper.Load(string path, Type type)
    {
        if (reading.TryPeek(out string? whole))
        {
            references[whole].Add(path);
        }

        reading.Push(path);
        object? asset = library.LoadFromSources(path, type);
        reading.Pop();
        return asset;
    }

    private void Watch(IContentSource content)
    {
        using HeadlessGame game = new();
        library = game.Engine.Assets;
        Array.ForEach([typeof(AppFacade), typeof(BattleContent), typeof(Art.VillageReef)], type => library.Types.Add(type.Assembly));
        library.AddSource(content);
        foreach (string path in library.Paths.ToArray())
        {
            references.Add(path, []);
        }

        library.Keeper = this;
        ContentCheck.Run(library);
    }
}
