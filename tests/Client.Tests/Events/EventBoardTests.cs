using Vantor;
using ZOLT.Client.Tests.StartUp;

namespace ZOLT.Client.Tests.Events;

/// <summary>The events of the local server, on a Saturday.</summary>
public sealed class EventBoardTests : ServedGame
{
    private RecommendEventSummaryBoard Summary => Run.Find<RecommendEventSummaryBoard>()!;

    [Fact]
    public void TheRecommendedEventIsAnnouncedUntilItHasBeenSeen()
    {
        Enter("exp.add 13000");
        AwaitAnnouncement();
        BaseEvent recommended = EventBoardHelper.GetAllActiveEvents()[0];
        Assert.Equal(BaseEventType.ExclusiveBreeding, recommended.EventType);

        // Who leaves at once has not seen it.
        AssertSessionLives();
        Restart();
        AwaitAnnouncement();
        Run.Game.Frames(15);
        Pages.DestroyAllPopUpPages(PageAnimationType.NULL);
        Run.Game.Frames(15);
        Run.Game.Tap(Summary.Card!.GetScript<Placement>()!.ScreenMiddle);
        Assert.False(Summary.Card.Active);
        Assert.False(EventBoardHelper.IsNews(recommended));
        Await<DailyEventView>();
        AssertSessionLives();
    }

    [Fact]
    public void TheBoardLooksAheadToStoriesThatThePlayerMayPlay()
    {
        Enter();
        Assert.Empty(ComingStories.Find());

        Cheat("exp.add 60000");
        BaseEvent next = ComingStories.Find().First();
        Assert.False(next.IsStarted);
        Assert.Equal(DayOfWeek.Monday, DateTimeOffset.FromUnixTimeSeconds(PlayerDay.LocalTime + next.GetWaitSeconds()).DayOfWeek);
    }

    private void AwaitAnnouncement() => Run.RunUntil(() =>
    {
        Pages.DestroyAllPopUpPages(PageAnimationType.NULL);
        Run.Game.Frames(10);
        return Summary.Card!.Active;
    }, 300);
}
