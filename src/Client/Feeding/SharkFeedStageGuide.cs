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
    private float waitTime;
    private bool isScheduled;
    private bool wasShown;

    public SceneObject Hint { get; set; } = null!;

    public List<SharkFeedStageGuideConfig> configs { get; } = [];

    private static int PlayerLevel => DataManager.PlayerStatus?.Level ?? 1;

    public void Schedule() => isScheduled = true;

    public void Stop()
    {
        (isScheduled, waitTime) = (false, 0);
        Hint.Active = false;
    }

    protected override void OnCreated() => Hint.Active = false;

    protected override void OnUpdate()
    {
        if (PageManager?.GetTutorialPopUpPages().Count > 0)
        {
            // A lesson says already what to do, and it may be something else.
            waitTime = 0;
            Hint.Active = false;
            return;
        }

        if (!isScheduled || Hint.Active)
        {
            return;
        }

        waitTime += Engine.Time.FrameTime;
        SharkFeedStageGuideConfig config = configs.Find(static c => c.MinPlayerLevel <= PlayerLevel && PlayerLevel <= c.MaxPlayerLevel) ?? configs[^1];
        if (wasShown ? config.Repeat && waitTime > config.Interval : waitTime > config.RunUpTime)
        {
            Hint.Active = wasShown = true;
        }
    }
}
