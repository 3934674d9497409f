using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Leaves one thing free in a veil: it moves its hole over a target, wherever that is, and lights up the edge.</summary>
/// <remarks>
/// Touches fall through the hole to widgets, which can be tapped, held or dragged as always. Something of the village gets every
/// tap in the hole, whatever swims before it. While it is out of sight there is no hole, and the camera goes to look for it.
/// The words stand above or below the hole, where more room is, and the fin between them.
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

    /// <summary>The player has left what has not shown for so long.</summary>
    private const float Patience = 5;

    /// <summary>Words stand above the village's menu and its card of quests.</summary>
    private const float MenuHeight = 318;

    /// <summary>Between the words and the hole there is room for the fin.</summary>
    private const float FinsRoom = 126;
    private const float Edge = 24;

    /// <summary>From the fin's middle to the hole, which its tip nearly touches.</summary>
    private static readonly Vector2 FinsWay = new(-39, 69);

    private static readonly Rgba HotColor = Rgba.Hex(0xFF0000, .5f);

    private SceneObject? target;
    private double nextSearch;
    private double shownAt;
    private bool isHeld;
    private bool isInScene;
    private bool? speaksAbove;
    private Area spot;

    /// <summary>As <see cref="TutorialTargets"/> reads it. Empty for a veil without a hole.</summary>
    public string Target { get; set; } = "";

    /// <summary>What stands out of the target and is lit with it, written like <see cref="Target"/>.</summary>
    public string Tag { get; set; } = "";

    /// <summary>The target may never come, as while time stands still: without it any touch goes on.</summary>
    public bool MayBeMissing { get; set; }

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

    /// <summary>How far from the top they stand where they would hide something beside the hole. Its light then points at it alone.</summary>
    public float? WordsTop { get; set; }

    /// <summary>Points at the hole.</summary>
    public Placement? Fin { get; set; }

    /// <summary>The light round the hole.</summary>
    public TutorialRing? Ring { get; set; }

    /// <summary>Tells that any touch goes on.</summary>
    public SceneObject? GoesOn { get; set; }

    /// <summary>Someone has touched what lies in the hole, or, without a target, anything.</summary>
    public event Action? Touched;

    /// <summary>Whether there is something to touch.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>There is nothing to touch and nothing to wait for.</summary>
    public bool AnyTouchGoesOn => !IsOpen && (Target.Length == 0 || MayBeMissing);

    private static TutorialManager Tutorial => AppFacade.Instance.RequireManager<TutorialManager>(ManagerName.Tutorial);

    protected override void OnStart()
    {
        shownAt = Now;
        WaitForPlayer();
        Follow();
        Approach();
    }

    protected override void OnLateUpdate()
    {
        // A touch counts for the hole that the player saw: the button in it may just have closed its page, or opened another above it.
        foreach (Touch touch in Engine.Input.Touches.Where(IsMeant))
        {
            if (touch.Phase == TouchPhase.Ended && (IsOpen ? IsIn(touch.Start) && IsIn(touch.Position) : AnyTouchGoesOn))
            {
                if (TakesTouches)
                {
                    TapInScene(target);
                }

                Touched?.Invoke();
            }
            else if (touch.Phase == TouchPhase.Began && IsOpen && !isHeld && !IsIn(touch.Position))
            {
                // The veil keeps this tap from a button that looks alive. It must not seem lost.
                Ring?.Call();
            }
        }

        Follow();
        ShowHeld(Held().Any(touch => Now - touch.StartTime > HoldSeconds));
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
        if (Tutorial.ShowHotArea)
        {
            painter.Gradient(IsOpen ? spot : Bounds, HotColor, HotColor);
        }
    }

    private bool IsIn(Vector2 pixel) => spot.Contains(Engine.Part<CanvasSystem>().ToWidget(Placement, pixel));

    /// <summary>It began on the lesson. A dialog above keeps its touches to itself.</summary>
    private bool IsMeant(Touch touch) => !touch.IsWheel && touch.StartTime >= shownAt
        && !(touch.Widget.OrNull()?.GetScriptInParents<Canvas>()?.Order > SceneObject.GetScriptInParents<Canvas>()?.Order);

    private void WaitForPlayer() => StartTimer(nameof(Patience), Patience, Tutorial.BeginAgain);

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

        if (IsOpen || AnyTouchGoesOn)
        {
            WaitForPlayer();
        }

        TakesTouches = isInScene;
        GoesOn?.Active = AnyTouchGoesOn;
        LightUp();

        // A page is there before it shows.
        bool speaks = !isHeld && (IsOpen ? CanvasSystem.AlphaOf(target!) > 0 : AnyTouchGoesOn);
        Speaker?.SceneObject.Active = speaks;
        Fin?.SceneObject.Active = speaks && IsOpen && WordsTop is null;
        if (speaks)
        {
            PlaceWords(IsOpen ? spot : new Area(0, Bounds.Height - MenuHeight, Bounds.Width, MenuHeight));
        }
    }

    private void PlaceWords(Area hole)
    {
        float height = Speaker?.Size.Y ?? 0;
        float above = hole.Top - FinsRoom - height;
        float below = hole.Bottom + FinsRoom;
        float lowest = Bounds.Height - MenuHeight - height;

        // They keep their side while the target moves, as long as there is room for them.
        if (speaksAbove is not { } side || (side ? above < Edge : below > lowest))
        {
            speaksAbove = side = hole.Top > Bounds.Height - hole.Bottom;
        }

        Speaker?.Top = WordsTop ?? Math.Clamp(side ? above : below, Edge, MathF.Max(Edge, lowest));
        if (Fin is { } fin)
        {
            fin.Transform.LocalRotation = Angles.ToRotation(0, 0, side ? 0 : 180);
            Vector2 tip = new(hole.Centre.X, side ? hole.Top : hole.Bottom);
            Vector2 corner = tip - (side ? FinsWay : -FinsWay) - (fin.Size / 2);
            (fin.Left, fin.Top) = (Math.Clamp(corner.X, 0, Bounds.Width - fin.Size.X), corner.Y);
        }
    }

    /// <summary>Lights up what the words are about besides. Words that are about nothing need no veil.</summary>
    private void LightUp()
    {
        Light?.SceneObject.Active = Target.Length > 0 || Shown.Length > 0;
        if (Light is not null && Shown.Length > 0 && TutorialTargets.Find(Engine, Shown) is { } thing
            && TutorialTargets.AreaOf(Placement, thing, Vector2.Zero) is { } area)
        {
            Light.Left = area.Left - Hole.Left!.Value;
            Light.Top = area.Top - Hole.Top!.Value;
            Light.Width = area.Width;
            Light.Height = area.Height;
        }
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
