using Vantor;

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
        AwaitFreeCard();
        Tap(Summary.Card);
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

    /// <summary>Gifts and news of the day come one after the other, and each covers the card for a while.</summary>
    private void AwaitFreeCard()
    {
        int freeFrames = 0;
        Run.RunUntil(() =>
        {
            bool isFree = !Pages.IsAnyPageShowed() && Run.IsFree(Summary.Card);
            ClosePopUps();
            freeFrames = isFree ? freeFrames + 1 : 0;
            return freeFrames > 20;
        });
    }

    private void AwaitAnnouncement() => Run.RunUntil(() =>
    {
        ClosePopUps();
        Run.Game.Frames(10);
        return Summary.Card.Active;
    }, 300);
}
