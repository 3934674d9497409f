using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Leaves one thing free in a veil: it moves its hole over a target, wherever that is, and lights up the edge.</summary>
/// <remarks>
/// Touches fall through the hole, so whatever lies there is touched as always: buttons, things that are held, sharks that swim
/// by. While the target is out of sight there is no hole, and the village's camera goes to look for it.
/// </remarks>
public sealed class TutorialHotArea : Widget
{
    private const float Room = 18;
    private const float SearchPause = 1.2f;
    private const float SpeakersGap = 150;
    private const float EdgeOfScreen = 60;
    private const float FinSize = 150;

    /// <summary>How far beside its middle the fin has its tip.</summary>
    private const float FinTip = FinSize * .22f;

    private const float GreetingSeconds = 1.6f;

    private SceneObject? target;
    private double nextSearch;
    private double nextGreeting;
    private Area spot;

    /// <summary>As <see cref="TutorialTargets"/> reads it. Empty for a veil without a hole.</summary>
    public string Target { get; set; } = "";

    /// <summary>Width and height of the hole round something that stands in the scene.</summary>
    public Vector2 SceneSize { get; set; } = new(300);

    /// <summary>Cuts the hole; its children are the veil.</summary>
    public Placement? Hole { get; set; }

    /// <summary>Who speaks; goes below or above the hole, where there is room.</summary>
    public Placement? Speaker { get; set; }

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
        foreach (Touch touch in Engine.Input.Touches)
        {
            if (touch is { Phase: TouchPhase.Ended, IsWheel: false } && (Target.Length == 0 || (IsOpen && IsIn(touch.Start) && IsIn(touch.Position))))
            {
                Touched?.Invoke();
            }
        }
    }

    protected override void PaintAbove(Painter painter)
    {
        if (!IsOpen)
        {
            return;
        }

        // The fin dives at the target from the side on which nobody speaks.
        bool fromBelow = spot.Top > Bounds.Height / 2 && spot.Bottom + 220 < Bounds.Height;
        float nod = 16 * MathF.Abs(MathF.Sin((float)painter.Now * 4));
        Vector2 place = fromBelow
            ? new(spot.Centre.X - FinTip, spot.Bottom + 84 + nod)
            : new(spot.Centre.X + FinTip, spot.Top - 84 - nod);
        painter.Icon("fin", place, FinSize, new IconTweak(Turn: fromBelow ? 0 : 180));
    }

    private bool IsIn(Vector2 pixel) => spot.Contains(Engine.Part<CanvasSystem>().ToWidget(Placement, pixel));

    private void Follow()
    {
        if (target is null || !target.Alive() || !target.IsActive)
        {
            target = Target.Length == 0 ? null : TutorialTargets.Find(Engine, Target);
        }

        Area? seen = target is null ? null : TutorialTargets.AreaOf(Placement, target, SceneSize);
        IsOpen = seen is { } area && Bounds.Inset(EdgeOfScreen).Contains(area.Centre);
        if (IsOpen)
        {
            spot = seen!.Value.Inset(-Room);
            (Hole!.Left, Hole.Top, Hole.Width, Hole.Height) = (spot.Left, spot.Top, spot.Width, spot.Height);
            Hole.SceneObject.GetScript<Mask>()!.Radius = MathF.Min(66, MathF.Min(spot.Width, spot.Height) / 2);
            PlaceSpeaker();
            HoldShark();
        }
        else
        {
            (Hole!.Left, Hole.Top, Hole.Width, Hole.Height) = (-10, -10, 1, 1);
            Approach();
        }
    }

    private void PlaceSpeaker()
    {
        if (Speaker is not null)
        {
            bool isAbove = spot.Centre.Y > Bounds.Height / 2;
            float height = Speaker.Size.Y;
            float top = isAbove ? spot.Top - SpeakersGap - height - 60 : spot.Bottom + SpeakersGap;
            Speaker.Top = Math.Clamp(top, EdgeOfScreen, MathF.Max(EdgeOfScreen, Bounds.Height - height - EdgeOfScreen));
        }
    }

    /// <summary>A shark that is to be touched looks at the player and waits.</summary>
    private void HoldShark()
    {
        if (Now > nextGreeting && target?.GetScript<SharkInScene>() is { } shark)
        {
            nextGreeting = Now + GreetingSeconds;
            shark.Greet(GreetingSeconds + .2f);
        }
    }

    /// <summary>Brings something of the village into the picture.</summary>
    private void Approach()
    {
        if (Now > nextSearch && target.Alive() && target.GetScript<Placement>() is null
            && AppFacade.Instance.GetManager<CameraManager>(ManagerName.CameraManager)?.VillageFreeController is { } camera)
        {
            nextSearch = Now + SearchPause;
            camera.MoveTo(new VillageFocusCameraData { TargetObj = target, ZPercent = .3f });
        }
    }
}
