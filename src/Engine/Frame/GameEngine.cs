namespace Vantor;

/// <summary>One running game: its objects, its time and the parts that move them. Many can run in one process.</summary>
public sealed class GameEngine : IDisposable
{
    [ThreadStatic]
    private static GameEngine? current;

    private readonly Dictionary<Type, object> parts = [];
    private readonly Action frame;
    private int thread;

    /// <summary>Makes an engine and enters it on this thread.</summary>
    public GameEngine(IPlatform platform, IRenderer renderer)
    {
        Enter();
        Platform = platform;
        Renderer = renderer;
        Log = new GameLog(platform.Clock);
        Guard = new Guard(Log);
        Time = new GameTime(platform.Clock);
        Phases = new FramePhases(Guard);
        Scripts = new ScriptRunner(this);
        Lifecycle = new Lifecycle(this);
        Destruction = new Destruction(this);
        Routines = new RoutineRunner(this);
        Timers = new TimerRunner(this);
        App = new AppState(this);
        Input = new PlayerInput(this);
        Assets = new AssetLibrary(this);
        Scenes = new SceneLoader(this);
        Work = new WorkQueue(this);
        Random = new SceneRandom((int)platform.Clock.GetUtcNow().Ticks);
        frame = new FrameLoop(this).Run;
    }

    /// <summary>The engine at work on this thread.</summary>
    public static GameEngine Current =>
        current ?? throw new InvalidOperationException("No engine runs on this thread: objects belong to the main thread.");

    public IPlatform Platform { get; }

    public IRenderer Renderer { get; }

    public GameLog Log { get; }

    public Guard Guard { get; }

    public GameTime Time { get; }

    public ObjectTree Objects { get; } = new();

    public FramePhases Phases { get; }

    public PlayerInput Input { get; }

    public AppState App { get; }

    public AssetLibrary Assets { get; }

    public SceneLoader Scenes { get; }

    public WorkQueue Work { get; }

    /// <summary>Shared chance; who needs the same numbers again owns a generator.</summary>
    public SceneRandom Random { get; }

    /// <summary>Read from the file on first use.</summary>
    public PlayerPreferences Preferences => field ??= new PlayerPreferences(this);

    internal ScriptRunner Scripts { get; }

    internal Lifecycle Lifecycle { get; }

    internal Destruction Destruction { get; }

    internal RoutineRunner Routines { get; }

    internal TimerRunner Timers { get; }

    /// <summary>
    /// The engine's one object of a type, made on first use. A part of the engine that needs state or turns in the frame is
    /// such an object; its constructor takes the engine, or nothing.
    /// </summary>
    public T Part<T>()
        where T : class
    {
        if (parts.TryGetValue(typeof(T), out object? part))
        {
            return (T)part;
        }

        CheckThread();
        T made = typeof(T).GetConstructor([typeof(GameEngine)]) is null ? Activator.CreateInstance<T>() : (T)Activator.CreateInstance(typeof(T), this)!;
        parts.Add(typeof(T), made);
        return made;
    }

    /// <summary>Makes this the current engine of the calling thread, which becomes its main thread.</summary>
    public void Enter()
    {
        current = this;
        thread = Environment.CurrentManagedThreadId;
    }

    /// <summary>Runs one frame.</summary>
    public void Step() => Within(frame);

    /// <summary>Runs something as this engine's main thread does: awaited tasks come back to it.</summary>
    internal void Within(Action action)
    {
        GameEngine? engineBefore = current;
        SynchronizationContext? contextBefore = SynchronizationContext.Current;
        Enter();
        SynchronizationContext.SetSynchronizationContext(Work.Context);
        try
        {
            action();
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(contextBefore);
            current = engineBefore;
        }
    }

    public void Dispose()
    {
        foreach (object part in parts.Values)
        {
            (part as IDisposable)?.Dispose();
        }

        if (current == this)
        {
            current = null;
        }
    }

    /// <summary>Throws on any thread but the engine's own.</summary>
    public void CheckThread()
    {
        if (Environment.CurrentManagedThreadId != thread)
        {
            throw new InvalidOperationException("Engine objects belong to the main thread; post work to it instead.");
        }
    }
}
