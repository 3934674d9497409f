namespace Vantor;

/// <summary>What a routine waits for before its next step. <c>yield return null</c> waits for the next frame.</summary>
/// <remarks>No wait for a frame, a time or a condition ends in the frame in which it began.</remarks>
public readonly struct Wait
{
    private Wait(WaitKind kind, double seconds = 0, object? subject = null)
    {
        Kind = kind;
        Duration = seconds;
        Subject = subject;
    }

    public static Wait NextFrame => default;

    /// <summary>Goes on when the picture of this frame is finished and can be read.</summary>
    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);

    /// <summary>Goes on within the next fixed step begun after this moment.</summary>
    public static Wait FixedStep => new(WaitKind.FixedStep);

    internal WaitKind Kind { get; }

    internal double Duration { get; }

    internal object? Subject { get; }

    /// <summary>Seconds of game time.</summary>
    public static Wait Seconds(double seconds) => new(WaitKind.GameTime, seconds);

    public static Wait RealSeconds(double seconds) => new(WaitKind.RealTime, seconds);

    /// <summary>
    /// A motion: <paramref name="step"/> gets the share of the way, at once and in each frame, and 1 at the end. The routine goes
    /// on in the frame of that last step, at once when there are no seconds. Stopping the routine stops the motion where it is.
    /// </summary>
    public static Wait Over(float seconds, Easing easing, Action<float> step) =>
        new(WaitKind.NextFrame, 0, new Tween(seconds, easing, step, inRealTime: false));

    /// <inheritdoc cref="Over"/>
    public static Wait OverRealTime(float seconds, Easing easing, Action<float> step) =>
        new(WaitKind.NextFrame, 0, new Tween(seconds, easing, step, inRealTime: true));

    public static Wait Until(Func<bool> condition) => new(WaitKind.Condition, 0, condition);

    public static Wait Until(WaitCondition condition) => new(WaitKind.Condition, 0, condition);

    /// <summary>Goes on in the moment in which the other routine ends, at once if it has.</summary>
    public static Wait For(Routine routine) => new(WaitKind.Routine, 0, routine);

    public static implicit operator Wait(Routine routine) => For(routine);

    public static implicit operator Wait(WaitCondition condition) => Until(condition);
}

internal enum WaitKind
{
    NextFrame,
    EndOfFrame,
    FixedStep,
    GameTime,
    RealTime,
    Condition,
    Routine,
}
