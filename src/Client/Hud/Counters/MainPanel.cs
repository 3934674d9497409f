using System.Numerics;
using Vantor;

namespace ZOLT.UI.ResourceCollection;

/// <summary>A strip of counters that comes for a few seconds when something is collected while the village's own are out of sight.</summary>
/// <remarks>
/// Only the counters of what was gained show, each in the upper part of the screen beside whatever the page has there. One that shows keeps its
/// place when others join it, since things are on their way there. Its object fills the screen and has a <see cref="CanvasGroup"/>.
/// </remarks>
public sealed class MainPanel : CounterGroup
{
    private const float FadeInTime = 0.15f;
    private const float Gap = 12;

    /// <summary>Beside the large letters of a title a counter needs more air.</summary>
    private const float TitleGap = 30;
    private const float SideMargin = 21;
    private const float LookInterval = 0.2f;

    /// <summary>So far a counter's icon stands out at its left.</summary>
    private const float IconReach = 24;

    /// <summary>Where it would stand on an empty screen, and how far it may make way for a page.</summary>
    private const float HighestTop = 45;
    private const float LongestPush = 700;

    private readonly List<HudView> shown = [];
    private UIBase? page;
    private bool hidesPage;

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

    private Placement Screen => SceneObject.GetScript<Placement>()!;

    public bool CanShow() => gameplayBus.Suits(GameplayBusManager.GameplayInfo);

    public override void OnMessage(IMessage message)
    {
        if (message.Body is CurrencyGainData gain && state != State.FadingOut && gain.items.Any(item => Find(item.ItemId) is not null) && CanShow())
        {
            Show(gain);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.COLLECT_CURRENCY);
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
        bool isInTheWay = hidesPage || HidesLesson();
        Group.Alpha = Blend.Towards(
            Group.Alpha, isShowing && !isInTheWay ? 1 : 0, Engine.Time.RealFrameTime / (isShowing || isInTheWay ? FadeInTime : fadeoutTime));
        if (!isShowing && Group.Alpha == 0)
        {
            Rest();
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
            hidesPage = false;
            SetFlag(isShown: true);
        }

        HudView[] added = [.. hudViews.Where(view => gain.Contains(view.GetID())).Except(shown)];
        if (added.Length > 0)
        {
            Arrange(added);
        }

        state = State.Showing;
        StartTimer(nameof(LookBelow), LookInterval, LookBelow, LookInterval);
        StartTimer(nameof(PlayOutAnim), gain.hudTimeS > 0 ? gain.hudTimeS : showingTime, PlayOutAnim);
    }

    private void Arrange(HudView[] added)
    {
        page = PageManager?.FrontPage;
        Placement screen = Screen;
        Area whole = Area.Around(Vector2.Zero, screen.Size.X - (2 * SideMargin), screen.Size.Y - (2 * HighestTop));
        List<Area> others = shown.ConvertAll(AreaOf);
        CanvasSurvey survey = Engine.Part<CanvasSystem>().Survey();
        List<Area> titles = survey.FindTaken(screen, TitleGap, static widget => !IsGain(widget) && FrontPageSurvey.IsTitle(widget));
        List<Area> taken = [.. titles, .. survey.FindTaken(screen, Gap, static widget => !IsGain(widget))];

        // On a crowded page words may be hidden for a moment, but neither its title nor a button.
        List<Area> kept = [.. titles, .. survey.FindTaken(screen, Gap, static widget => !IsGain(widget) && widget is PressWidget)];
        foreach (HudView view in added)
        {
            Placement place = view.SceneObject.GetScript<Placement>()!;
            (place.CentreX, place.Top) = (0, HighestTop);
            Area wanted = AreaOf(view);
            Vector2 push = FindBelow(wanted)
                ?? SignRoom.Find(wanted, whole, [.. taken, .. others], LongestPush)
                ?? SignRoom.Find(wanted, whole, [.. kept, .. others], LongestPush) ?? default;
            (place.CentreX, place.Top) = (push.X, HighestTop - push.Y);
            others.Add(AreaOf(view));
            shown.Add(view);
        }

        Array.ForEach(hudViews, view => view.SceneObject.GetScript<CanvasGroup>()!.Alpha = shown.Contains(view) ? 1 : 0);

        // Two counters read as one strip below each other, and as litter anywhere else.
        Vector2? FindBelow(Area wanted)
        {
            if (others is not [.., var last])
            {
                return null;
            }

            Vector2 push = new(last.Left - wanted.Left, last.Top - wanted.Top - wanted.Height - Gap);
            Area there = wanted with { Left = wanted.Left + push.X, Top = wanted.Top + push.Y };
            return SignRoom.Find(there, whole, [.. kept, .. others], longestPush: 1) == Vector2.Zero ? push : null;
        }
    }

    /// <summary>From the middle of the screen, with y upwards.</summary>
    private Area AreaOf(HudView view)
    {
        Placement place = view.SceneObject.GetScript<Placement>()!;
        (float width, float height) = (place.Width ?? 0, place.Height ?? 0);
        return new Area((place.CentreX ?? 0) - (width / 2) - IconReach, (Screen.Size.Y / 2) - (place.Top ?? 0) - height, width + IconReach, height);
    }

    /// <summary>A lesson may begin to speak where the counters have found their place.</summary>
    private bool HidesLesson() => Engine.Objects.FindScripts<TutorialHotArea>()
        .Exists(lesson => lesson is { IsRunning: true, Speaker: { SceneObject.IsActive: true } words }
            && shown.Exists(view => OnScreen(words).Overlap(OnScreen(view.SceneObject.GetScript<Placement>()!)) is { Width: > 0, Height: > 0 }));

    /// <summary>Another page than the one over which the counters found their place may be in front by now, and have anything there.</summary>
    private void LookBelow()
    {
        bool isSamePage = PageManager?.FrontPage == page;
        List<Area> taken = Engine.Part<CanvasSystem>().Survey().FindTaken(
            Screen, gap: 0, widget => !IsGain(widget) && (!isSamePage || FrontPageSurvey.IsTitle(widget)));
        hidesPage = shown.Exists(view => taken.Exists(thing => SignRoom.Overlap(thing, AreaOf(view))));
    }

    private static bool IsGain(Widget widget) => widget.SceneObject.GetScriptInParents<CurrencyGain>() is not null;

    private static Area OnScreen(Placement place)
    {
        (Vector2 one, Vector2 other) = (place.ScreenPoint(Vector2.Zero), place.ScreenPoint(Vector2.One));
        return Area.Around((one + other) / 2, MathF.Abs(one.X - other.X), MathF.Abs(one.Y - other.Y));
    }

    private void PlayOutAnim() => state = state == State.Showing ? State.FadingOut : state;

    private void Rest()
    {
        if (state != State.Idle)
        {
            state = State.Idle;
            StopTimer(nameof(LookBelow));
            SetFlag(isShown: false);
        }
    }

    private void SetFlag(bool isShown) => facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.COLLECT_RESOURCE_ANIMATION, isShown);
}
