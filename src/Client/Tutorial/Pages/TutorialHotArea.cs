using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Leaves one thing free in a veil: it moves its hole over a target, wherever that is, and lights up the edge.</summary>
/// <remarks>
/// Touches fall through the hole to widgets, which can be tapped, held or dragged as always. Something of the village gets every
/// tap in the hole, whatever swims before it. While it is out of sight there is no hole, and the camera goes to look for it.
/// A lesson often comes while a finger is already on its way to something else: see <see cref="GivesWay"/>.
/// </remarks>
public sealed class TutorialHotArea : Widget
{
    private const float SearchPause = 1.2f;
    private const float EdgeOfScreen = 60;

    /// <summary>A shark that waited behind the menu at the side could hardly be touched, and the camera doesn't go that far.</summary>
    private const float SideMenu = 240;

    private const float SharkDistance = .2f;
    private const float SharkWaits = .3f;
    private const float OffCentre = 120;
    private const double HoldSeconds = .25;

    /// <summary>A thing that has not shown for so long may never come.</summary>
    private const double Patience = 5;

    /// <summary>Whoever touches something sooner hasn't seen the lesson yet.</summary>
    private const double NoticeSeconds = .5;

    private static readonly Rgba HotColor = Rgba.Hex(0xFF0000, .5f);

    private SceneObject? target;
    private double nextSearch;
    private double lastSeen;
    private double? showsSince;
    private double? speaksSince;
    private bool isHeld;
    private bool isInScene;
    private LessonGuide? guide;
    private Area spot;

    /// <summary>As <see cref="TutorialTargets"/> reads it. Empty for a veil without a hole.</summary>
    public string Target { get; set; } = "";

    /// <summary>What stands out of the target and is lit with it, written like <see cref="Target"/>.</summary>
    public string Tag { get; set; } = "";

    /// <summary>Something of the village that leads where the target does, written like <see cref="Target"/>: a tap on it is taken too.</summary>
    public string Twin { get; set; } = "";

    /// <summary>The target may never come, as while time stands still: without it any touch goes on.</summary>
    public bool MayBeMissing { get; set; }

    /// <summary>The target is only to be looked at: a tap on the words about it goes on as well.</summary>
    public bool WordsCount { get; set; }

    /// <summary>How far the hole reaches beyond a widget.</summary>
    public float Room { get; set; } = 18;

    /// <summary>Width and height of the hole round something that stands in the scene; zero fits it to what is seen of the thing.</summary>
    public Vector2 SceneSize { get; set; }

    /// <summary>Cuts the hole; its children are the veil.</summary>
    public Placement Hole { get; set; } = null!;

    /// <summary>What the words are about besides, written like <see cref="Target"/>: it stays bright, but can't be touched.</summary>
    public string Shown { get; set; } = "";

    /// <summary>Cuts the veil away from what is <see cref="Shown"/>.</summary>
    public Placement? Light { get; set; }

    /// <summary>The speaker's portrait and words.</summary>
    public Placement? Speaker { get; set; }

    /// <summary>Points at the hole.</summary>
    public Placement? Fin { get; set; }

    /// <summary>The light round the hole.</summary>
    public TutorialRing? Ring { get; set; }

    /// <summary>Tells that any touch goes on.</summary>
    public SceneObject? GoesOn { get; set; }

    /// <summary>Covers all but the hole.</summary>
    public ButtonClickEventPasser Guard { get; set; } = null!;

    /// <summary>Nobody has asked for the lesson: buttons go on working below it, and until it can be noticed so does all else.</summary>
    [NotAuthored]
    public bool GivesWay { get; set; }

    /// <summary>Someone has touched what lies in the hole, or, without a target, anything.</summary>
    public event Action? Touched;

    /// <summary>Whether there is something to touch.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>There is nothing to touch and nothing to wait for.</summary>
    public bool AnyTouchGoesOn => !IsOpen && (Target.Length == 0 || MayBeMissing);

    /// <summary>Until the player can have noticed the lesson, and while he finishes what he began before.</summary>
    private bool IsNew => Now < NoticedAt || Engine.Input.Touches.Any(touch => touch.StartTime < NoticedAt);

    private double NoticedAt => (showsSince ?? Now) + NoticeSeconds;

    protected override void OnStart()
    {
        lastSeen = Now;
        Follow();
        Approach();
    }

    protected override void OnLateUpdate()
    {
        Follow();
        ShowHeld(Held().Any(touch => Now - touch.StartTime > HoldSeconds));
        foreach (Touch touch in Engine.Input.Touches)
        {
            if (touch.Phase == TouchPhase.Ended && IsMeant(touch) && (IsOpen ? IsDone(touch) : AnyTouchGoesOn && IsAnswer(touch)))
            {
                if (TakesTouches)
                {
                    TapInScene(target);
                }

                Touched?.Invoke();
            }
            else if (IsOpen && IsMeant(touch) && TwinAt(touch.Start) is { } twin)
            {
                if (touch.Phase == TouchPhase.Ended && TwinAt(touch.Position) == twin)
                {
                    TapInScene(twin);
                    Touched?.Invoke();
                }
            }
            else if (touch.Phase == TouchPhase.Began && IsOpen && !isHeld && IsMeant(touch) && IsAnswer(touch)
                && !IsIn(touch.Position) && !AnswersWords(touch))
            {
                // The veil keeps this tap from a button that looks alive. It must not seem lost.
                Ring?.Call();
            }
        }
    }

    /// <summary>What is done is done: a button that is still held goes up.</summary>
    protected override void OnDisabled()
    {
        foreach (Touch touch in Held())
        {
            PointerEvents.Send<IPointerUp>(target, listener => listener.OnPointerUp(new PointerEvent(touch, target)));
        }
    }

    /// <summary>Around the hole the guard decides.</summary>
    protected override bool Hits(Vector2 point) => IsOpen && spot.Contains(point);

    protected override void PaintAbove(Painter painter)
    {
        if (AppFacade.Instance.RequireManager<TutorialManager>(ManagerName.Tutorial).ShowHotArea)
        {
            painter.Gradient(IsOpen ? spot : Bounds, HotColor, HotColor);
        }
    }

    private bool IsIn(Vector2 pixel) => spot.Contains(Engine.Part<CanvasSystem>().ToWidget(Placement, pixel));

    private bool IsDone(Touch touch) => (IsIn(touch.Start) && IsIn(touch.Position))
        || (AnswersWords(touch) && IsOnWords(touch.Position));

    private bool AnswersWords(Touch touch) => WordsCount && touch.StartTime >= speaksSince + NoticeSeconds && IsOnWords(touch.Start);

    private bool IsOnWords(Vector2 pixel) =>
        TutorialTargets.AreaOf(Placement, Speaker!.SceneObject, Vector2.Zero)!.Value.Contains(Engine.Part<CanvasSystem>().ToWidget(Placement, pixel));

    /// <summary>A dialog above the lesson keeps its touches to itself.</summary>
    private bool IsMeant(Touch touch) =>
        !touch.IsWheel && !(touch.Widget.OrNull()?.GetScriptInParents<Canvas>()?.Order > SceneObject.GetScriptInParents<Canvas>()?.Order);

    /// <summary>The player has seen the lesson, and means no button below it.</summary>
    private bool IsAnswer(Touch touch) => touch.StartTime >= NoticedAt && !(GivesWay && Guard.Below(touch.Start) is not null);

    /// <summary>The fingers that hold the target.</summary>
    private Touch[] Held() => IsOpen && target?.GetScript<Placement>() is not null
        ? [.. Engine.Input.Touches.Where(touch => !touch.IsOver && IsMeant(touch) && IsIn(touch.Start))]
        : [];

    /// <summary>While the player holds something, veil and words make way for what happens.</summary>
    private void ShowHeld(bool held)
    {
        if (isHeld != held)
        {
            isHeld = held;
            Hole.SceneObject.GetScript<CanvasGroup>()!.Alpha = held ? 0 : 1;
        }
    }

    private SceneObject? TwinAt(Vector2 pixel) =>
        Twin.Length > 0 && TutorialTargets.Find(Engine, Twin) is { } twin && TutorialTargets.AreaOf(Placement, twin, Vector2.Zero) is { } area
        && area.Contains(Engine.Part<CanvasSystem>().ToWidget(Placement, pixel)) ? twin : null;

    private static void TapInScene(SceneObject? thing) =>
        thing?.GetScriptInParents<TouchEventListener>()?.onClick?.Invoke(new TouchEventData { raycastHitPosition = thing.Transform.Position });

    private void Follow()
    {
        if (target is null || !target.Alive() || !target.IsActive)
        {
            target = Target.Length == 0 ? null : TutorialTargets.Find(Engine, Target);
            isInScene = target is not null && target.GetScript<Placement>() is null;
            target?.GetScript<TutorialUIHintView>()?.GiveWay(this);
        }

        Area? seen = target is null ? null : TutorialTargets.AreaOf(Placement, target, SceneSize);
        float side = target?.GetScript<SharkInScene>() is null ? EdgeOfScreen : SideMenu;
        IsOpen = seen is { } area && Bounds.Inset(side, EdgeOfScreen, side, EdgeOfScreen).Contains(area.Centre);
        if (IsOpen)
        {
            spot = isInScene ? seen!.Value : seen!.Value.Inset(-Room);
            if (Tag.Length > 0 && TutorialTargets.Find(Engine, Tag) is { } tag && TutorialTargets.AreaOf(Placement, tag, Vector2.Zero) is { } more)
            {
                spot = spot.Union(more);
            }

            Ring?.KeepsSignsAway = isInScene && target!.GetScript<VillageSign>() is null;

            // A page is there before it shows. The light comes with it, not alone.
            Ring?.Alpha = CanvasSystem.AlphaOf(target!);
            Hole.Left = spot.Left;
            Hole.Top = spot.Top;
            Hole.Width = spot.Width;
            Hole.Height = spot.Height;
            Hole.SceneObject.GetScript<Mask>()!.Radius = MathF.Min(66, MathF.Min(spot.Width, spot.Height) / 2);
            HoldShark();
        }
        else
        {
            Hole.Left = -10;
            Hole.Top = -10;
            Hole.Width = 1;
            Hole.Height = 1;
            Approach();
        }

        // Without its target a lesson must not hold the player up: the veil and the words are gone until it shows again.
        lastSeen = IsOpen || AnyTouchGoesOn ? Now : lastSeen;
        bool isLost = Now - lastSeen > Patience;
        bool isOutOfTheWay = GivesWay && IsNew;
        TakesTouches = isInScene && !isLost && !isOutOfTheWay;
        Guard.SceneObject.Active = !isOutOfTheWay;
        Guard.Enabled = GivesWay;
        Hole.SceneObject.Active = !isLost;
        GoesOn?.Active = AnyTouchGoesOn;
        guide ??= new LessonGuide(Placement, Speaker, Fin);

        // A page that doesn't show yet can't tell where it leaves room.
        bool isHidden = IsOpen && CanvasSystem.AlphaOf(target!) <= 0;
        guide.Follow(IsOpen ? spot : null, LightUp(), isSilent: isLost || isHeld || isHidden || !(IsOpen || AnyTouchGoesOn));

        // A veil shows at once, words when they have their place.
        speaksSince = Speaker is { SceneObject.Active: true } ? speaksSince ?? Now : null;
        showsSince ??= Target.Length > 0 || Speaker is not { SceneObject.Active: false } ? Now : null;
    }

    /// <summary>Lights up what the words are about besides, and tells where that is.</summary>
    private Area? LightUp()
    {
        // Words that point at nothing need no veil: all that they are about stays bright.
        Light?.SceneObject.Active = Target.Length > 0;
        if (Light is null || Shown.Length == 0 || TutorialTargets.Find(Engine, Shown) is not { } thing
            || TutorialTargets.AreaOf(Placement, thing, Vector2.Zero) is not { } area)
        {
            return null;
        }

        Light.Left = area.Left - Hole.Left!.Value;
        Light.Top = area.Top - Hole.Top!.Value;
        Light.Width = area.Width;
        Light.Height = area.Height;
        return area;
    }

    /// <summary>A shark that is to be touched waits. It swam on while the camera came, so the camera follows until it has it.</summary>
    private void HoldShark()
    {
        if (target?.GetScript<SharkInScene>() is { } shark)
        {
            shark.Linger(SharkWaits);
            if (MathF.Abs(spot.Centre.X - Bounds.Centre.X) > OffCentre)
            {
                Approach();
            }
        }
    }

    /// <summary>Brings something of the village into the picture.</summary>
    private void Approach()
    {
        if (Now > nextSearch && target.Alive() && target.GetScript<Placement>() is null
            && AppFacade.Instance.GetManager<CameraManager>(ManagerName.CameraManager)?.VillageFreeController is { } camera)
        {
            nextSearch = Now + SearchPause;
            camera.MoveTo(new VillageFocusCameraData { TargetObj = target, ZPercent = target.GetScript<SharkInScene>() is null ? .3f : SharkDistance });
        }
    }
}
