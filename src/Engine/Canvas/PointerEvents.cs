using System.Numerics;

namespace Vantor;

/// <summary>Tells the scripts of pages what touches do to them. Only the front object under a touch and those above it in the tree hear it.</summary>
public sealed class PointerEvents
{
    /// <summary>A touch that moves farther than this, in canvas units, is a drag.</summary>
    public const float DragStart = 12;

    /// <summary>Seconds after a click in which another one at the same place belongs to the same double tap.</summary>
    private const double DoubleTapSeconds = 0.5;

    private readonly GameEngine engine;
    private readonly CanvasSystem canvases;
    private readonly Dictionary<int, Press> presses = [];
    private readonly List<SceneObject> hovered = [];
    private (SceneObject? Target, Vector2 Place, double Time) lastClick;

    internal PointerEvents(GameEngine engine, CanvasSystem canvases)
    {
        this.engine = engine;
        this.canvases = canvases;
        engine.Phases.Add(FramePhase.PointerEvents, Run);
    }

    /// <summary>What one finger holds.</summary>
    private sealed class Press
    {
        public SceneObject? Down { get; set; }

        public SceneObject? Click { get; set; }

        public SceneObject? Drag { get; set; }

        public bool IsDragging { get; set; }
    }

    /// <summary>Calls all listeners of a kind on one object; false when there is none.</summary>
    public static bool Send<T>(SceneObject? target, Action<T> call)
        where T : class
    {
        bool any = false;
        if (!target.Alive())
        {
            return false;
        }

        for (int i = 0; i < target.Scripts.Count; i++)
        {
            Script script = target.Scripts[i];
            if (script is T listener && script.IsRunning)
            {
                any = true;
                target.Engine.Guard.Run((object)script, () => call(listener));
            }
        }

        return any;
    }

    /// <summary>The nearest object with a running listener of a kind, from this one upwards.</summary>
    public static SceneObject? Listener<T>(SceneObject? from)
        where T : class
    {
        for (; from is not null; from = from.Parent)
        {
            for (int i = 0; i < from.Scripts.Count; i++)
            {
                if (from.Scripts[i] is T && from.Scripts[i].IsRunning)
                {
                    return from;
                }
            }
        }

        return null;
    }

    /// <summary>Remembers what a click has hit. Things of the scene, which stand on no canvas, are told by whoever clicks them.</summary>
    public void NoteClick(SceneObject target, Vector2 place) => lastClick = (target, place, engine.Time.RealNow);

    private void Run()
    {
        foreach (Touch touch in engine.Input.Touches)
        {
            if (!touch.IsWheel)
            {
                Follow(touch);
            }
        }

        if (engine.Input.Touches.Count == 0)
        {
            Hover(canvases.WidgetAt(engine.Input.Pointer), null);
        }
    }

    private void Follow(Touch touch)
    {
        SceneObject? front = touch.Widget.OrNull();
        var e = new PointerEvent(touch, front);
        if (touch.Finger == 0)
        {
            Hover(front, touch);
        }

        if (!presses.TryGetValue(touch.Finger, out Press? press))
        {
            if (touch.IsOver)
            {
                return;
            }

            press = Begin(e);
        }

        if (touch.IsOver)
        {
            presses.Remove(touch.Finger);
            End(press, e);
        }
        else
        {
            Move(press, e);
        }
    }

    private Press Begin(PointerEvent e)
    {
        var press = new Press
        {
            Click = Listener<IPointerClick>(e.Front),
            Drag = Listener<IPointerDrag>(e.Front),
        };
        press.Down = Listener<IPointerDown>(e.Front) ?? press.Click;
        presses.Add(e.Touch.Finger, press);
        Send<IPointerDown>(press.Down, listener => listener.OnPointerDown(e));
        return press;
    }

    private void Move(Press press, PointerEvent e)
    {
        if (press.IsDragging)
        {
            Send<IPointerDrag>(press.Drag, listener => listener.OnDrag(e));
            return;
        }

        float start = DragStart * canvases.ScaleAt(press.Drag);
        if (!press.Drag.Alive() || Vector2.Distance(e.Touch.Start, e.Position) <= start)
        {
            return;
        }

        do
        {
            e.PassOn = false;
            Send<IPointerDrag>(press.Drag, listener => listener.OnDragStart(e));
            press.Drag = e.PassOn ? Listener<IPointerDrag>(press.Drag!.Parent) : press.Drag;
        }
        while (e.PassOn && press.Drag is not null);

        if (press.Drag is null)
        {
            return;
        }

        press.IsDragging = true;
        press.Click = null;
        if (press.Drag != press.Down)
        {
            Send<IPointerUp>(press.Down, listener => listener.OnPointerUp(e));
            press.Down = null;
        }
    }

    private void End(Press press, PointerEvent e)
    {
        if (press.IsDragging)
        {
            Send<IPointerDrag>(press.Drag, listener => listener.OnDragEnd(e));
        }

        Send<IPointerUp>(press.Down, listener => listener.OnPointerUp(e));
        if (e.Touch.Phase == TouchPhase.Ended && press.Click.Alive() && Listener<IPointerClick>(e.Front) == press.Click
            && !IsMeantForWhatLiesBelow(press.Click, e))
        {
            NoteClick(press.Click, e.Position);
            Send<IPointerClick>(press.Click, listener => listener.OnPointerClick(e));
        }
    }

    /// <summary>The first half of a double tap may lay a question over its target; the second half is no answer to it.</summary>
    private bool IsMeantForWhatLiesBelow(SceneObject target, PointerEvent e) =>
        lastClick.Target.Alive() && lastClick.Target != target
        && e.Touch.StartTime - lastClick.Time is > 0 and <= DoubleTapSeconds
        && Vector2.Distance(e.Position, lastClick.Place) <= DragStart * canvases.ScaleAt(target);

    private void Hover(SceneObject? front, Touch? touch)
    {
        var over = new List<SceneObject>();
        for (SceneObject? at = front; at is not null; at = at.Parent)
        {
            over.Add(at);
        }

        var e = new PointerEvent(touch ?? Resting(), front);
        for (int i = hovered.Count - 1; i >= 0; i--)
        {
            SceneObject left = hovered[i];
            if (!over.Contains(left))
            {
                hovered.RemoveAt(i);
                Send<IPointerExit>(left, listener => listener.OnPointerExit(e));
            }
        }

        foreach (SceneObject entered in over)
        {
            if (!hovered.Contains(entered))
            {
                hovered.Add(entered);
                Send<IPointerEnter>(entered, listener => listener.OnPointerEnter(e));
            }
        }
    }

    /// <summary>Stands for the mouse while no button is pressed.</summary>
    private Touch Resting() => new(0, engine.Input.Pointer, engine.Time.RealNow, 0, isWheel: false);
}
