using Vantor;

namespace ZOLT.Feed;

/// <summary>Turns a held button into feeds: one as soon as it goes down, then one after the other until it is let go.</summary>
/// <remarks>
/// What a feed has changed reaches a lesson in the frame after it, and its word to stop comes one later. So some frames lie between two
/// feeds while a lesson runs, however slow the machine draws: nobody is fed past the level at which the hold was to end.
/// </remarks>
public sealed class SharkFeedInput : Base
{
    private const int FewestFramesInLesson = 4;

    private float wait;

    /// <summary>Seconds between two feeds.</summary>
    public float autoFeedInterval { get; set; } = 0.3f;

    [NotAuthored]
    public Func<bool> CanBegin { get; set; } = static () => true;

    [NotAuthored]
    public Func<bool> CanDo { get; set; } = static () => true;

    /// <summary>A hold has begun.</summary>
    public event Action? beginEvent;

    public event Action? doEvent;

    /// <summary>The button was let go, whether a hold had begun or not.</summary>
    public event Action? endEvent;

    public bool IsHeld { get; private set; }

    /// <summary>How much of the time between two feeds has passed, 0 to 1.</summary>
    public float Level => IsHeld ? 1 - (wait / autoFeedInterval) : 0;

    private PressButton Button => SceneObject.GetScript<PressButton>()!;

    /// <summary>Ends the hold as if the button had been let go.</summary>
    public void Cancel()
    {
        IsHeld = false;
        Button.Interupt();
    }

    protected override void OnCreated()
    {
        Button.pressEvent += Begin;
        Button.releaseEvent += End;
    }

    protected override void OnUpdate()
    {
        float passed = Engine.Time.FrameTime;
        wait -= TutorialManager.IsTeaching ? MathF.Min(passed, autoFeedInterval / FewestFramesInLesson) : passed;
        while (IsHeld && wait <= 0 && Button.IsHeld)
        {
            wait += autoFeedInterval;
            Do();
        }
    }

    private void Begin()
    {
        if (CanBegin())
        {
            (IsHeld, wait) = (true, autoFeedInterval);
            beginEvent?.Invoke();
            Do();
        }
    }

    private void End()
    {
        IsHeld = false;
        endEvent?.Invoke();
    }

    private void Do()
    {
        if (CanDo())
        {
            doEvent?.Invoke();
        }
    }
}
