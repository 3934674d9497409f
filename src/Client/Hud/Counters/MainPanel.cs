using Vantor;

namespace ZOLT.UI.ResourceCollection;

/// <summary>A strip of counters that comes for a few seconds when something is collected while the village's own are out of sight.</summary>
/// <remarks>It slides into the upper edge of the screen, which all pages leave free. Sits beside a <see cref="HudSlide"/>.</remarks>
public sealed class MainPanel : CounterGroup
{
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

    private HudSlide Slide => SceneObject.GetScript<HudSlide>()!;

    public bool CanShow() => gameplayBus.Suits(GameplayBusManager.GameplayInfo);

    /// <summary>Whether a gain belongs to a page. What is earned in the scene behind it belongs to the scene's counters.</summary>
    public bool Takes(CurrencyGainData gain) => gain.orderinlayer != 0 && CanShow();

    public override void OnMessage(IMessage message)
    {
        if (message.Body is CurrencyGainData gain)
        {
            if (state != State.FadingOut && gain.items.Any(item => Find(item.ItemId) is not null) && Takes(gain))
            {
                Show(gain);
            }
        }
        else if (state == State.Showing && !CanShow())
        {
            StopTimer(nameof(PlayOutAnim));
            PlayOutAnim();
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.COLLECT_CURRENCY, NotiConst.UI_PAGE_CHANGED]);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        Slide.Visible = state == State.Showing;
        Slide.Jump();
    }

    /// <summary>The flag would outlive the scene.</summary>
    protected override void OnDestroyed()
    {
        RemoveGameplayBus();
        base.OnDestroyed();
    }

    private void Show(CurrencyGainData gain)
    {
        if (state == State.Idle)
        {
            PlayInAnim();
        }

        StartTimer(nameof(PlayOutAnim), gain.hudTimeS > 0 ? gain.hudTimeS : showingTime, PlayOutAnim);
    }

    private void PlayInAnim()
    {
        state = State.Showing;
        Slide.Visible = true;
        SetFlag(isShown: true);
    }

    private void PlayOutAnim()
    {
        state = State.FadingOut;
        Slide.Visible = false;
        StartTimer(nameof(RemoveGameplayBus), fadeoutTime, RemoveGameplayBus);
    }

    private void RemoveGameplayBus()
    {
        if (state != State.Idle)
        {
            state = State.Idle;
            SetFlag(isShown: false);
        }
    }

    private void SetFlag(bool isShown) => facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.COLLECT_RESOURCE_ANIMATION, isShown);
}
