using ZOLT.Client;
using static ZOLT.GameplayBusMVCCommand_Trigger;

namespace ZOLT;

public enum BreedingHouseStateKey
{
    None = 0,
    WaitingHelp = 1,
    WaitingHelpWorldWide = 2,
    Spin = 3,
    InBreeding = 4,
    PutChild = 5,
}

/// <summary>Where the breeding of one nest stands for the player: what a tap opens, and what comes next.</summary>
/// <remarks>A state also ends when the session has gone on without it, so a nest never hangs on a page that was lost.</remarks>
public abstract class BreedingHouseState
{
    protected BreedingHouseState(string breedingRoomId)
    {
        this.breedingRoomId = breedingRoomId;
        Facade.TellBus(eTriggerType.BREEDING_STATUS_UPDATE);
    }

    public abstract BreedingHouseStateKey Key { get; }

    /// <summary>The state opens its page by itself when it begins.</summary>
    public bool NeedAutoUI { get; init; }

    protected static AppFacade Facade => AppFacade.Instance;

    protected static PageManager? Pages => Facade.GetManager<PageManager>(ManagerName.PageManager);

    protected string breedingRoomId { get; }

    protected bool isFinished { get; set; }

    /// <summary>What the next state gets as its <see cref="NeedAutoUI"/>.</summary>
    protected bool needAutoNextUI { get; set; }

    /// <summary>The state in which a nest is found; null for a session that waits for nobody.</summary>
    public static BreedingHouseState? Create(string room) => DataManager.BreedingStatuses?.Find(room) switch
    {
        null or { state: BreedingState.NULL or BreedingState.CHOOSING } => new BreedingHouseStateNone(room),
        { state: BreedingState.CHOOSED } => new BreedingHouseStateSpin(room),
        { state: BreedingState.BREEDING } =>
            BreedingHelper.IsBreedingFinished(room) ? new BreedingHouseStatePutChild(room) : new BreedingHouseStateInBreeding(room),
        { state: BreedingState.WAITING_HELP, type: BreedingType.Clan } => new BreedingHouseStateWaitingHelp(room),
        { state: BreedingState.WAITING_HELP, type: BreedingType.WorldWide } => new BreedingHouseStateWaitingHelpWordWide(room),
        _ => null,
    };

    public virtual void Enter()
    {
        if (NeedAutoUI)
        {
            HandleSelected();
        }
    }

    public virtual void Update(float deltaTime)
    {
    }

    public virtual void Exit()
    {
    }

    public virtual bool IsFinished() => isFinished;

    public abstract BreedingHouseState GetNext();

    /// <summary>The player has tapped the nest.</summary>
    public virtual void HandleSelected() => Facade.SendMessageCommand(NotiConst.BREED_SELECT_BREED_ROOM, breedingRoomId);

    public virtual void HandleMessage(IMessage message)
    {
    }

    public BreedingType GetBreedingType() => DataManager.BreedingStatuses?.Find(breedingRoomId)?.type ?? BreedingType.Normal;

    public bool IsBreedingState(BreedingState breedingState) => BreedingHelper.GetState(breedingRoomId) == breedingState;

    protected static bool IsOpen(PageEnum page) => Pages?.GetPopUpPageInfo(page) is not null;

    protected bool IsForThisRoom(IMessage message, string name) => message.Name == name && message.Body as string == breedingRoomId;
}
