using System.Numerics;

namespace Vantor;

/// <summary>What the player does in this frame: touches, keys and letters. It stays the same for the whole frame.</summary>
public sealed class PlayerInput
{
    private readonly GameEngine engine;
    private readonly List<InputEvent> events = [];
    private readonly List<FingerTrack> fingers = [];
    private readonly List<Touch> touches = [];
    private readonly HashSet<GameKey> down = [];
    private readonly HashSet<GameKey> pressed = [];
    private readonly WheelGesture wheel = new();
    private bool hadFocus = true;
    private bool wasPaused;

    internal PlayerInput(GameEngine engine)
    {
        this.engine = engine;
        engine.App.PauseChanged += _ => wasPaused = true;
    }

    /// <summary>Touches by finger, with those that end in this frame.</summary>
    public IReadOnlyList<Touch> Touches => touches;

    /// <summary>The mouse, or the first finger where it was last.</summary>
    public Vector2 Pointer { get; private set; }

    /// <summary>When a finger was last on the screen or a key went down, in seconds of the game.</summary>
    public double LastTouched { get; private set; } = double.NegativeInfinity;

    /// <summary>Whether the first touch lies on a widget.</summary>
    public bool IsOverUi => touches.Count > 0 && touches[0].Widget is not null;

    /// <summary>Text typed in this frame.</summary>
    public string Letters { get; private set; } = "";

    /// <summary>The back key went down in this frame.</summary>
    public bool BackPressed => IsPressed(GameKey.Escape);

    /// <summary>Takes all keys while a text is entered; for everyone else none is pressed then.</summary>
    public Script? Typist { get; set; }

    /// <summary>The key went down in this frame.</summary>
    public bool IsPressed(GameKey key, Script? asker = null) => pressed.Contains(key) && Hears(asker);

    public bool IsDown(GameKey key, Script? asker = null) => down.Contains(key) && Hears(asker);

    internal void Sample()
    {
        events.Clear();
        pressed.Clear();
        Letters = "";
        engine.Platform.ReadInput(events);
        foreach (InputEvent input in events)
        {
            Take(input);
        }

        Advance();
        LastTouched = touches.Count > 0 || pressed.Count > 0 ? engine.Time.Now : LastTouched;
        foreach (Touch touch in touches)
        {
            touch.Widget = touch.IsWheel ? null : engine.Part<CanvasSystem>().WidgetAt(touch.Position);
        }
    }

    private bool Hears(Script? asker) => Typist.OrNull() is not { } typist || typist == asker;

    private void Take(in InputEvent input)
    {
        switch (input.Kind)
        {
            case InputKind.FingerDown or InputKind.FingerMove or InputKind.FingerUp:
                if (input.Finger == 0)
                {
                    Pointer = input.Position;
                }

                FingerOf(input.Finger).Add(input);
                break;
            case InputKind.Wheel:
                if (!engine.Part<CanvasSystem>().TakeWheel(Pointer, input.Amount))
                {
                    wheel.Turn(Pointer, input.Amount);
                }

                break;
            case InputKind.KeyDown:
                // A key that is held comes again and again, which is meant for text.
                if (down.Add(input.Key) || Typist.OrNull() is not null)
                {
                    pressed.Add(input.Key);
                }

                break;
            case InputKind.KeyUp:
                down.Remove(input.Key);
                break;
            case InputKind.Letter:
                Letters += input.Letter;
                break;
        }
    }

    private void Advance()
    {
        double now = engine.Time.RealNow;
        float seconds = engine.Time.RealFrameTime;
        bool focus = engine.Platform.Window.HasFocus;
        bool isLeft = wasPaused || (hadFocus && !focus);
        touches.Clear();
        foreach (FingerTrack finger in fingers)
        {
            if (isLeft)
            {
                finger.Cancel(now, seconds);
            }
            else
            {
                finger.Advance(now, seconds);
            }

            if (finger.Touch is { } touch)
            {
                touches.Add(touch);
            }
        }

        if (isLeft)
        {
            down.Clear();
        }

        (hadFocus, wasPaused) = (focus, false);
        if (touches.Count > 0)
        {
            wheel.Cancel();
        }

        wheel.Advance(now, seconds);
        if (touches.Count == 0)
        {
            touches.AddRange(wheel.Touches);
        }
    }

    private FingerTrack FingerOf(int finger)
    {
        while (fingers.Count <= finger)
        {
            fingers.Add(new FingerTrack(fingers.Count));
        }

        return fingers[finger];
    }
}
