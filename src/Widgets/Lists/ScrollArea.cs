using System.Numerics;

namespace Vantor;

/// <summary>A window onto content that is larger than it. The content is the object's first child.</summary>
public sealed class ScrollArea : Widget, IPointerDown, IPointerDrag, IWheel
{
    private const float WheelStep = 180;
    private const float GlideLeft = .135f;
    private const float SlowestGlide = 12;
    private const float ReturnSpeed = 14;
    private const float BarInset = 33;

    private float offset;
    private float velocity;
    private float wheelLeft;
    private Touch? holder;
    private Glide? glide;

    public ScrollArea() => TakesTouches = true;

    /// <summary>The content has moved within the window.</summary>
    public event Action? Scrolled;

    /// <summary>A finger has begun to pull the content, or let it go.</summary>
    public event Action<bool>? Dragged;

    public bool Horizontal { get; set; }

    /// <summary>Height over which rows fade into the page at the end and, over a third of it, at the beginning. Nothing fades where the content ends.</summary>
    public float Fade { get; set; }

    /// <summary>The rows are read from the end: at the beginning they fade as far as there.</summary>
    public bool ReadsFromEnd { get; set; }

    /// <summary>Shows how much there is, at this distance beyond the edge; null hides it.</summary>
    public float? BarGap { get; set; }

    /// <summary>Whether the content can be pulled beyond its ends, from where it springs back.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>Units a second at most, however hard the content is thrown.</summary>
    public float MostSpeed { get; set; } = 12000;

    /// <summary>Units a second that the content drifts by itself.</summary>
    [NotAuthored]
    public float Speed
    {
        get => velocity;
        set => velocity = Math.Clamp(value, -MostSpeed, MostSpeed);
    }

    /// <summary>Whether a finger, a throw, the wheel or code moves the content.</summary>
    public bool IsMoving => holder is not null || glide is not null || velocity != 0 || wheelLeft != 0;

    /// <summary>Units of content that lie before the window.</summary>
    public float Offset
    {
        get => offset;
        set
        {
            StopMoving();
            MoveTo(Math.Clamp(value, 0, Most));
        }
    }

    /// <summary>Vertically 1 shows the top and 0 the bottom; horizontally 0 is the left end.</summary>
    public float Position
    {
        get
        {
            float share = Most <= 0 ? 0 : offset / Most;
            return Horizontal ? share : 1 - share;
        }

        set => Offset = (Horizontal ? value : 1 - value) * Most;
    }

    /// <summary>How far the content can move.</summary>
    public float Most => MathF.Max(0, Along(Content?.Size ?? Vector2.Zero) - ViewLength);

    public float ViewLength => Along(Placement.Size);

    public Placement? Content => SceneObject.Children.Count > 0 ? SceneObject.Children[0].GetScript<Placement>() : null;

    private sealed record Glide(float From, float To, double Start, double Time, Easing Easing, Action? Done);

    /// <summary>Moves to an offset along a curve.</summary>
    public void GlideTo(float target, float seconds, Easing easing, Action? done = null)
    {
        StopMoving();
        target = Math.Clamp(target, 0, Most);
        if (seconds <= 0 || easing == Easing.Immediate)
        {
            MoveTo(target);
            done?.Invoke();
            return;
        }

        glide = new Glide(offset, target, Now, seconds, easing, done);
    }

    void IPointerDown.OnPointerDown(PointerEvent e) => StopMoving();

    void IPointerDrag.OnDragStart(PointerEvent e)
    {
        Vector2 way = e.Position - e.Touch.Start;
        if (Most <= 0 || MathF.Abs(way.X) > MathF.Abs(way.Y) != Horizontal)
        {
            e.PassOn = true;
            return;
        }

        StopMoving();
        holder = e.Touch;
        Dragged?.Invoke(true);
    }

    void IPointerDrag.OnDrag(PointerEvent e)
    {
        float way = (Horizontal ? -e.Delta.X : e.Delta.Y) / Engine.Part<CanvasSystem>().ScaleAt(SceneObject);

        // Beyond the ends the content follows the finger only half-way.
        bool isBeyond = offset < 0 || offset > Most;
        float target = offset + (isBeyond ? way / 2 : way);
        MoveTo(Elastic ? target : Math.Clamp(target, 0, Most));
        Speed = float.Lerp(velocity, way / MathF.Max(Engine.Time.RealFrameTime, .001f), .5f);
    }

    void IPointerDrag.OnDragEnd(PointerEvent e) => LetGo();

    void IWheel.OnWheel(float notches)
    {
        glide = null;
        velocity = 0;
        wheelLeft -= notches * WheelStep;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!SceneObject.TryGetScript<Mask>(out _))
        {
            // Frames and glows of cards at the side reach a little beyond the window.
            SceneObject.AddScript<Mask>(mask => mask.Beyond = Horizontal ? new(0, 60) : new(60, 0));
        }
    }

    protected override void OnUpdate()
    {
        float time = Engine.Time.RealFrameTime;
        if (glide is { } way)
        {
            float progress = (float)((Now - way.Start) / way.Time);
            MoveTo(float.Lerp(way.From, way.To, way.Easing.At(progress)));
            if (progress >= 1)
            {
                glide = null;
                way.Done?.Invoke();
            }
        }
        else if (wheelLeft != 0)
        {
            float step = MathF.Abs(wheelLeft) < 1 ? wheelLeft : wheelLeft * (1 - MathF.Exp(-16 * time));
            wheelLeft -= step;
            MoveTo(Math.Clamp(offset + step, 0, Most));
        }
        else if (holder is null)
        {
            Drift(time);
        }
    }

    protected override void OnLateUpdate()
    {
        // Nobody hears of a finger that is lifted while the page is hidden.
        if (holder is { IsOver: true })
        {
            LetGo();
        }
    }

    protected override void PaintAbove(Painter painter)
    {
        Area area = Bounds;
        float most = Most;
        if (Fade > 0 && PanelBehind() is { } panel)
        {
            Rgba top = panel.ColorBehind(Transform, new(0, area.Height * (1 - Placement.Pivot.Y)));
            Rgba bottom = panel.ColorBehind(Transform, new(0, -area.Height * Placement.Pivot.Y));
            float first = ReadsFromEnd ? Fade : Fade / 3;
            painter.Gradient(new(-18, 0, area.Width + 36, first), top.Fade(Math.Clamp(offset / first, 0, 1)), top.Fade(0));
            painter.Gradient(new(-18, area.Height - Fade, area.Width + 36, Fade), bottom.Fade(0), bottom.Fade(Math.Clamp((most - offset) / Fade, 0, 1)));
        }

        if (BarGap is { } gap && most > 0)
        {
            Area line = new(area.Width + gap + 3, BarInset, 9, area.Height - (2 * BarInset));
            float length = MathF.Max(90, line.Height * ViewLength / (ViewLength + most));
            float at = line.Top + ((line.Height - length) * Math.Clamp(offset / most, 0, 1));
            painter.Panel(line, Skin.Flat(Rgba.Hex(0xD9BE92), 5));
            painter.Panel(new(line.Left - 3, at, 15, length), Skin.Lagoon with { Radius = 9, LipHeight = 0, OutlineWidth = 3 });
        }
    }

    /// <summary>The panel that the area lies on: one above it in the tree, or drawn earlier and large enough.</summary>
    private Panel? PanelBehind()
    {
        for (SceneObject at = SceneObject; at.Parent is { } parent; at = parent)
        {
            if (parent.GetScript<Panel>() is { } holder)
            {
                return holder;
            }

            for (int i = at.SiblingIndex - 1; i >= 0; i--)
            {
                if (parent.Children[i].GetScript<Panel>() is { } panel && panel.Placement.Size.Y >= Placement.Size.Y
                    && panel.Placement.Size.X >= Placement.Size.X)
                {
                    return panel;
                }
            }
        }

        return null;
    }

    internal void StopMoving()
    {
        glide = null;
        velocity = 0;
        wheelLeft = 0;
    }

    /// <summary>Shifts content and offset together, so that what shows stays where it is.</summary>
    internal void Keep(float newOffset)
    {
        float change = newOffset - offset;
        glide = glide is null ? null : glide with { From = glide.From + change, To = glide.To + change };
        MoveTo(newOffset);
    }

    private void LetGo()
    {
        holder = null;
        Dragged?.Invoke(false);
    }

    private void Drift(float time)
    {
        float inside = Math.Clamp(offset, 0, Most);
        if (offset != inside)
        {
            velocity = 0;
            float back = float.Lerp(offset, inside, 1 - MathF.Exp(-ReturnSpeed * time));
            MoveTo(MathF.Abs(back - inside) < .5f ? inside : back);
        }
        else if (velocity != 0)
        {
            velocity *= MathF.Pow(GlideLeft, time);
            velocity = MathF.Abs(velocity) < SlowestGlide ? 0 : velocity;
            float target = offset + (velocity * time);
            MoveTo(Elastic ? target : Math.Clamp(target, 0, Most));
        }
    }

    private void MoveTo(float value)
    {
        if (offset != value)
        {
            offset = value;
            Content?.SlideTo(Horizontal ? new(-value, 0) : new(0, value));
            Scrolled?.Invoke();
        }
    }

    private float Along(Vector2 size) => Horizontal ? size.X : size.Y;
}
