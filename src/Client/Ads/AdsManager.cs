using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Lets pages show a video that earns the player something. What that is, the page itself books.</summary>
[ManagerKey(ManagerName.Ads)]
public sealed class AdsManager : Manager
{
    private const float RequestAdsTimeOut = 10;

    private Request? request;
    private bool isWaiting;
    private float waited;

    /// <summary>Where videos come from. Without a service the game plays one of its own.</summary>
    [NotAuthored]
    public IRewardedVideos? Videos { get; set; }

    /// <summary>Shows a video as soon as there is one. A later request takes the place of one that has no answer yet.</summary>
    /// <param name="watched">Books what the player has earned.</param>
    /// <param name="failed">Hears why there was no video, or that the player has left it.</param>
    /// <param name="gameplaySource">What asked, for the records of play.</param>
    public void RequestVideoAds(Action watched, Action<string> failed, string gameplaySource)
    {
        request = new Request(watched, failed, gameplaySource);
        (isWaiting, waited) = (true, 0);
    }

    /// <summary>Nobody is left whom the video of another run could reward.</summary>
    public override void Restart() => (request, isWaiting) = (null, false);

    public override void ManageUpdate()
    {
        if (isWaiting && (Videos!.IsAvailable || (waited += Engine.Time.FrameTime) > RequestAdsTimeOut))
        {
            isWaiting = false;
            Videos.Show(End);
        }
    }

    protected override void OnStart()
    {
        Videos ??= new StandInVideos(Engine);
        Engine.App.PauseChanged += Videos.Pause;
        RegisterUpdateScript();
    }

    protected override void OnDestroyed() => Engine.App.PauseChanged -= Videos!.Pause;

    private void End(string? error)
    {
        if (request is not { } ended)
        {
            return;
        }

        (request, isWaiting) = (null, false);
        if (error is not null)
        {
            ended.Failed(error);
            ClientTracker.Send(new ClientTracker_ADS_WATCH_FAIL { entrance_ui = ended.Source, fail_status = error });
            return;
        }

        ended.Watched();
        GameActionManager.TryRunAction(new WatchAds());
        ClientTracker.Send(new ClientTracker_ADS_WATCH_SUCCESS { entrance_ui = ended.Source });
    }

    private sealed record Request(Action Watched, Action<string> Failed, string Source);
}
