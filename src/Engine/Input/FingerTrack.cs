using System.Numerics;

namespace Vantor;

/// <summary>Turns the events of one finger into one touch phase a frame, so that no click is too short to be seen.</summary>
internal sealed class FingerTrack(int finger)
{
    private const double DoubleTapSeconds = 0.3;
    private const float DoubleTapPixels = 50;

    private readonly Queue<InputEvent> waiting = new();
    private Touch? lastTap;

    public Touch? Touch { get; private set; }

    public void Add(in InputEvent input) => waiting.Enqueue(input);

    /// <summary>Lets one frame pass.</summary>
    public void Advance(double now, float seconds)
    {
        if (Touch is { IsOver: true })
        {
            lastTap = Touch;
            Touch = null;
        }

        if (Touch is null)
        {
            Begin(now);
            return;
        }

        Vector2 position = Touch.Position;
        while (waiting.TryDequeue(out InputEvent input))
        {
            position = input.Position;
            if (input.Kind == InputKind.FingerUp)
            {
                Touch.Advance(position, seconds, TouchPhase.Ended);
                return;
            }
        }

        Touch.Advance(position, seconds);
    }

    /// <summary>Lets a frame pass in which the player has left the window. The system lifts the finger then, which is no click.</summary>
    public void Cancel(double now, float seconds)
    {
        waiting.Clear();
        if (Touch is { IsOver: false })
        {
            Touch.Advance(Touch.Position, seconds, TouchPhase.Cancelled);
        }
        else
        {
            Advance(now, seconds);
        }
    }

    private void Begin(double now)
    {
        while (waiting.TryDequeue(out InputEvent input))
        {
            if (input.Kind == InputKind.FingerDown)
            {
                bool again = lastTap is not null
                    && now - lastTap.StartTime <= DoubleTapSeconds
                    && Vector2.Distance(input.Position, lastTap.Start) <= DoubleTapPixels;
                Touch = new Touch(finger, input.Position, now, again ? lastTap!.TapCount + 1 : 1, isWheel: false);
                return;
            }
        }
    }
}
