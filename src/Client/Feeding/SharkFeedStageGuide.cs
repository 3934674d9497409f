using Vantor;
using ZOLT.Client;

namespace ZOLT.Feed;

/// <summary>When the feeding page shows its hint to players of some levels.</summary>
[Authored]
public sealed record SharkFeedStageGuideConfig
{
    public int MinPlayerLevel { get; init; } = 1;

    public int MaxPlayerLevel { get; init; } = int.MaxValue;

    /// <summary>Seconds without a feed before the first hint.</summary>
    public int RunUpTime { get; init; }

    /// <summary>Seconds without a feed before any other hint.</summary>
    public int Interval { get; init; }

    public bool Repeat { get; init; }
}

/// <summary>Shows how to feed when the player has not done so for a while.</summary>
public sealed class SharkFeedStageGuide : Base
{
    private SharkFeedStageGuideConfig config = new();
    private float waitTime;
    private bool isScheduled;

    public enum State
    {
        None,

        /// <summary>The player has not fed yet.</summary>
        Start,
        Cooldown,
        Show,
    }

    public SceneObject Hint { get; set; } = null!;

    public List<SharkFeedStageGuideConfig> configs { get; } = [];

    [NotAuthored]
    public State state
    {
        get;
        private set
        {
            field = value;
            Hint.Active = value == State.Show;
        }
    }

    public void Init() => (state, config) = (State.Start, configs.Find(IsForPlayer) ?? configs[^1]);

    public void Schedule() => isScheduled = true;

    public void Stop() => (isScheduled, state) = (false, State.Cooldown);

    protected override void OnUpdate()
    {
        // A lesson says already what to do, and it may be something else.
        bool isInLesson = PageManager?.GetTutorialPopUpPages().Count > 0;
        waitTime = isScheduled && !isInLesson ? waitTime + Engine.Time.FrameTime : 0;
        if (isInLesson && state == State.Show)
        {
            state = State.Cooldown;
        }
        else if ((state == State.Start && waitTime > config.RunUpTime)
            || (state == State.Cooldown && waitTime > config.Interval && config.Repeat && IsForPlayer(config)))
        {
            state = State.Show;
        }
    }

    private static bool IsForPlayer(SharkFeedStageGuideConfig entry) =>
        DataManager.PlayerStatus?.Level is { } level && entry.MinPlayerLevel <= level && level <= entry.MaxPlayerLevel;
}
