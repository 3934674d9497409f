using System.Numerics;

namespace Vantor;

public enum TouchPhase
{
    Began,
    Moved,
    Resting,

    /// <summary>Lifted in this frame; the touch still counts.</summary>
    Ended,

    /// <summary>Taken away by the system: what is pressed goes up, and nothing is clicked.</summary>
    Cancelled,
}

/// <summary>A finger on the screen, or the left mouse button. Places are pixels from the lower left.</summary>
public sealed class Touch
{
    internal Touch(int finger, Vector2 position, double time, int tapCount, bool isWheel)
    {
        Finger = finger;
        Start = Position = position;
        StartTime = time;
        TapCount = tapCount;
        IsWheel = isWheel;
    }

    /// <summary>0 for the mouse and the first finger.</summary>
    public int Finger { get; }

    public Vector2 Start { get; }

    public Vector2 Position { get; private set; }

    /// <summary>Way since the last frame.</summary>
    public Vector2 Delta { get; private set; }

    /// <summary>Real seconds in which <see cref="Delta"/> was made.</summary>
    public float DeltaTime { get; private set; }

    /// <summary>Real time at which the touch began.</summary>
    public double StartTime { get; }

    public TouchPhase Phase { get; private set; }

    /// <summary>2 for the second of two quick taps at one place.</summary>
    public int TapCount { get; }

    /// <summary>One of the two fingers that the mouse wheel stands for: it zooms, but presses and drags nothing.</summary>
    public bool IsWheel { get; }

    /// <summary>The front widget under the touch in this frame, or null.</summary>
    public SceneObject? Widget { get; internal set; }

    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Cancelled;

    /// <summary>Whether its way since the last frame led past a point at this distance or nearer. Between two frames a fast finger leaps over things.</summary>
    public bool Passes(Vector2 point, float distance)
    {
        Vector2 start = Position - Delta;
        float share = Delta == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(point - start, Delta) / Delta.LengthSquared(), 0, 1);
        return Vector2.Distance(point, start + (Delta * share)) <= distance;
    }

    internal void Advance(Vector2 position, float seconds, TouchPhase? end = null)
    {
        Delta = position - Position;
        DeltaTime = seconds;
        Position = position;
        Phase = end ?? (Delta == Vector2.Zero ? TouchPhase.Resting : TouchPhase.Moved);
    }
}
