using Vantor;
using ZOLT.Client;
using static ZOLT.GameplayBusGameplayState;

namespace ZOLT;

/// <summary>Knows the player's situation, and carries out what waits for a better one.</summary>
/// <remarks>
/// "GameplayBus" messages change the situation at once. "AddGameplayBusRequest" messages wait until the conditions of their
/// profile hold.
/// </remarks>
[ManagerKey(ManagerName.GameplayBusManager)]
public sealed class GameplayBusManager : Manager
{
    private readonly OrderedDictionary<string, Action> gameplayTriggerHandlers = [];
    private GameplayBusRequestSequence? requestSequence;
    private string? initializeProfileMark;

    public IReadOnlyDictionary<eType, GameplayBusGameplayState> GamePlayState { get; private set; } = null!;

    public IGameplayInfo GameplayInfo { get; private set; } = null!;

    public override void Init() => Initialize();

    /// <summary>Begins anew for the player who is logged in now: nobody listens, nothing waits.</summary>
    public void Initialize()
    {
        Restart();
        requestSequence = new GameplayBusRequestSequence(Engine, GameplayInfo)
        {
            // Its page may still wait for another to be gone, and tells of itself only when it is there.
            Launched = () => GameplayInfo.StateOf<GameplayBusGameplayState_UI>(eType.UI).Update(PageManager),
        };
        initializeProfileMark = DataManager.ProfileId;
    }

    public override void Restart()
    {
        gameplayTriggerHandlers.Clear();
        foreach (GameplayBusGameplayState state in GamePlayState.Values)
        {
            state.Reset();
        }
    }

    /// <summary>Lets someone hear of every change of the situation, until the next restart.</summary>
    public void AddGameplayListener(string id, Action action)
    {
        if (!gameplayTriggerHandlers.TryAdd(id, action))
        {
            Engine.Log.Error($"Gameplay Listener {id} has already been  added!");
        }
    }

    public void ClearGameplayListener(string id)
    {
        if (!gameplayTriggerHandlers.Remove(id))
        {
            Engine.Log.Error($"Missing Gameplay Listener {id} !");
        }
    }

    /// <summary>Fills a list with what waits.</summary>
    public void ApplyRequestsInfo(List<IGameplayBusRequestInfo> infos)
    {
        infos.Clear();
        requestSequence?.ApplyRequestsInfo(infos);
    }

    public void OnGameplayTrigger()
    {
        foreach (Action handler in gameplayTriggerHandlers.Values.ToArray())
        {
            Engine.Guard.Run(this, handler);
        }
    }

    public void OnGameplayReuqestAdded(GameplayBusRequestOrder? order)
    {
        if (order is not null)
        {
            requestSequence?.AddRequestToBuff(order);
        }
    }

    /// <summary>Nothing moves while another player's records are loaded, nor before the scene is in sight with its pages.</summary>
    public override void ManageUpdate()
    {
        if (initializeProfileMark is not null && initializeProfileMark == DataManager.ProfileId
            && PageManager is { Inited: true } && LoadingPageManager.Of(Engine).Page is null)
        {
            requestSequence?.Update(Engine.Time.FrameTime);
        }
    }

    protected override void OnCreated()
    {
        GamePlayState = new Dictionary<eType, GameplayBusGameplayState>
        {
            [eType.SCENE] = new GameplayBusGameplayState_Scene(),
            [eType.UI] = new GameplayBusGameplayState_UI(),
            [eType.BUILDING_EDIT_STATE] = new GameplayBusGameplayState_BuildingEdit(),
            [eType.CLAN] = new GameplayBusGameplayState_Clan(),
            [eType.FLAG] = new GameplayBusGameplayState_Flag(Engine.Log),
            [eType.DOWNLOAD] = new GameplayBusGameplayState_Download(),
            [eType.OTASTAGE] = new GameplayBusGameplayState_OTAStage(),
        };
        GameplayBusConsole console = SceneObject.AddScript<GameplayBusConsole>(script => script.Initialize(this));
        GameplayInfo = console;
    }

    protected override void OnStart() => RegisterUpdateScript();
}
