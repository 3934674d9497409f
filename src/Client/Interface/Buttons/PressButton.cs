using Vantor;

namespace ZOLT;

/// <summary>Tells when a finger goes down and up on its object, with a little time between two presses.</summary>
public sealed class PressButton : Script, IPointerDown, IPointerUp
{
    private static readonly Rgba PressColor = new(200 / 255f, 200 / 255f, 200 / 255f, .5f);

    private float sinceRelease = float.PositiveInfinity;
    private Rgba? oldColor;

    public enum State
    {
        None,
        Press,
        Release,
    }

    public event Action? pressEvent;

    public event Action? releaseEvent;

    /// <summary>Tints the icon on the same object while it is pressed.</summary>
    public bool IsUseColorVFX { get; set; } = true;

    /// <summary>Seconds between two releases.</summary>
    public float clickInterval { get; set; } = .05f;

    [NotAuthored]
    public State state { get; private set; }

    /// <summary>Whether a finger is still down. <see cref="releaseEvent"/> comes a frame later, in which a slow machine would do several times more.</summary>
    public bool IsHeld => Engine.Input.Touches.Any(static touch => !touch.IsOver);

    public void OnPointerDown(PointerEvent e)
    {
        if (state == State.None)
        {
            state = State.Press;
            Tint(on: true);
            pressEvent?.Invoke();
        }
    }

    public void OnPointerUp(PointerEvent e) => state = state == State.Press ? State.Release : state;

    /// <summary>Ends the press at once, as a release.</summary>
    public void Interupt()
    {
        if (state == State.Press)
        {
            Finish();
        }
    }

    protected override void OnUpdate()
    {
        sinceRelease += Engine.Time.FrameTime;
        if (state == State.Release && sinceRelease > clickInterval)
        {
            sinceRelease = 0;
            Finish();
        }
    }

    private void Finish()
    {
        state = State.None;
        Tint(on: false);
        releaseEvent?.Invoke();
    }

    private void Tint(bool on)
    {
        if (IsUseColorVFX && SceneObject.GetScript<IconView>() is { } icon)
        {
            oldColor = on ? icon.Tint : oldColor;
            icon.Tint = on ? PressColor : oldColor;
        }
    }
}
