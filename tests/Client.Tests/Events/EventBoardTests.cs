/*
 * Checks what the event board shows, in what order and for how long, against the configured events
 * and their windows. One test plays through Enter and Restart and looks at the summary card, while
 * most others begin with the pages only, raise the player by cheat and ask the event managers and
 * helpers directly. Some of them rewrite the loaded event data in place, so a change has to be
 * made before the board or the helper is asked again. AwaitAnnouncement and AwaitFreeCard keep
 * closing pop-ups, since these would otherwise cover the card.
 */
using Dorvane.BaseGame.Core.Activity;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.LiveEvents;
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
        // The first active event is taken as the recommended one, so the order of the list matters
        // here and not just its content.
        BaseEvent recommended = EventBoardHelper.GetAllActiveEvents()[0];
        Assert.Equal(BaseEventType.ExclusiveBreeding, recommended.EventType);

        // Who leaves at once has not seen it.
        AssertSessionLives();
        Restart();
        AwaitAnnouncement();
        AwaitFreeCard();
        // The tap is what marks the event as seen. The restart above came before any tap, and the
        // card had to appear again after it.
        Tap(Summary.Card!);
        Assert.False(EventBoardHelper.IsNews(recommended));
        Await<BreedingEventDetailPanel>();

        // Other news may follow that page.
        Run.RunUntil(() =>
        {
            ClosePopUps();
            return Summary.Card is null;
        });
        AssertSessionLives();
    }

    /// <summary>Its name counts the stars of the sharks that fight, its picture those of the best species to win.</summary>
    [Fact]
    public void ACupsNameAndPictureCountTheSameStars()
    {
        Begin(OnlyPages);
        EventRewardUIDataGroup cards = GlobalAssetbundleReference.GetInstance().EventRewards!;
        var pictures = cards.EventRewards.Find(static one => one.EventType == BaseEventType.MapNstarBattle)!;
        List<MapEventStoryConfig> stories = DataManager.ConfigMapEvent.GetStories(static _ => true);
        foreach (MapEventConfigNStarEvent cup in stories.SelectMany(static story => story.nstar_event_list ?? []))
        {
            // The picture is looked up by the cup's shark pool, so a pool without a picture of its
            // own fails here.
            var picture = (EventRewardUIDataNStarBreed)pictures.Get($"{cup.shark_pool}")!;
            Assert.All(
                DataManager.ConfigMapEvent.GetSharkPoolByPoolId(cup.shark_pool),
                shark => Assert.Equal(picture.Star, DataManager.Breeds.Get<Breed>(shark).Star));
            // The step with the most points holds the best prize, and its first reward must be a
            // pack to choose from.
            var prize = (SelectablePackItem)DataManager.ItemGenerator.SpawnItem(cup.progression_rewards.MaxBy(static step => step.points)!.rewards[0]);
            // Tuples compare the star first and the quality second: of (3, 5), (4, 2) and (4, 3)
            // the last is the greatest. The picture must show that pair, not the two maxima taken
            // separately.
            Assert.Equal(
                (picture.Star, picture.StarQuality),
                prize.GetSubItems().OfType<BreedItem>().Select(static item => DataManager.Breeds.Get<Breed>(item.BreedId))
                    .Max(static breed => (breed.Star, breed.StarQuality)));
        }
    }

    /// <summary>
    /// The second value names what is broken. A parameter's name is removed from the event's
    /// parameters, while "windows" and "daily" choose a faulty list of activities in the switch
    /// below.
    /// </summary>
    [Theory]
    [InlineData("ExclusiveBreeding", "PlayerLevel2", "Do not contain PlayerLevel2 param")]
    [InlineData("ExclusiveBreeding", "PriceIncrement1", "Do not contain PriceIncrement1 param")]
    [InlineData("HappyFeeding", "BonusPossibility", "Do not contain BonusPossibility param")]
    [InlineData("HappyFeeding", "windows", "LiveEventItem.Activities is empty")]
    [InlineData("HappyFeeding", "daily", "HappyBreedingEvent should use DailyActivity")]
    public void AMalformedEventIsLoggedOnceAndSpoilsNoOther(string type, string missing, string complaint)
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", "exp.add 13000");
        DailyEventManager events = Run.Facade.GetManager<DailyEventManager>(ManagerName.DailyEvent)!;
        // The types are copied into an array before the event is broken, because the same list is
        // read again at the end and must still hold these four in the same order.
        string[] others = [.. events.OrderedEventList.Select(static one => one.EventTypeID).Where(other => other != type)];
        Assert.Equal(4, others.Length);
        LiveEventItem item = DataManager.LiveEventData.GetEventWithType(type)!;
        item.EventParams.Remove(missing);
        item.InternalData.Activities = missing switch
        {
            "windows" => [],
            "daily" => [new() { ActivityType = ActivityDTO.Always }],
            _ => item.InternalData.Activities,
        };

        Pages.PopUpPage(PageEnum.MAPEVENT_HUD_CONTAINER);
        DailyEventView board = Await<DailyEventView>();
        LetPass(3);

        // The broken event alone is gone. Single then demands exactly one error even though the
        // board was open for a while, so a complaint repeated at each refresh would fail.
        Assert.Equal(others, events.OrderedEventList.Select(static one => one.EventTypeID));
        Assert.NotEmpty(board.listRoot.Children);
        var error = Assert.Single(Run.Game.Entries, static entry => entry.Level >= LogLevel.Error);
        Assert.Contains(complaint, $"{error.Message}{error.Failure}");
    }

    [Fact]
    public void ARareSpeciesWithoutWindowsIsOnTheBoardForAsLongAsItRuns()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", "exp.add 13000");
        LiveEventItem item = DataManager.LiveEventData.GetEventWithType("ExclusiveBreeding")!;
        // Without activities the event has no windows within its run, so the whole span from its
        // begin to its end becomes the one window.
        item.InternalData.Activities = [];

        ExclusiveBreedingEvent shown = Assert.IsType<ExclusiveBreedingEvent>(EventBoardHelper.GetRecommendEvent());
        Assert.Equal((item.BeginTimestamp, item.EndTimestamp), shown.GetWindow());

        // The warm-up now reaches to one second before the end, and until then the event must stay
        // off the board.
        item.InternalData.WarmupTime = item.EndTimestamp - 1;
        Assert.Empty(EventBoardHelper.GetAllActiveEvents().OfType<ExclusiveBreedingEvent>());
    }

    [Fact]
    public void AnEventThatWasSeenIsNoNewsAfterAJourney()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", "exp.add 13000");
        LiveEvent seen = EventBoardHelper.GetAllActiveEvents().OfType<ExclusiveBreedingEvent>().Single();
        EventBoardHelper.ViewRecommendEvent(seen);
        long start = seen.GetWindow()!.Value.Start;

        DataManager.Reset();
        // The sign in these zone names is inverted: Etc/GMT-1 is one hour ahead of UTC. A window
        // bound to local time therefore starts 3600 seconds earlier, and the event must count as
        // seen although its start has moved.
        DataManager.PlayerPreference.TimeZone = "Etc/GMT-1";

        Assert.Equal(start - 3600, seen.GetWindow()!.Value.Start);
        Assert.False(EventBoardHelper.IsNews(seen));
    }

    [Fact]
    public void EveryRewardCanBeShownOnEveryKindOfCard()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", "exp.add 60000");
        Pages.PopUpPage(PageEnum.MAPEVENT_HUD_CONTAINER);
        // One card is kept for each kind of reward view, and two kinds are expected below.
        List<BaseEventView> cards = [.. Await<DailyEventView>().listRoot.GetScriptsInTree<BaseEventView>().DistinctBy(static card => card.RewardViewType)];
        EventRewardUIData[] rewards =
        [
            new EventRewardUIDataCoin(), new EventRewardUIDataDiamond(), new EventRewardUIDataSocialPoint(), new EventRewardUIDataFood(),
            new EventRewardUIDataChest(), new EventRewardUIDataBreed { BreedId = "200022" }, new EventRewardUIDataFish { BreedId = "200022" },
            new EventRewardUIDataNStarBreed { Star = 4, StarQuality = 3 },
        ];

        cards.ForEach(card => Array.ForEach(rewards, card.CreateReward));

        // Each card already carries the reward of its own event, so eight more make nine children
        // on both.
        Assert.Equal([rewards.Length + 1, rewards.Length + 1], cards.Select(static card => card.RewardViewAnchor.Children.Count));
        AssertSessionLives();
    }

    [Fact]
    public void TheBoardLooksAheadToStoriesThatThePlayerMayPlay()
    {
        Enter();
        // A new player has no story ahead. The same search finds one once the experience is added.
        Assert.Empty(ComingStories.Find());

        Cheat("exp.add 60000");
        BaseEvent next = ComingStories.Find().First();
        Assert.False(next.IsStarted);
        // The wait is added to the player's local time, not to the server's, because the Monday
        // meant is that of the player's calendar.
        Assert.Equal(DayOfWeek.Monday, DateTimeOffset.FromUnixTimeSeconds(PlayerDay.LocalTime + next.GetWaitSeconds()).DayOfWeek);
    }

    [Fact]
    public void WhileAPromotionRunsItsNextWindowIsOnTheBoardToo()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", "exp.add 13000");
        ShopPromotionManager promotions = Run.Facade.GetManager<ShopPromotionManager>(ManagerName.ShopPromotion)!;
        BaseEvent[] shown = [.. promotions.BoardEvents];

        // The running promotion comes first with nothing to wait for, then its next window, which
        // has not started and still has a wait.
        Assert.Equal([(true, true), (false, false)], shown.Select(static one => (one.IsStarted, one.GetWaitSeconds() == 0)));
        // The wait for the next window is longer than what is left of this one, so the two never
        // overlap.
        Assert.True(shown[1].GetWaitSeconds() > shown[0].GetLeftSeconds());

        // Its card goes when it begins, although another window will come.
        Run.Frame(shown[1].GetWaitSeconds());
        Assert.Equal(0, shown[1].GetWaitSeconds());

        // None comes after the end of them all.
        ShopPromotionManager.GetActiveEvent()!.EndTime = TimeUtil.ServerTime;
        // With the end set to the present no later window fits, so whatever is still listed must
        // not be waiting.
        Assert.All(promotions.BoardEvents, static one => Assert.Equal(0, one.GetWaitSeconds()));
    }

    /// <summary>Gifts and news of the day come one after the other, and each covers the card for a while.</summary>
    private void AwaitFreeCard()
    {
        int freeFrames = 0;
        Run.RunUntil(() =>
        {
            // The state is read before the pop-ups are closed, so a check that finds one counts as
            // covered even if it closes it.
            bool isFree = !Pages.IsAnyPageShowed() && Run.IsFree(Summary.Card!.SceneObject);
            ClosePopUps();
            // A single covered check starts the count anew. More than 20 free ones in a row are
            // needed, so a short gap between two pop-ups is not taken for the end of them.
            freeFrames = isFree ? freeFrames + 1 : 0;
            return freeFrames > 20;
        });
    }

    /// <summary>
    /// The condition drives the game itself: each check closes what is open and plays ten frames
    /// before it looks for the card.
    /// </summary>
    private void AwaitAnnouncement() => Run.RunUntil(() =>
    {
        ClosePopUps();
        Run.Game.Frames(10);
        return Summary.Card is not null;
    }, 300);
}
