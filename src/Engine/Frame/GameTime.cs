namespace Vantor;

/// <summary>What time it is in the game. Game time runs at <see cref="Scale"/>; real time never stops.</summary>
public sealed class GameTime
{
    /// <summary>However long the machine stalls, the game moves on by no more than this.</summary>
    public const float LongestFrame = 1f / 3;

    /// <summary>Frame times are rounded: what falls short of a moment by so little has reached it.</summary>
    private const double Rounding = 1e-5;

    private readonly TimeProvider clock;
    private readonly long start;
    private long last;
    private float scale = 1;
    private float frameTime;
    private double owed;
    private bool inFixedStep;

    internal GameTime(TimeProvider clock)
    {
        this.clock = clock;
        start = last = clock.GetTimestamp();
    }

    /// <summary>Seconds of game time in this frame; within a fixed step, the step.</summary>
    public float FrameTime => inFixedStep ? FixedStep : frameTime;

    /// <summary>Seconds of real time since the last frame, however many.</summary>
    public float RealFrameTime { get; private set; }

    /// <summary>The frame time without its jitter: it moves a fifth of the way to each new one.</summary>
    public float SmoothFrameTime { get; private set; }

    /// <summary>Seconds of game time since the engine started.</summary>
    public double Now { get; private set; }

    /// <summary>Seconds of real time since the engine started, as of the beginning of this frame.</summary>
    public double RealNow { get; private set; }

    public int FrameCount { get; private set; }

    /// <summary>0 (game time stands) to 10. It changes how many fixed steps come, never their length.</summary>
    public float Scale
    {
        get => scale;
        set => scale = Math.Clamp(value, 0, 10);
    }

    /// <summary>Length of a fixed step in seconds.</summary>
    public float FixedStep
    {
        get;
        set
        {
            ArgumentOutOfRangeException.ThrowIfLessThan(value, 0.0001f);
            field = value;
        }
    } = 0.02f;

    /// <summary>Number of fixed steps since the engine started.</summary>
    public long FixedStepCount { get; private set; }

    internal bool HasCome(double moment) => Now >= moment - Rounding;

    internal bool HasReallyCome(double moment) => RealNow >= moment - Rounding;

    /// <summary>Real time goes on in a pause, too.</summary>
    internal void ReadClock()
    {
        long now = clock.GetTimestamp();
        RealFrameTime = (float)clock.GetElapsedTime(last, now).TotalSeconds;
        last = now;
        RealNow = clock.GetElapsedTime(start, now).TotalSeconds;
    }

    internal void BeginFrame()
    {
        frameTime = Math.Min(RealFrameTime, LongestFrame) * scale;
        SmoothFrameTime = FrameCount == 0 ? frameTime : SmoothFrameTime + ((frameTime - SmoothFrameTime) * 0.2f);
        Now += frameTime;
        owed += frameTime;
        FrameCount++;
    }

    internal bool TryBeginFixedStep()
    {
        if (scale == 0 || owed < FixedStep - Rounding)
        {
            return false;
        }

        owed -= FixedStep;
        FixedStepCount++;
        inFixedStep = true;
        return true;
    }

    internal void EndFixedStep() => inFixedStep = false;
}
