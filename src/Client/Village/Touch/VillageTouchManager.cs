/*
 * Turns the raw state of a single finger into down, drag, hold, up and click calls on one
 * TouchEventListener. ManageUpdate reads the touch each frame; Begin picks the listener by a ray
 * from the village camera, and that listener keeps the touch until End or LetGo clears it,
 * wherever the finger goes. A focus message from the camera locks touches for a second, and a lock
 * or a second finger releases what was held without a click.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Brings the touches of one finger to buildings and creatures. Two fingers belong to the cameras.</summary>
[ManagerKey(ManagerName.VillageTouch)]
public sealed class VillageTouchManager : Manager, IView
{
    private const float ClickSeconds = 0.2f;
    private const float MovedPixels = 5;
    private const float LockSeconds = 1;

    /// <summary>For a tap a frame counts no longer than this, or one slow frame would spoil it.</summary>
    private const float LongestFrame = 1f / 30;

    private static readonly string[] MessageList = [NotiConst.VILLAGE_CAMERA_LOGIC_ON_FOCUS];

    private readonly List<RayHit> hits = [];
    private TouchEventData eventData;
    private TouchEventListener? touchedObject;
    private bool isMoved;
    private float restedSeconds;
    private Routine? lockRoutine;

    /// <summary>Set while the camera begins to fly somewhere.</summary>
    public bool Locked { get; private set; }

    /// <summary>A page has come over what was touched. A click would open another above it, and a long touch would move a building below it.</summary>
    private bool IsCovered => Engine.Input.IsOverUi && touchedObject is { TouchableUnderUI: false };

    /// <summary>
    /// A further message during the lock starts the second afresh, since the older routine would
    /// otherwise unlock too early.
    /// </summary>
    public void OnMessage(IMessage message)
    {
        lockRoutine?.Stop();
        lockRoutine = StartRoutine(Lock());
    }

    public override void ManageUpdate()
    {
        IReadOnlyList<Touch> touches = Engine.Input.Touches;
        if (Locked || touches.Count >= 2)
        {
            // Runs in each such frame, but only the first one tells of a release, because Reset
            // forgets the object. A finger that still rests afterwards does nothing until a new
            // touch begins.
            LetGo();
            return;
        }

        if (touches.Count != 1)
        {
            return;
        }

        Touch touch = touches[0];
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                Begin(touch.Position);
                break;
            case TouchPhase.Ended:
                // In a slow frame a quick drag begins and ends at once.
                isMoved |= touch.Delta.Length() > MovedPixels;
                End();
                break;
            case TouchPhase.Cancelled:
                LetGo();
                break;
            // Smaller moves fall to the default case and count as resting, so a trembling finger
            // can still click or hold.
            case TouchPhase.Moved when touch.Delta.Length() > MovedPixels:
                isMoved = true;
                // A drag starts the hold time from zero, and isMoved keeps Hold from counting
                // again during this touch.
                eventData.holdDuration = 0;
                Tell(static l => l.onMouseDrag);
                break;
            default:
                Hold();
                break;
        }
    }

    protected override void OnCreated()
    {
        // Removing first keeps the registration from being doubled.
        RemoveMessage(this, MessageList);
        RegisterMessage(this, MessageList);
    }

    protected override void OnStart() => RegisterUpdateScript();

    protected override void OnDestroyed() => RemoveMessage(this, MessageList);

    private void Begin(Vector2 position)
    {
        Reset();
        eventData.mouseDownPosition = position;
        Pick(position);
        Tell(static l => l.onMouseDown);
    }

    private void End()
    {
        Tell(static l => l.onMouseUp);
        // Alive is asked after onMouseUp, whose handler may have destroyed the object. A click
        // also needs a finger that hasn't moved, less than 0.2 seconds of counted rest and no page
        // in between.
        if (!isMoved && restedSeconds < ClickSeconds && !IsCovered && touchedObject.Alive())
        {
            Engine.Part<CanvasSystem>().Pointer.NoteClick(touchedObject.SceneObject, eventData.mouseDownPosition);
            Tell(static l => l.onClick);
        }

        Reset();
    }

    private void Hold()
    {
        if (!isMoved && touchedObject.Alive() && !IsCovered)
        {
            eventData.holdDuration += Engine.Time.FrameTime;
            // Two clocks run here: a frame of 0.1 seconds adds 0.1 to the hold duration that
            // handlers see, but only about 0.033 to the time that decides on a click.
            restedSeconds += MathF.Min(Engine.Time.FrameTime, LongestFrame);
            Tell(static l => l.onHold);
        }
    }

    /// <summary>What was touched goes up without a click.</summary>
    private void LetGo()
    {
        Tell(static l => l.onMouseUp);
        Reset();
    }

    private void Reset()
    {
        touchedObject = null;
        isMoved = false;
        restedSeconds = 0;
        eventData.holdDuration = 0;
        eventData.mouseDownPosition = Vector2.Zero;
    }

    /// <summary>
    /// Does nothing when no object is touched, when it has been destroyed or when it lacks the
    /// chosen handler, so callers needn't check.
    /// </summary>
    private void Tell(Func<TouchEventListener, TouchEvent?> choose)
    {
        if (touchedObject.Alive() && choose(touchedObject) is { } answer)
        {
            TouchEventData data = eventData;
            Engine.Guard.Run(touchedObject, _ => answer(data));
        }
    }

    private void Pick(Vector2 position)
    {
        // Without a running village camera touchedObject stays null, and the whole touch goes
        // unanswered.
        if (CameraManager?.VillageCamera.OrNull() is not { IsRunning: true } camera)
        {
            return;
        }

        bool isOverUi = Engine.Input.IsOverUi;
        Engine.Part<ColliderWorld>().Meet(camera.ScreenRay(position), hits, layers: camera.LayerMask);
        int best = int.MinValue;
        foreach (RayHit hit in hits)
        {
            TouchHandle? handle = hit.SceneObject.GetScript<TouchHandle>();
            // A handle passes the touch on to its owner; otherwise the hit object's own listener
            // counts. Hits with neither are skipped, as are those below a page unless they accept
            // such touches.
            if ((handle?.Owner ?? hit.SceneObject.GetScript<TouchEventListener>()) is not { } listener || (isOverUi && !listener.TouchableUnderUI))
            {
                continue;
            }

            // A handle can only raise its owner's priority: an owner at 0 whose handle has
            // EDIT_BUILDING competes with 4.
            int priority = handle is null ? listener.Priority : Math.Max(listener.Priority, (int)TouchHandle.Priority);
            // Strictly greater, so among equals the earlier entry in hits wins; the order in which
            // Meet lists them matters.
            if (priority > best)
            {
                (touchedObject, best) = (listener, priority);
                eventData.raycastHitPosition = hit.Point;
            }
        }
    }

    private IEnumerator<Wait?> Lock()
    {
        Locked = true;
        yield return Wait.Seconds(LockSeconds);
        Locked = false;
    }
}
