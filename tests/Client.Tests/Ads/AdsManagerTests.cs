/*
 * Checks that a request for a video is answered once by the ads manager, using a service that
 * shows nothing and only keeps the callback given to Show. The tests run frames until the manager
 * has called Show, then play the service's part by calling Ended with null for a watched video or
 * with a text for a failure.
 */
using Vantor;

namespace ZOLT.Client.Tests.Ads;

public sealed class AdsManagerTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly Service service = new();
    private readonly List<string> heard = [];

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true, 0, null, "watched", 0)]
    [InlineData(true, 0, "left", "left", 0)]
    [InlineData(true, 3, null, "watched", 3)] // the video comes late
    [InlineData(false, 0, "none there", "none there", 10)] // it never comes: the service is asked all the same
    public void EveryRequestIsAnsweredOnce(bool comes, float delay, string? error, string answer, float seconds)
    {
        AdsManager ads = MakeManager();
        // A late video is missing at first and appears after the delay, three seconds in one row.
        // In the last row it stays missing, and Show is expected after ten seconds.
        service.IsAvailable = comes && delay == 0;
        ads.RequestVideoAds(() => heard.Add("watched"), heard.Add, "test");
        game.Run(delay);
        service.IsAvailable = comes;
        for (int frame = 0; service.Ended is null && frame < 900; frame++)
        {
            game.Frame();
        }

        Assert.InRange(game.Engine.Time.Now, seconds, seconds + 0.5);
        service.Ended!(error);
        // The service reports twice more, and neither another success nor a late error may reach
        // the handlers.
        service.Ended(null);
        service.Ended("too late");
        Assert.Equal([answer], heard);
    }

    [Fact]
    public void OnlyTheLatestRequestIsAnsweredAndNoneAfterARestart()
    {
        AdsManager ads = MakeManager();
        ads.RequestVideoAds(() => heard.Add("first"), heard.Add, "test");
        // No frame has run since the first request, and this one takes its place: the first one's
        // handlers hear nothing.
        ads.RequestVideoAds(() => heard.Add("second"), heard.Add, "test");
        game.Frames(2);
        service.Ended!(null);
        Assert.Equal(["second"], heard);

        ads.RequestVideoAds(() => heard.Add("third"), heard.Add, "test");
        game.Frames(2);
        ads.Restart();
        service.Ended(null);
        Assert.Equal(["second"], heard);
    }

    private AdsManager MakeManager()
    {
        game.Engine.Part<AppFacade>().AddManager<RemoteManager>(ManagerName.Remote);
        AdsManager ads = game.Engine.Part<AppFacade>().AddManager<AdsManager>(ManagerName.Ads);
        ads.Videos = service;
        game.Frame();
        return ads;
    }

    private sealed class Service : IRewardedVideos
    {
        public bool IsAvailable { get; set; } = true;

        /// <summary>
        /// Stays set after a video has ended, so a test can report again when the request is long
        /// over.
        /// </summary>
        public Action<string?>? Ended { get; private set; }

        public void Show(Action<string?> ended) => Ended = ended;

        public void Pause(bool isPaused)
        {
        }
    }
}
