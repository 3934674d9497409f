namespace Vantor;

/// <summary>Everything that is loaded by path. One copy lives per path, until it is unloaded.</summary>
public sealed class AssetLibrary
{
    private readonly GameEngine engine;
    private readonly List<IContentSource> sources = [];
    private readonly List<IAssetMaker> makers = [];
    private readonly AssetCache cache = new();
    private readonly AssetFiles files;

    internal AssetLibrary(GameEngine engine)
    {
        this.engine = engine;
        files = new AssetFiles(this);
        Types.Add(typeof(AssetLibrary).Assembly);
        Shelf = SceneObject.NewShelf(engine);
    }

    /// <summary>Hears every fault of every file that is loaded.</summary>
    public event Action<ContentFault>? FaultFound;

    /// <summary>The classes that files may name. The game adds its own assemblies at its start.</summary>
    public TypeCatalog Types { get; } = new();

    /// <summary>Finding what is unused stops the whole process for a collection, which games that share a process can do without.</summary>
    public bool KeepsUnused { get; set; }

    /// <summary>Hears of every load of an asset that it has, also of those that files refer to.</summary>
    public IAssetKeeper? Keeper { get; set; }

    /// <summary>Where copies are put together: nothing below it comes to life.</summary>
    internal SceneObject Shelf { get; }

    /// <summary>Later sources hide files of the same path in earlier ones.</summary>
    public void AddSource(IContentSource source) => sources.Insert(0, source);

    public void RemoveSource(IContentSource source)
    {
        sources.Remove(source);
        files.Forget(source);
    }

    public void AddMaker(IAssetMaker maker) => makers.Add(maker);

    /// <summary>The asset of a path, loaded if need be. Null, with the reasons in the log, when it cannot be had.</summary>
    public T? Load<T>(string path)
        where T : class => (T?)Load(path, typeof(T));

    /// <inheritdoc cref="Load{T}"/>
    public object? Load(string path, Type type)
    {
        object? asset = LoadReference(path, type);
        if (asset is null)
        {
            engine.Log.Error($"There is no {type.Name} \"{path}\".");
        }

        return asset;
    }

    /// <summary>Loads past the keeper, from the sources and makers that are there; null, without a word, when they lack it.</summary>
    /// <param name="path">With its ending.</param>
    public object? LoadFromSources(string path, Type type)
    {
        engine.CheckThread();
        object? asset = cache.Find(path) ?? files.Load(path, type) ?? Make(path, type);
        return type.IsInstanceOfType(asset) ? asset : null;
    }

    /// <summary>Loads an asset in the course of the coming frame.</summary>
    public Loading<T> LoadLater<T>(string path)
        where T : class
    {
        var loading = new Loading<T>();
        engine.Work.Post(() => loading.Finish(Load<T>(path)));
        return loading;
    }

    /// <summary>Opens a bundle at once.</summary>
    /// <param name="checksum">The file's CRC-32, if it is to be checked.</param>
    public AssetBundle? OpenBundle(string file, uint? checksum = null) =>
        AssetBundle.Open(this, file, File.Exists(file) ? File.ReadAllBytes(file) : null, checksum);

    /// <summary>Opens a bundle while the game goes on.</summary>
    /// <inheritdoc cref="OpenBundle"/>
    public Loading<AssetBundle> OpenBundleLater(string file, uint? checksum = null)
    {
        var loading = new Loading<AssetBundle>();
        IDisposable errand = engine.Work.BeginErrand();
        Task.Run(() => File.Exists(file) ? File.ReadAllBytes(file) : null).ContinueWith(
            read => engine.Work.Post(() =>
            {
                errand.Dispose();
                loading.Finish(AssetBundle.Open(this, file, read.IsCompletedSuccessfully ? read.Result : null, checksum));
            }),
            TaskScheduler.Default);
        return loading;
    }

    public bool Exists(string path) => AssetPaths.Complete(path).Any(
        file => cache.Find(file) is not null || Keeper?.Has(file) == true || sources.Exists(s => s.Has(file)) || files.IsInGroup(file));

    /// <summary>Ends the asset of a path: whoever holds it sees it as absent, and the next load reads the file again.</summary>
    public void Unload(string path)
    {
        foreach (string file in AssetPaths.Complete(path))
        {
            if (cache.Remove(file) is { } asset)
            {
                End(asset);
            }
        }
    }

    /// <summary>Lets the next load of every file read it again, for when the sources have changed.</summary>
    /// <remarks>Records count as absent for whoever holds one. Templates that are held go on working, so that pages stay usable.</remarks>
    public void ForgetFiles()
    {
        foreach ((string path, object asset) in cache.ToArray())
        {
            if (asset is DataAsset or Template or SceneAsset or TextAsset)
            {
                cache.Remove(path);
                (asset as DataAsset)?.MarkUnloaded();
            }
        }
    }

    /// <summary>Lets the next load make an asset anew. Whoever holds it keeps it, and with the last of them it goes.</summary>
    /// <param name="path">With its ending.</param>
    public void Forget(string path) => cache.Remove(path);

    /// <summary>Frees what no object, routine or field holds any more.</summary>
    public void UnloadUnused()
    {
        engine.CheckThread();
        if (!KeepsUnused)
        {
            cache.DropUnused();
        }
    }

    /// <summary>All paths of all sources and of the keeper.</summary>
    public IEnumerable<string> Paths => sources.SelectMany(static s => s.Paths).Concat(files.GroupedPaths).Concat(Keeper?.Paths ?? []).Distinct();

    /// <summary>The file's bytes from the first source that has it.</summary>
    public byte[]? Read(string path)
    {
        foreach (IContentSource source in sources)
        {
            if (source.Read(path) is { } bytes)
            {
                return bytes;
            }
        }

        return null;
    }

    internal GameEngine Engine => engine;

    internal IReadOnlyList<IContentSource> Sources => sources;

    /// <summary>As <see cref="Load{T}"/>, but leaves it to the caller to say that something is missing.</summary>
    internal object? LoadReference(string path, Type type)
    {
        engine.CheckThread();
        path = AssetPaths.Complete(path, type);
        return (Keeper?.Has(path) == true ? Keeper.Load(path, type) : null) ?? LoadFromSources(path, type);
    }

    /// <summary>Makes an asset findable, also before it is complete, so that files can refer to each other.</summary>
    internal void Register(string path, object asset)
    {
        switch (asset)
        {
            case Asset known:
                known.Name = AssetPaths.NameOf(path);
                break;
            case DataAsset data:
                data.Name = AssetPaths.NameOf(path);
                break;
        }

        cache.Add(path, asset);
    }

    internal void Report(IReadOnlyList<ContentFault> faults)
    {
        foreach (ContentFault fault in faults)
        {
            engine.Log.Error(fault.ToString());
            FaultFound?.Invoke(fault);
        }
    }

    private static void End(object asset)
    {
        (asset as Asset)?.MarkUnloaded();
        (asset as DataAsset)?.MarkUnloaded();
    }

    private object? Make(string path, Type type)
    {
        foreach (IAssetMaker maker in makers)
        {
            if (maker.Make(path, type, this) is { } asset)
            {
                Register(path, asset);
                return asset;
            }
        }

        return null;
    }
}
