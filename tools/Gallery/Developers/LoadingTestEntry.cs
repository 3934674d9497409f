/*
 * Packs the game's content into bundles and measures how much memory each asset or scene adds when
 * loaded from them. LoadingTestEntry builds the bundles in a temporary folder and hands that
 * folder to LoadingTest, which reads from it the table of paths and the bundles each one needs.
 * The buttons start routines through Begin, one at a time. A run first releases what the last one
 * left; a full run then measures, loads and unloads path by path and saves the figures as JSON.
 */
using System.Diagnostics;
using Dorvane.BaseGame;
using Newtonsoft.Json;
using Vantor;
using ZOLT.Art.Sounds;
using ZOLT.OTA;

namespace ZOLT.Gallery;

/// <summary>Finds out which content is heavy.</summary>
public sealed class LoadingTestEntry : InterfaceEntry
{
    public override string Name => "developer-loading";

    public override string Summary => "measures the memory that each asset or scene takes with its bundles, or loads one by its name";

    protected override void Fill(SceneObject page)
    {
        page.Engine.Assets.Types.Add(typeof(GameArt).Assembly);
        page.Engine.Assets.Types.Add(typeof(BattleContent).Assembly);
        page.Engine.Assets.AddMaker(new SoundMaker());

        // Only the art's makers may read loose files; what is measured comes out of bundles.
        ContentFolder content = ContentFolder.OfGame();
        page.Engine.Assets.AddSource(content);
        page.Engine.Part<GameArt>();
        page.Engine.Assets.RemoveSource(content);

        // The gallery ships no bundles, so it packs those that the game would ship.
        string bundles = Path.Combine(page.Engine.Platform.Directories.Temporary, AssetBundleConst.PreinstallFolder);
        BundleBuilder.Build(content, bundles);
        // The bundles must be built by now, because the script's OnStart reads their table and
        // throws if it is missing.
        page.AddScript<LoadingTest>(test => test.BundleDirectory = bundles);
    }
}

/// <summary>Loads assets or scenes one by one out of their bundles, and writes down by how much the memory grew, the lightest first.</summary>
public sealed class LoadingTest : DeveloperView
{
    /// <summary>These scenes start the game or need its player; they are listed with zeros.</summary>
    private static readonly string[] ExceptionAsset =
        [.. new[] { "Battle", "Arena", "ConeBuild", "Raid", "Loading" }.Select(static name => name + AssetPaths.Scene)];

    /// <summary>
    /// Keeps the order of the table, which decides the order of measuring and which path wins when
    /// several match a typed name. A path that occurs twice in the table makes Add throw.
    /// </summary>
    private readonly OrderedDictionary<string, string[]> asset2Bundles = [];
    /// <summary>
    /// Bundles that LoadBundle has opened and UnloadAllBundle has yet to close.
    /// </summary>
    private readonly List<AssetBundle> open = [];
    /// <summary>
    /// The root objects that the last Load brought in. Load replaces the list, so Unload has to run
    /// before the next Load or the earlier objects are no longer tracked.
    /// </summary>
    private List<SceneObject> loaded = [];
    private string typed = "";
    /// <summary>
    /// The line shown on the page: the path being loaded, and after a full run the file with the
    /// results.
    /// </summary>
    private string state = "";
    private Routine? work;

    public string BundleDirectory { get; set; } = "";

    /// <summary>
    /// While this is true, Begin drops a new run. Nothing of that run has happened by then, because
    /// an iterator's body does not start until it is stepped.
    /// </summary>
    public bool IsBusy => work is { HasEnded: false };

    public void CheckPrefabState() => Begin(LoadAll(scenes: false));

    public void CheckSceneState() => Begin(LoadAll(scenes: true));

    /// <param name="name">The end of a path, in small letters.</param>
    public void OnEndEdit(string name) => Begin(LoadByName(name));

    protected override void OnStart()
    {
        // The table is a text asset inside the manifest's bundle. A missing bundle and a missing
        // asset both end in the same exception.
        string table = LoadBundle(AssetBundleConst.AssetbundleManifestName)?.Load<TextAsset>(Path.GetFileName(AssetBundleConst.Asset2BundleDebugTable))?.Text
            ?? throw new FileNotFoundException("The table of bundles is missing.", BundleDirectory);
        foreach ((string path, string[] bundles) in JsonConvert.DeserializeObject<SerializableList<SerializableKeyStringArrayValue>>(table)?.list ?? [])
        {
            asset2Bundles.Add(path, bundles);
        }

        // Closes the manifest's bundle, so that it is not still open when the first measurement
        // starts.
        UnloadAllBundle();
    }

    protected override void Show(DeveloperControls controls)
    {
        typed = controls.Field(new(10, 10, 330, 60), typed, 24);
        controls.Label(new(10, 150, 700, 40), state, 21);
        if (controls.Button(new(350, 10, 160, 60), "Load", 24))
        {
            OnEndEdit(typed);
        }

        if (controls.Button(new(10, 80, 245, 60), "All assets", 24))
        {
            CheckPrefabState();
        }

        if (controls.Button(new(265, 80, 245, 60), "All scenes", 24))
        {
            CheckSceneState();
        }
    }

    private static bool IsScene(string path) => path.EndsWith(AssetPaths.Scene, StringComparison.Ordinal);

    /// <remarks>Two runs at once would measure each other.</remarks>
    private void Begin(IEnumerator<Wait?> run) => work = IsBusy ? work : StartRoutine(run);

    /// <summary>
    /// Releases the earlier content first, then leaves the found asset loaded and visible until the
    /// next run.
    /// </summary>
    private IEnumerator<Wait?> LoadByName(string name)
    {
        yield return StartRoutine(Unload());
        Engine.Log.Info("unload last scene");
        GC.Collect();
        // Only the path is put into small letters, so the name must come in that form:
        // "shark.prefab" finds a path ending in "Shark.prefab". An empty name matches the first
        // path of the table.
        if (asset2Bundles.Keys.FirstOrDefault(path => path.ToLowerInvariant().EndsWith(name, StringComparison.Ordinal)) is { } found)
        {
            yield return StartRoutine(Load(found, isShown: true));
        }
        else
        {
            Engine.Log.Error("no asset to load,can't find " + name);
        }
    }

    private IEnumerator<Wait?> LoadAll(bool scenes)
    {
        Dictionary<string, MemoryState> allMemoryState = [];
        yield return StartRoutine(Unload());
        foreach (string path in asset2Bundles.Keys.Where(path => IsScene(path) == scenes))
        {
            // Entered before the check, so that a scene which is skipped still appears in the
            // results, with zeros.
            allMemoryState[path] = default;
            if (!scenes || !ExceptionAsset.Any(name => path.EndsWith(name, StringComparison.Ordinal)))
            {
                // Each path is unloaded before the next reading, so a bundle that several assets
                // share is counted again for each of them. The figures therefore don't add up to
                // the memory of all the assets together.
                MemoryState before = MemoryState.Now();
                yield return StartRoutine(Load(path, isShown: false));
                allMemoryState[path] = MemoryState.Now() - before;
                yield return StartRoutine(Unload());
            }
        }

        Save(allMemoryState, scenes);
    }

    private void Save(Dictionary<string, MemoryState> allMemoryState, bool scenes)
    {
        state = Path.Combine(Engine.Platform.Directories.Persistent, scenes ? "SceneMemoryState.json" : "PrefabMemoryState.json");
        // Sorted pairs are written as a JSON array of keys and values, which keeps the order from
        // lightest to heaviest.
        SafeFile.Write(state, JsonConvert.SerializeObject(allMemoryState.OrderBy(static entry => entry.Value.totalUsed), Formatting.Indented));
        Engine.Log.Info(state);
    }

    /// <param name="isShown">A template that is only measured stays switched off: its scripts would look for the game.</param>
    private IEnumerator<Wait?> Load(string path, bool isShown)
    {
        state = path;
        // Whatever roots exist after loading but not in this list are taken as loaded, which works
        // alike for scenes and for copied templates. An asset that is neither adds no objects, and
        // only its bundles need releasing.
        List<SceneObject> before = [.. Engine.Objects.Roots];
        Engine.Log.Info((IsScene(path) ? "loadScene " : "load ") + path);
        Array.ForEach(asset2Bundles[path], name => LoadBundle(name));
        if (IsScene(path))
        {
            // The scene is added to what is open, so the page that runs this routine stays.
            yield return Engine.Scenes.Load(path, add: true);
        }
        else if ((Engine.Assets.LoadFromSources(path, typeof(object)) ?? Engine.Assets.Load<TextAsset>(path)) is Template template)
        {
            template.Copy(new SceneObject("Loaded") { Active = isShown });
        }

        Engine.Log.Info(" finish");
        yield return null;
        loaded = [.. Engine.Objects.Roots.Except(before)];
    }

    private AssetBundle? LoadBundle(string name)
    {
        AssetBundle? bundle = Engine.Assets.OpenBundle(Path.Combine(BundleDirectory, name));
        if (bundle is not null)
        {
            open.Add(bundle);
        }

        return bundle;
    }

    /// <summary>
    /// Destroys the objects, lets the routine pause once, and only then closes the bundles, since
    /// closing them also unloads the assets that those objects use. A root may already be gone by
    /// then.
    /// </summary>
    private IEnumerator<Wait?> Unload()
    {
        loaded.ForEach(static root => root.OrNull()?.Destroy());
        loaded.Clear();
        yield return null;
        UnloadAllBundle();
    }

    private void UnloadAllBundle()
    {
        open.ForEach(static bundle => bundle.Close(unloadAssets: true));
        open.Clear();

        // Records of a group are no files of a bundle, and models are made by code.
        Engine.Assets.ForgetFiles();
        Engine.Assets.UnloadUnused();
    }

    /// <summary>Bytes in the managed heap, of the whole process in memory, and reserved by it.</summary>
    private readonly record struct MemoryState(long monoUsed, long totalUsed, long totalReserved)
    {
        /// <summary>
        /// What was gained between two readings; a figure is negative if memory shrank meanwhile.
        /// </summary>
        public static MemoryState operator -(MemoryState after, MemoryState before) =>
            new(after.monoUsed - before.monoUsed, after.totalUsed - before.totalUsed, after.totalReserved - before.totalReserved);

        public static MemoryState Now()
        {
            // Collects garbage before counting, so that leftovers of earlier loads don't pass for
            // memory in use. The figures of the process are read after that collection.
            long heap = GC.GetTotalMemory(forceFullCollection: true);
            using Process process = Process.GetCurrentProcess();
            return new(heap, process.WorkingSet64, process.PrivateMemorySize64);
        }
    }
}
