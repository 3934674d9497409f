using System.Diagnostics;
using Dorvane.BaseGame;
using Newtonsoft.Json;
using Vantor;

namespace ZOLT.Gallery;

/// <summary>Finds out which content is heavy.</summary>
public sealed class LoadingTestEntry : InterfaceEntry
{
    public override string Name => "developer-loading";

    public override string Summary => "measures the memory that each template or scene takes, or loads one by its name";

    protected override void Fill(SceneObject page)
    {
        page.Engine.Assets.Types.Add(typeof(GameArt).Assembly);
        page.Engine.Assets.AddSource(ContentFolder.OfGame());
        page.Engine.Part<GameArt>();
        page.AddScript<LoadingTest>();
    }
}

/// <summary>Loads the game's templates or scenes one by one, and writes down by how much the memory grew, the lightest first.</summary>
public sealed class LoadingTest : DeveloperView
{
    private const string SceneEnding = ".vantor";
    private const string TemplateEnding = ".prefab";

    /// <summary>These scenes start the game or need its player; they are listed with zeros.</summary>
    private const string ExceptionFolder = "scenes/";

    private readonly List<string> paths = [.. ContentFolder.OfGame().Paths];
    private List<SceneObject> loaded = [];
    private string assetLoad = "";
    private string typed = "";
    private string state = "";
    private Routine? work;

    protected override void Show(DeveloperControls controls)
    {
        typed = controls.Field(new(10, 10, 330, 60), typed, 24);
        controls.Label(new(10, 150, 700, 40), state, 21);
        bool byName = controls.Button(new(350, 10, 160, 60), "Load", 24);
        bool templates = controls.Button(new(10, 80, 245, 60), "All templates", 24);
        bool scenes = controls.Button(new(265, 80, 245, 60), "All scenes", 24);
        if (work is not { HasEnded: false } && (byName || templates || scenes))
        {
            work = StartRoutine(byName ? LoadByName() : LoadAll(scenes));
        }
    }

    private IEnumerator<Wait?> LoadByName()
    {
        yield return StartRoutine(Unload());
        if (paths.Find(
            path => path.EndsWith(typed, StringComparison.OrdinalIgnoreCase) && Path.GetExtension(path) is SceneEnding or TemplateEnding) is { } found)
        {
            yield return StartRoutine(Load(found, isShown: true));
        }
        else
        {
            Engine.Log.Error("no asset to load,can't find " + typed);
        }
    }

    private IEnumerator<Wait?> LoadAll(bool scenes)
    {
        Dictionary<string, MemoryState> allMemoryState = [];
        foreach (string path in paths.Where(path => Path.GetExtension(path) == (scenes ? SceneEnding : TemplateEnding)))
        {
            allMemoryState[path] = default;
            if (!path.StartsWith(ExceptionFolder, StringComparison.Ordinal))
            {
                yield return StartRoutine(Unload());
                MemoryState before = MemoryState.Now();
                yield return StartRoutine(Load(path, isShown: false));
                allMemoryState[path] = MemoryState.Now() - before;
            }
        }

        yield return StartRoutine(Unload());
        state = Path.Combine(Engine.Platform.Directories.Persistent, scenes ? "SceneMemoryState.json" : "PrefabMemoryState.json");
        SafeFile.Write(state, JsonConvert.SerializeObject(allMemoryState.OrderBy(static entry => entry.Value.totalUsed), Formatting.Indented));
        Engine.Log.Info(state);
    }

    /// <param name="isShown">A template that is only measured stays switched off: its scripts would look for the game.</param>
    private IEnumerator<Wait?> Load(string path, bool isShown)
    {
        state = assetLoad = path;
        List<SceneObject> before = [.. Engine.Objects.Roots];
        if (Path.GetExtension(path) == SceneEnding)
        {
            Engine.Log.Info("loadScene " + path);
            yield return Engine.Scenes.Load(path, add: true);
        }
        else
        {
            Engine.Log.Info("load " + path);
            Engine.Assets.Load<Template>(path)?.Copy(new SceneObject("Loaded") { Active = isShown });
        }

        yield return null;
        loaded = [.. Engine.Objects.Roots.Except(before)];
    }

    private IEnumerator<Wait?> Unload()
    {
        loaded.ForEach(static root => root.OrNull()?.Destroy());
        loaded.Clear();
        yield return null;
        if (assetLoad.Length > 0)
        {
            Engine.Assets.Unload(assetLoad);
            assetLoad = "";
        }
    }

    /// <summary>Bytes in the managed heap, of the whole process in memory, and reserved by it.</summary>
    private readonly record struct MemoryState(long monoUsed, long totalUsed, long totalReserved)
    {
        public static MemoryState operator -(MemoryState after, MemoryState before) =>
            new(after.monoUsed - before.monoUsed, after.totalUsed - before.totalUsed, after.totalReserved - before.totalReserved);

        public static MemoryState Now()
        {
            long heap = GC.GetTotalMemory(forceFullCollection: true);
            using Process process = Process.GetCurrentProcess();
            return new(heap, process.WorkingSet64, process.PrivateMemorySize64);
        }
    }
}
