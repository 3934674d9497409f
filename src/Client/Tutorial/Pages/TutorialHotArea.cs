using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Leaves one thing free in a veil: it moves its hole over a target, wherever that is, and lights up the edge.</summary>
/// <remarks>
/// Touches fall through the hole to widgets, which can be tapped, held or dragged as always. Something of the village gets every
/// tap in the hole, whatever swims before it. While it is out of sight there is no hole, and the camera goes to look for it.
/// </remarks>
public sealed class TutorialHotArea : Widget
{
    private const float Room = 18;
    private const float SearchPause = 1.2f;
    private const float SpeakersGap = 210;
    private const float EdgeOfScreen = 60;
    private const float FinSize = 150;

    /// <summary>How far beside its middle the fin has its tip.</summary>
    private const float FinTip = FinSize * .22f;

    private const float FinRoom = 220;
    private const float SharkWaits = .3f;
    private const float OffCentre = 120;
    private const double HoldSeconds = .25;

    private static readonly Rgba HotColor = Rgba.Hex(0xFF0000, .5f);

    private SceneObject? target;
    private double nextSearch;
    private bool isHeld;
    private Area spot;

    /// <summary>As <see cref="TutorialTargets"/> reads it. Empty for a veil without a hole.</summary>
    public string Target { get; set; } = "";

    /// <summary>The target may never come, as while time stands still: without it any touch goes on.</summary>
    public bool MayBeMissing { get; set; }

    /// <summary>Width and height of the hole round something that stands in the scene.</summary>
    public Vector2 SceneSize { get; set; } = new(300);

    /// <summary>Cuts the hole; its children are the veil.</summary>
    public Placement Hole { get; set; } = null!;

    /// <summary>The speaker's portrait and words; they go below the hole, or above it when there is no room.</summary>
    public Placement? Speaker { get; set; }

    /// <summary>Room below who speaks, for lessons that leave something above in sight; 0 lets the hole decide.</summary>
    public float SpeakerBottom { get; set; }

    /// <summary>Someone has touched what lies in the hole, or, without a target, anything.</summary>
    public event Action? Touched;

    /// <summary>Whether there is something to touch.</summary>
    public bool IsOpen { get; private set; }

    protected override void OnStart()
    {
        Follow();
        Approach();
    }

    protected override void OnLateUpdate()
    {
        Follow();
        ShowHeld(Held().Any(touch => Now - touch.StartTime > HoldSeconds));
        foreach (Touch touch in Engine.Input.Touches)
        {
            if (touch is { Phase: TouchPhase.Ended, IsWheel: false }
                && (IsOpen ? IsIn(touch.Start) && IsIn(touch.Position) : Target.Length == 0 || MayBeMissing))
            {
                TapInScene();
                Touched?.Invoke();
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

    protected override void PaintAbove(Painter painter)
    {
        if (Engine.Part<AppFacade>().GetManager<TutorialManager>(ManagerName.Tutorial) is { ShowHotArea: true })
        {
            painter.Gradient(IsOpen ? spot : Bounds, HotColor, HotColor);
        }

        if (!IsOpen || isHeld)
        {
            return;
        }

        bool fromBelow = spot.Top < FinRoom;
        float nod = 16 * MathF.Abs(MathF.Sin((float)painter.Now * 4));
        Vector2 place = fromBelow
            ? new(spot.Centre.X - FinTip, spot.Bottom + 84 + nod)
            : new(spot.Centre.X + FinTip, spot.Top - 84 - nod);
        place.X = Math.Clamp(place.X, FinSize / 2, Bounds.Width - (FinSize / 2));
        painter.Icon("fin", place, FinSize, new IconTweak(Turn: fromBelow ? 0 : 180));
    }

    private bool IsIn(Vector2 pixel) => spot.Contains(Engine.Part<CanvasSystem>().ToWidget(Placement, pixel));

    /// <summary>The fingers that hold the target.</summary>
    private Touch[] Held() => IsOpen && target?.GetScript<Placement>() is not null
        ? [.. Engine.Input.Touches.Where(touch => !touch.IsOver && !touch.IsWheel && IsIn(touch.Start))]
        : [];

    /// <summary>While the player holds something, veil and words make way for what happens.</summary>
    private void ShowHeld(bool held)
    {
        if (isHeld != held)
        {
            isHeld = held;
            Hole.SceneObject.GetScript<CanvasGroup>()!.Alpha = held ? 0 : 1;
            if (Speaker is not null)
            {
                Speaker.SceneObject.Active = !held;
            }
        }
    }

    private void TapInScene()
    {
        if (TakesTouches && target?.GetScriptInParents<TouchEventListener>()?.onClick is { } onClick)
        {
            onClick(new TouchEventData { raycastHitPosition = target.Transform.Position });
        }
    }

    private void Follow()
    {
        if (target is null || !target.Alive() || !target.IsActive)
        {
            target = Target.Length == 0 ? null : TutorialTargets.Find(Engine, Target);
            TakesTouches = target is not null && target.GetScript<Placement>() is null;
        }

        Area? seen = target is null ? null : TutorialTargets.AreaOf(Placement, target, SceneSize);
        IsOpen = seen is { } area && Bounds.Inset(EdgeOfScreen).Contains(area.Centre);
        if (IsOpen)
        {
            spot = seen!.Value.Inset(-Room);
            (Hole.Left, Hole.Top, Hole.Width, Hole.Height) = (spot.Left, spot.Top, spot.Width, spot.Height);
            Hole.SceneObject.GetScript<Mask>()!.Radius = MathF.Min(66, MathF.Min(spot.Width, spot.Height) / 2);
            PlaceSpeaker();
            HoldShark();
        }
        else
        {
            (Hole.Left, Hole.Top, Hole.Width, Hole.Height) = (-10, -10, 1, 1);
            Approach();
        }
    }

    private void PlaceSpeaker()
    {
        if (Speaker is not null)
        {
            float height = Speaker.Size.Y;
            if (SpeakerBottom > 0)
            {
                Speaker.Top = Bounds.Height - SpeakerBottom - height;
                return;
            }

            bool fitsBelow = spot.Bottom + SpeakersGap + height + EdgeOfScreen <= Bounds.Height;
            float top = fitsBelow ? spot.Bottom + SpeakersGap : spot.Top - FinRoom - height;
            Speaker.Top = Math.Clamp(top, EdgeOfScreen, MathF.Max(EdgeOfScreen, Bounds.Height - height - EdgeOfScreen));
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
            camera.MoveTo(new VillageFocusCameraData { TargetObj = target, ZPercent = target.GetScript<SharkInScene>() is null ? .3f : 0 });
        }
    }
}
