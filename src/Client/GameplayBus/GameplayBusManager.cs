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

    private GameplayBusGameplayState_Scene Place => GameplayInfo.StateOf<GameplayBusGameplayState_Scene>(eType.SCENE);

    public override void Init() => Initialize();

    /// <summary>Begins anew for the player who is logged in now: nobody listens, nothing waits.</summary>
    public void Initialize()
    {
        Restart();
        requestSequence = new GameplayBusRequestSequence(Engine, GameplayInfo) { Perform = DoUnasked };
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

    /// <summary>Opens or closes pages that the player has not asked for.</summary>
    /// <remarks>One that greets the player comes together with the village: the picture without it, which lies behind the page, is not shown.</remarks>
    public void DoUnasked(Action action)
    {
        if (PageManager is not { } pages)
        {
            action();
            return;
        }

        pages.OpenUnasked(action);
        GameplayInfo.StateOf<GameplayBusGameplayState_UI>(eType.UI).Update(pages);
        if (Place.ArrivedIn == Engine.Time.FrameCount && pages.FrontPage is not null)
        {
            Engine.Part<DrawingWorld>().Withhold();
        }
    }

    public void OnGameplayReuqestAdded(GameplayBusRequestOrder? order)
    {
        if (order is not null)
        {
            requestSequence?.AddRequestToBuff(order);
        }
    }

    public override void ManageUpdate()
    {
        Place.Look(Engine);
        UpdateRequests(Engine.Time.FrameTime);
    }

    /// <summary>Most ways home end in the middle of a frame. What greets the player must not miss it, and lessons have had their say by now.</summary>
    protected override void OnLateUpdate()
    {
        int before = Place.ArrivedIn;
        Place.Look(Engine);
        if (Place.ArrivedIn != before)
        {
            UpdateRequests(0);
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

    /// <summary>Nothing moves while another player's records are loaded.</summary>
    private void UpdateRequests(float seconds)
    {
        if (initializeProfileMark is not null && initializeProfileMark == DataManager.ProfileId)
        {
            requestSequence?.Update(seconds);
        }
    }
}
