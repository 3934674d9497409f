using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The names under which a globe hears and tells.</summary>
/// <param name="RegisterLevels">Brings what stands on the globe.</param>
/// <param name="FocusCamera">Asks for a turn to the target that it carries.</param>
/// <param name="FocusCameraStart">The globe leaves its target.</param>
/// <param name="FocusCameraFinish">It has come to rest on the target that this carries.</param>
/// <param name="CameraLoseFocus">It was a drag that made it leave.</param>
public sealed record GlobeMessages(string RegisterLevels, string FocusCamera, string FocusCameraStart, string FocusCameraFinish, string CameraLoseFocus);

/// <summary>
/// Turns a globe: the player spins it with one finger, it slows down and comes to rest on the nearest target, and anyone may ask
/// for a target by message.
/// </summary>
/// <typeparam name="TTarget">What the globe can turn to.</typeparam>
/// <remarks>The globe hangs in two pivots: <see cref="tX"/> tilts, <see cref="tY"/> within it turns.</remarks>
public abstract class GlobeView<TTarget> : View
    where TTarget : class
{
    /// <summary>Speeds are turns within one frame of so many seconds, whatever the machine draws.</summary>
    private const float FrameSeconds = 1f / 30;

    private readonly List<RayHit> hits = [];
    private readonly GlobeMessages messages;
    private Routine? focusing;
    private Quaternion tilting = Quaternion.Identity;
    private Quaternion turning = Quaternion.Identity;
    private Vector3? lastPoint;
    private bool isDragged;
    private bool findsNothing;
    private Vector3 originDir;

    protected GlobeView(GlobeMessages messages) => this.messages = messages;

    public SceneObject earth { get; set; } = null!;

    /// <summary>Where a target comes to rest.</summary>
    public SceneObject focusAnchor { get; set; } = null!;

    public SceneObject tX { get; set; } = null!;

    public SceneObject tY { get; set; } = null!;

    /// <summary>The camera that the player drags before.</summary>
    public Camera view { get; set; } = null!;

    /// <summary>Seconds of a turn to a target.</summary>
    public float focusTime { get; set; } = 0.3f;

    /// <summary>Degrees a frame: a globe that turns no faster looks for the nearest target.</summary>
    public float searchSpeed { get; set; } = 8;

    /// <summary>Degrees by which the globe can be tilted to either side.</summary>
    public float maxXAngle { get; set; } = 45;

    /// <summary>How quickly a spin ends.</summary>
    public float decreaseSpeed { get; set; } = 6;

    /// <summary>How far before the middle of the globe the plane lies on which drags are measured; below 0 is towards the viewer.</summary>
    public float controlPlaneDepth { get; set; } = -5;

    /// <summary>A turn to a target is under way.</summary>
    public bool IsFocusing { get; private set; }

    /// <summary>The globe rests on a target, or nobody has moved it yet.</summary>
    public bool IsFocused { get; private set; } = true;

    protected Vector3 FocusPosition => focusAnchor.Transform.Position;

    /// <summary>Stands on the globe and turns with it.</summary>
    protected abstract SceneObject Passengers { get; }

    public override void OnMessage(IMessage message)
    {
        if (message.Name == messages.RegisterLevels)
        {
            Passengers.SetParent(earth, keepWorldPose: true);
        }
        else if (message.Name == messages.FocusCamera && message.Body is TTarget target)
        {
            focusing?.Stop();
            IsFocusing = false;
            focusing = StartRoutine(FocusToArea(target));
        }
    }

    public sealed override void ManageLateUpdate()
    {
        if (IsFocusing || Engine.Input.IsOverUi)
        {
            Rest();
            return;
        }

        IReadOnlyList<Touch> touches = Engine.Input.Touches;
        if (touches is [{ IsWheel: false, IsOver: false } touch])
        {
            if (Drag(touch))
            {
                return;
            }
        }
        else
        {
            (isDragged, lastPoint) = (false, null);
        }

        DecreaseAndFocus();
    }

    /// <summary>The object of a target that can be turned to; null when there is none.</summary>
    protected abstract Transform? FindPlace(TTarget target);

    /// <summary>The target that the globe comes to rest on; null when there is none.</summary>
    protected abstract TTarget? GetNearestLevel();

    protected override void OnCreated()
    {
        MessageList.AddRange([messages.RegisterLevels, messages.FocusCamera]);
        base.OnCreated();
        originDir = FocusPosition - earth.Transform.Position;
    }

    protected override void OnStart() => RegisterLateUpdateScript();

    protected override void OnDisabled()
    {
        // Routines end with their object: a turn that was under way would hold the globe for ever.
        (IsFocusing, IsFocused) = (false, true);
        Rest();
    }

    private void Rest() => (lastPoint, tilting, turning) = (null, Quaternion.Identity, Quaternion.Identity);

    private IEnumerator<Wait?> FocusToArea(TTarget target)
    {
        if (FindPlace(target) is not { } place)
        {
            yield break;
        }

        facade.SendMessageCommand(messages.FocusCameraStart);
        (IsFocusing, IsFocused) = (true, false);
        for (float passed = 0; passed < focusTime && FocusToAreaInternal(place, passed / focusTime); passed += Engine.Time.FixedStep)
        {
            yield return Wait.FixedStep;
        }

        FocusToAreaInternal(place, 1);
        facade.SendMessageCommand(messages.FocusCameraFinish, target);
        (IsFocusing, IsFocused) = (false, true);
    }

    /// <summary>Turns by a share of what is left of the way to a place: quickly at first, then ever more gently.</summary>
    /// <returns>False when the place is at the anchor already, as far as the tilt allows.</returns>
    private bool FocusToAreaInternal(Transform place, float progress)
    {
        Vector3 onGlobe = tY.Transform.PointToLocal(place.Position) - tY.Transform.PointToLocal(earth.Transform.Position);
        Quaternion turn = Angles.FromTo(onGlobe with { Y = 0 }, originDir with { Y = 0 });
        Vector3 turned = Vector3.Transform(onGlobe, turn);
        Quaternion tilt = ClampRx(Angles.FromTo(turned with { X = 0 }, originDir with { X = 0 }));
        if (AreSame(tilt, tX.Transform.LocalRotation) && AreSame(turn, tY.Transform.LocalRotation))
        {
            return false;
        }

        Pose(Quaternion.Slerp(tX.Transform.LocalRotation, tilt, progress), Quaternion.Slerp(tY.Transform.LocalRotation, turn, progress));
        return true;
    }

    private void Pose(Quaternion tilt, Quaternion turn) => (tX.Transform.LocalRotation, tY.Transform.LocalRotation) = (ClampRx(tilt), turn);

    private void UpdateEarthRotation(Quaternion rx, Quaternion ry) => Pose(rx * tX.Transform.LocalRotation, ry * tY.Transform.LocalRotation);

    private Quaternion ClampRx(Quaternion tilt)
    {
        float angle = Angles.Between(0, Angles.FromRotation(tilt).X);
        return MathF.Abs(angle) > maxXAngle ? Angles.ToRotation(MathF.CopySign(maxXAngle, angle), 0, 0) : tilt;
    }

    /// <returns>False while the finger has not taken hold of the globe.</returns>
    private bool Drag(Touch touch)
    {
        Ray ray = view.ScreenRay(touch.Position);
        if (!isDragged)
        {
            Engine.Part<ColliderWorld>().Meet(ray, hits);
            isDragged = hits.Exists(static hit => hit.SceneObject.Tag == "EarthFull");
        }

        if (!isDragged)
        {
            return false;
        }

        Vector3 middle = earth.Transform.Position;
        Vector3 point = ray.Origin + (ray.Direction * ((middle.Z + controlPlaneDepth - ray.Origin.Z) / ray.Direction.Z)) - middle;
        if (lastPoint is { } last && last != point)
        {
            Quaternion tilt = Angles.FromTo(last with { X = 0 }, point with { X = 0 });
            Quaternion turn = Angles.FromTo(last with { Y = 0 }, point with { Y = 0 });
            UpdateEarthRotation(tilt, turn);
            float frames = MathF.Max(Engine.Time.FrameTime, 0.001f) / FrameSeconds;
            (tilting, turning) = (Share(tilt, 1 / frames), Share(turn, 1 / frames));
            if (IsFocused)
            {
                IsFocused = false;
                facade.SendMessageCommand(messages.FocusCameraStart);
                facade.SendMessageCommand(messages.CameraLoseFocus);
            }
        }
        else if (lastPoint is not null)
        {
            (tilting, turning) = (Quaternion.Identity, Quaternion.Identity);
        }

        lastPoint = point;
        return true;
    }

    /// <summary>Lets a spin run out; then the nearest target comes to the front.</summary>
    private void DecreaseAndFocus()
    {
        if (IsFocused)
        {
            return;
        }

        if (DegreesOf(turning) > searchSpeed)
        {
            float left = Math.Clamp(1 - (decreaseSpeed * Engine.Time.FrameTime), 0, 1);
            (tilting, turning) = (Share(tilting, left), Share(turning, left));
            float frames = Engine.Time.FrameTime / FrameSeconds;
            UpdateEarthRotation(Share(tilting, frames), Share(turning, frames));
            return;
        }

        (tilting, turning) = (Quaternion.Identity, Quaternion.Identity);
        if (GetNearestLevel() is { } nearest)
        {
            findsNothing = false;
            facade.SendMessageCommand(messages.FocusCamera, nearest);
        }
        else if (!findsNothing)
        {
            findsNothing = true;
            Engine.Log.Error($"{this}: nothing on this globe can be turned to.");
        }
    }

    private static bool AreSame(Quaternion a, Quaternion b) => MathF.Abs(Quaternion.Dot(a, b)) > 0.999999f;

    private static float DegreesOf(Quaternion turn) => float.RadiansToDegrees(2 * MathF.Acos(Math.Clamp(MathF.Abs(turn.W), 0, 1)));

    /// <summary>So many times a turn, also more than once.</summary>
    private static Quaternion Share(Quaternion turn, float times)
    {
        Vector3 axis = new(turn.X, turn.Y, turn.Z);
        float length = axis.Length();
        return length < 1e-6f
            ? Quaternion.Identity
            : Quaternion.CreateFromAxisAngle(axis / length, 2 * MathF.Atan2(length, turn.W) * times);
    }
}
