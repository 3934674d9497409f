/*
 * Drives a shark with two behaviours, waiting under a hint and swimming away, of which Tick keeps
 * one entered. Init must come first, as it creates both and starts the timer through Refresh. Once
 * a second Tick checks whether the remembered request still exists and swaps the behaviours when
 * the answer changes. When the time for leaving is up, the leaving behaviour calls Vanish, which
 * has the shark removed.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Lets a shark wait while its wish is open, and swim off once it is fulfilled or withdrawn.</summary>
public sealed class RequestSharkController : View
{
    private const float LeaveSeconds = 30;

    private readonly SceneRandom random = new();
    private FishData? fish;
    private ReefRequestInstance? request;
    private SharkRequestBehaviour waiting = null!;
    private WanderAwayBehaviour leaving = null!;

    public enum eState
    {
        /// <summary>
        /// Differs from both results of Tick, so the first Tick after Init always enters a
        /// behaviour.
        /// </summary>
        Null,
        Request,
        Leave,
    }

    public eState State { get; private set; }

    internal string FishId => fish?.Id ?? "";

    /// <summary>Its model is that of a baby.</summary>
    internal bool LooksYoung { get; private set; }

    /// <summary>Holds the shark still while the player looks at its wish.</summary>
    [NotAuthored]
    public bool Pause
    {
        get;
        set
        {
            field = value;
            // Either may be the active one, so both are switched; State and the time already spent
            // leaving are kept.
            waiting.Enabled = leaving.Enabled = !value;
        }
    }

    public void Init(FishData fishData)
    {
        (fish, LooksYoung) = (fishData, !fishData.IsAdult);
        VillageAnchors anchors = FrogmanAndSharkManager.Instance!.Anchors;
        BattleSharkVisualVillageConfig swim = BattleSharkVisualHelper.GetVillageSceneConfig(SceneObject);
        waiting = SceneObject.AddScript<SharkRequestBehaviour>();
        waiting.Init(new HintBehaviour.InitData(anchors.GetNextRequestTrack(), swim.VillageSpeed, swim.VillageRotationSpeed));
        leaving = SceneObject.AddScript<WanderAwayBehaviour>();
        leaving.Init(new WanderAwayBehaviour.InitData(
            swim.VillageSpeed, swim.VillageRotationSpeed, anchors.GetNextLeaveAnchor(random), Vanish, LeaveSeconds));
        FrogmanAndSharkManager.Instance!.Swimmers.Add(Transform);
        Refresh();
    }

    /// <summary>Looks the shark's wish up again.</summary>
    public void Refresh()
    {
        // Tick only asks whether this very instance still exists, so a new wish is noticed here
        // alone; a shark already leaving then goes back to waiting.
        request = fish is null ? null : DataManager.ReefRequest?.GetByFishId(fish.Id);
        StartTimer(nameof(Tick), 0, Tick, 1);
    }

    public override void OnMessage(IMessage message)
    {
        // The body names the shark that is meant; before Init there is no fish, and the behaviours
        // that Pause needs may be missing.
        if (fish is not null && message.Body is string id && id == fish.Id)
        {
            Pause = message.Name == NotiConst.REEF_REQUEST_PAUSE_SHARK;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.REEF_REQUEST_PAUSE_SHARK, NotiConst.REEF_REQUEST_RESUME_SHARK]);
        base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        FrogmanAndSharkManager.Instance?.Swimmers.Remove(Transform);
        base.OnDestroyed();
    }

    private void Tick()
    {
        bool isOpen = request is not null && DataManager.ReefRequest?.GetByInstanceId(request.RawData.instanceId) is not null;
        eState next = isOpen ? eState.Request : eState.Leave;
        if (next == State)
        {
            return;
        }

        State = next;
        if (isOpen)
        {
            // Exit does nothing to a behaviour that isn't active, so the first change needs no
            // special case.
            leaving.Exit(null);
            waiting.Enter(null);
        }
        else
        {
            leaving.Enter(null);
            waiting.Exit(null);
        }
    }

    private void Vanish() => VillageSharkManager?.RemoveRequestShark(fish!.Id);
}
