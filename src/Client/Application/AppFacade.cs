using Vantor;

[assembly: AuthoredWith(typeof(HouseTexts))]

namespace ZOLT;

/// <summary>Where the parts of the running game find each other: its managers by name, and the bus of messages.</summary>
/// <remarks>
/// Global managers live as long as the game. Scene managers end with their scene; until the next scene brings new ones they
/// count as absent.
/// </remarks>
public sealed class AppFacade
{
    private readonly GameEngine engine;
    private readonly OrderedDictionary<string, Manager> managers = [];
    private readonly Queue<Message> waiting = [];
    private SceneObject? globalHost;
    private SceneObject? sceneHost;

    public AppFacade(GameEngine engine)
    {
        this.engine = engine;
        Controller = new Controller(engine.Guard);
        foreach ((string message, Type command) in GameClasses.Commands)
        {
            Controller.RegisterCommand(message, (ICommand)Activator.CreateInstance(command)!);
        }
    }

    /// <summary>The facade of the game that runs on this thread.</summary>
    public static AppFacade Instance => GameEngine.Current.Part<AppFacade>();

    public Controller Controller { get; }

    /// <summary>The way to run game actions.</summary>
    public GameActionManager GameActions => RequireManager<RemoteManager>(ManagerName.Remote).GameActions;

    /// <summary>The object that carries the global managers. It drains the queue of messages once a frame.</summary>
    public SceneObject AppGameManager
    {
        get
        {
            if (globalHost is null)
            {
                globalHost = new SceneObject("GlobalManager") { SurvivesScenes = true };
                globalHost.AddScript<GlobalManager>(script => script.OnUpdateAction = Update);
                AddManager<UpdateManager>(ManagerName.UpdateManager);
            }

            return globalHost;
        }
    }

    /// <summary>The object that carries the managers of the present scene.</summary>
    public SceneObject AppSceneManager => sceneHost.Alive() ? sceneHost : sceneHost = new SceneObject("LocalManager");

    /// <summary>The living manager of that name, made if there is none.</summary>
    /// <exception cref="InvalidCastException">The name belongs to a manager of another class.</exception>
    public T AddManager<T>(string typeName, bool global = true)
        where T : Manager, new()
    {
        if (GetManager<T>(typeName) is { } present)
        {
            return present;
        }

        T manager = (global ? AppGameManager : AppSceneManager).AddScript<T>();
        managers[typeName] = manager;
        return manager;
    }

    /// <summary>Adds the manager whose class bears this name; null when the game has no such class.</summary>
    public Manager? AddManager(string typeName, bool global = true)
    {
        if (GetManager<Manager>(typeName) is { } present)
        {
            return present;
        }

        if (!GameClasses.Managers.TryGetValue(typeName, out Type? type))
        {
            return null;
        }

        var manager = (Manager)(global ? AppGameManager : AppSceneManager).AddScript(type);
        managers[typeName] = manager;
        return manager;
    }

    /// <summary>The living manager of that name, or null.</summary>
    /// <exception cref="InvalidCastException">The name belongs to a manager of another class.</exception>
    public T? GetManager<T>(string typeName)
        where T : Manager =>
        managers.GetValueOrDefault(typeName).OrNull() is { } manager ? (T)manager : null;

    /// <summary>The living manager of that name, for all who come after the start-up has made it.</summary>
    /// <exception cref="InvalidOperationException">There is none.</exception>
    /// <exception cref="InvalidCastException">The name belongs to a manager of another class.</exception>
    public T RequireManager<T>(string typeName)
        where T : Manager =>
        GetManager<T>(typeName) ?? throw new InvalidOperationException($"The manager \"{typeName}\" is asked for while it is absent.");

    public bool Contains(string typeName) => GetManager<Manager>(typeName) is not null;

    /// <summary>Ends the manager of that name, if there is one.</summary>
    public void RemoveManager(string typeName)
    {
        if (managers.Remove(typeName, out Manager? manager) && manager.Alive())
        {
            manager.Destroy();
        }
    }

    /// <summary>All living managers in the order in which they were first added.</summary>
    public List<Manager> GetAllManagers() => [.. managers.Values.Where(static m => m.Alive())];

    /// <summary>Acts on a message now: when the call returns, the command and all views have had it.</summary>
    public void SendMessageCommand(string message, object? body = null) => Controller.ExecuteCommand(new Message(message, body));

    /// <summary>Queues a message for the next frame.</summary>
    public void SendAsynMessageCommand(string message, object? body = null) => waiting.Enqueue(new Message(message, body));

    /// <summary>Carries out what is queued, and what is queued meanwhile.</summary>
    public void Update()
    {
        while (waiting.TryDequeue(out Message? message))
        {
            Controller.ExecuteCommand(message);
        }
    }

    /// <summary>Lets every manager forget the run of the game that ends.</summary>
    public void Restart()
    {
        waiting.Clear();
        foreach (Manager manager in GetAllManagers())
        {
            engine.Guard.Run(manager, static m => m.Restart());
        }
    }
}
