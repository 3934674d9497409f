namespace Vantor;

/// <summary>Changes scenes. A change takes effect late in the frame in which it was asked for.</summary>
public sealed class SceneLoader
{
    private readonly GameEngine engine;
    private readonly List<SceneChange> loads = [];

    internal SceneLoader(GameEngine engine) => this.engine = engine;

    /// <summary>Name of the scene that replaced the last one.</summary>
    public string Current { get; private set; } = "";

    /// <summary>
    /// Loads a scene by its path, or by the end of it without the file's ending. A replacing load ends everything but the
    /// roots that survive scenes, and cancels loads that have not taken effect.
    /// </summary>
    public SceneChange Load(string path, bool add = false)
    {
        engine.CheckThread();
        if (!add)
        {
            loads.ForEach(static l => l.Cancel());
        }

        var load = new SceneChange(path, add);
        loads.Add(load);
        return load;
    }

    /// <summary>Carries out what was asked for; hooks of the new scenes may ask for more, which waits for the next frame.</summary>
    internal void Apply()
    {
        if (loads.Count == 0)
        {
            return;
        }

        SceneChange[] due = [.. loads];
        loads.Clear();
        foreach (SceneChange load in due)
        {
            if (!load.HasFailed)
            {
                Apply(load);
            }
        }
    }

    private void Apply(SceneChange load)
    {
        if (engine.Assets.Load<SceneAsset>(FindPath(load.Path)) is not { } scene)
        {
            load.HasFailed = true;
            return;
        }

        if (!load.IsAdded)
        {
            engine.Destruction.EndScene();
            Current = scene.Name;
            if (scene.Light is { } light)
            {
                engine.Part<DrawingWorld>().Light = light;
            }
        }

        engine.Lifecycle.Place(Copier.CopyTrees(scene.Holder.Children, engine.Assets.Shelf), null);
        load.IsDone = true;
    }

    private string FindPath(string name)
    {
        string path = name.EndsWith(AssetPaths.Scene, StringComparison.Ordinal) ? name : name + AssetPaths.Scene;
        return engine.Assets.Exists(path)
            ? path
            : engine.Assets.Paths.FirstOrDefault(p => p.EndsWith("/" + path, StringComparison.Ordinal)) ?? path;
    }
}
