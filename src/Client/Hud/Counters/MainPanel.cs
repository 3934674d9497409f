using Vantor;

namespace ZOLT.UI.ResourceCollection;

/// <summary>A strip of counters that comes for a few seconds when something is collected while the village's own are out of sight.</summary>
/// <remarks>
/// It holds only the counters of what was gained, at an edge where the page has room. It fades and does not move, so that what
/// flies to it knows its place, unless another page opens and would be covered. Sits beside a <see cref="CanvasGroup"/>.
/// </remarks>
public sealed class MainPanel : CounterGroup
{
    private const float FadeInTime = 0.15f;
    private const float RowHeight = 84;

    private readonly List<HudView> shown = [];
    private bool isPlaced;

    public enum State
    {
        Idle = 1,
        Showing = 2,
        FadingOut = 3,
    }

    /// <summary>Seconds, unless the gain says otherwise.</summary>
    public float showingTime { get; set; } = 3;

    public float fadeoutTime { get; set; } = 1;

    /// <summary>Its conditions say where the strip may show.</summary>
    public GameplayBusRequestProfile gameplayBus { get; set; } = null!;

    public State state { get; private set; } = State.Idle;

    private CanvasGroup Group => SceneObject.GetScript<CanvasGroup>()!;

    public bool CanShow() => gameplayBus.Conditions.TrueForAll(condition => condition.Match(GameplayBusManager.GameplayInfo));

    public override void OnMessage(IMessage message)
    {
        if (message.Body is GameplayBusMVCCommand_Trigger { TriggerType: GameplayBusMVCCommand_Trigger.eTriggerType.UI_DISPLAYED })
        {
            isPlaced = false;
        }
        else if (message.Body is CurrencyGainData gain && state != State.FadingOut && gain.items.Any(item => Find(item.ItemId) is not null) && CanShow())
        {
            Show(gain);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.COLLECT_CURRENCY, NotiConst.GAMEPLAY_BUS]);
        base.OnCreated();
    }

    protected override void OnUpdate()
    {
        if (state == State.Idle)
        {
            return;
        }

        if (state == State.Showing && !CanShow())
        {
            state = State.FadingOut;
        }

        bool isShowing = state == State.Showing;
        Group.Alpha = Blend.Towards(Group.Alpha, isShowing ? 1 : 0, Engine.Time.RealFrameTime / (isShowing ? FadeInTime : fadeoutTime));
        if (!isShowing && Group.Alpha == 0)
        {
            Rest();
        }
    }

    /// <remarks>Late in the frame, as the page that presents a prize opens together with the gain.</remarks>
    protected override void OnLateUpdate()
    {
        if (state == State.Showing && !isPlaced)
        {
            isPlaced = true;
            EdgeRoom.Put(SceneObject.GetScript<Placement>()!);
        }
    }

    /// <summary>The flag outlives the scene, and would hold pop-ups back for ever.</summary>
    protected override void OnDestroyed()
    {
        Rest();
        base.OnDestroyed();
    }

    private void Show(CurrencyGainData gain)
    {
        if (state == State.Idle)
        {
            shown.Clear();
            SetFlag(isShown: true);
        }

        HudView[] added = [.. hudViews.Where(view => gain.Contains(view.GetID())).Except(shown)];
        if (added.Length > 0)
        {
            shown.AddRange(added);
            Arrange();
        }

        state = State.Showing;
        StartTimer(nameof(PlayOutAnim), gain.hudTimeS > 0 ? gain.hudTimeS : showingTime, PlayOutAnim);
    }

    private void Arrange()
    {
        foreach (HudView view in hudViews)
        {
            view.SceneObject.GetScript<CanvasGroup>()!.Alpha = shown.Contains(view) ? 1 : 0;
            view.SceneObject.GetScript<Placement>()!.Top = Math.Max(0, shown.IndexOf(view)) * RowHeight;
        }

        SceneObject.GetScript<Placement>()!.Height = shown.Count * RowHeight;
        isPlaced = false;
    }

    private void PlayOutAnim() => state = state == State.Showing ? State.FadingOut : state;

    private void Rest()
    {
        if (state != State.Idle)
        {
            state = State.Idle;
            SetFlag(isShown: false);
        }
    }

    private void SetFlag(bool isShown) => facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.COLLECT_RESOURCE_ANIMATION, isShown);
}
