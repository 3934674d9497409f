/*
 * Follows the stories of the map: how many begin, how one event leads to the next, where they
 * stand and what becomes of their rewards. Explorer builds a player of a given tier and level, and
 * Start puts a story's first event on a chosen point. From there the tests drive the events
 * through the player's map event records. Times are plain numbers counted from T, so no test waits
 * for a clock.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.MapEvents;

public sealed class MapEventTests
{
    private const long T = TestWorld.Noon;

    /// <summary>Stories open at level 12; how many run at once follows the tier below the player's.</summary>
    [Theory]
    [InlineData(6, 11, 0)]
    [InlineData(0, 12, 0)]
    [InlineData(6, 12, 3)]
    [InlineData(14, 12, 5)]
    public void LimitedStoriesStartWithLevelAndTier(int tier, int level, int stories)
    {
        PlayerData player = Explorer(tier, level);

        // Level and tier both have to suffice: tier 6 gives nothing at level 11 and three stories
        // at level 12. Tier 0 gives none even at level 12, as no tier lies below it.
        player.GetMapEvent().OnPlayerProgressionChanged(TestWorld.ProfileId, new GLibcRandR(1), T, null);

        List<MapEventInstance> events = player.GetMapEvent().GetAll();
        Assert.Equal(stories, events.Count);
        // Counts the different pairs of area and slot; fewer pairs than events would mean that two
        // share a point.
        Assert.Equal(stories, events.Select(instance => (instance.Point!.AreaId, instance.Point.Slot)).Distinct().Count());
        Assert.All(events, instance => Assert.Contains(instance.Point!.AreaId, player.GetArena().Explorations));
    }

    [Fact]
    public void StoryGoesOnFromEventToEventAndPaysOnce()
    {
        PlayerData player = Explorer(tier: 14, level: 12);
        Start(player, "8", new MapEventPoint { AreaId = 3 });
        long time = T;
        List<int> path = [];
        // Ends when the story has no event left, or when its next one is not an idle event.
        while (player.GetMapEvent().GetWithCondition(instance => instance.StoryId == "8") is MapEventInstanceIdleEvent idle)
        {
            path.Add(idle.EventId);
            idle.JoinEvent(["shark"], time);
            time += idle.Duration();
            // The shark is busy up to the last second before the end and free at the end itself,
            // so the finishing time is exclusive.
            Assert.Equal(FishData.Activity.MAP_EVENT, player.GetFishes().FishStateChecker.CurrentActivity("shark", time - 1));
            Assert.Equal(FishData.Activity.NONE, player.GetFishes().FishStateChecker.CurrentActivity("shark", time));

            // The story continues on reloaded records, so progress that was not saved would break
            // the path. From here on idle belongs to the old object, and only its id is used.
            player = player.Reload();
            player.GetMapEvent().ContinueStoryLine(player.Action(time), idle.InstanceId);
        }

        Assert.Equal([8001, 8002, 8003], path);
        Assert.True(player.GetMapEvent().GetStoryProgress("8")!.IsTerminated);
        // A compensation mail on top of the normal payment would pay the story twice.
        Assert.Empty(player.GetMailMessageData().GetAll());
    }

    /// <summary>The globe shows one event a point, so a story whose own is taken needs a free one, or waits.</summary>
    [Theory]
    [InlineData(14, true)]
    [InlineData(0, false)]
    public void AStoryLeavesTheEventThatStandsInItsPlace(int tier, bool isElsewhere)
    {
        PlayerData player = Explorer(tier, level: 18);
        MapEventProxy events = player.GetMapEvent();
        MapEventPoint place = new() { AreaId = 0, Slot = 1 };
        // Story 702 is put on the point that 801 would take. At tier 14 another area offers a free
        // slot 1, so 801 begins there; at tier 0 it has to wait.
        MapEventInstance standing = Start(player, "702", place);

        events.CreateUnLimitedStory(TestWorld.ProfileId, T, null);
        Assert.Same(standing, events.GetByPoint(place));
        MapEventInstance? story = Story();
        Assert.Equal(isElsewhere, story is not null);
        Assert.True(story is null || (story.Point!.Slot == 1 && events.GetByPoint(story.Point) == story));

        // Once the standing event goes on, 801 must be there in both cases, without another call
        // to CreateUnLimitedStory.
        events.ContinueStoryLine(player.Action(), standing.InstanceId);
        Assert.NotNull(Story());

        // Searches afresh on each call, because the story may begin between two of them.
        MapEventInstance? Story() => events.GetWithCondition(static one => one.StoryId == "801");
    }

    /// <summary>A reward that waits when its event goes comes by mail, with what the whole story pays.</summary>
    [Fact]
    public void UnclaimedRewardsAreNotLostWithTheirEvent()
    {
        PlayerData player = Explorer(tier: 14, level: 18);
        MapEventInstanceBattleEvent battles =
            (MapEventInstanceBattleEvent)Start(player, "801", new MapEventPoint { AreaId = 0, Slot = 1 });
        // Jumps to the last point without fighting, which leaves its reward waiting to be claimed.
        battles.SetWinPoint(battles.MaxPoint);
        Assert.True(battles.CanClaim(T));

        HandlerContext action = player.Action();
        player.GetMapEvent().ContinueStoryLine(action, battles.InstanceId);

        // Continuing the story leaves the compensation in the action's shared context, so it is
        // read from there and not from the player's mailbox.
        List<Item> mail = Assert.Single(MapEventCompensation.MailsIn(action.SharedHandlerContext));
        // The comparison is ordered: the rewards of the last point come first, then those of the
        // story.
        Assert.Equal(
            battles.GetRewardsInPoint(battles.MaxPoint)!.Concat(battles.StoryConfig.story_rewards).Select(item => (item.id, item.amount)),
            mail.Select(item => (item.ItemId, item.Amount)));
    }

    /// <summary>Rewards wait at some points only, and the event goes on being asked about by its place or its id.</summary>
    [Fact]
    public void AnEventIsDoneWhenItsLastRewardIsTaken()
    {
        PlayerData player = Explorer(tier: 14, level: 18);
        MapEventPoint place = new() { AreaId = 0, Slot = 1 };
        MapEventInstanceBattleEvent battles = (MapEventInstanceBattleEvent)Start(player, "801", place);
        battles.JoinEvent(null, T);
        // Points run from 1 to MaxPoint inclusive. Those without a reward are left out, as the
        // loop expects something to claim at each point.
        int[] points = [.. Enumerable.Range(1, battles.MaxPoint).Where(battles.HasRewardInPoint)];
        foreach (int point in points)
        {
            // Must hold before each claim, including the last, so the event cannot count as done
            // while one reward is open.
            Assert.False(battles.AllRewardsClaimed());
            battles.SetWinPoint(point);
            // States asks once by place and once by id, and the two answers have to agree.
            Assert.Equal((MapEventInstance.eState.CAN_CLAIM, MapEventInstance.eState.CAN_CLAIM), States());
            battles.SetRewardsProgress(point);
        }

        Assert.True(battles.AllRewardsClaimed());
        // With its rewards taken, the event is cleared away, and both lookups then answer NULL
        // instead of throwing.
        player.GetMapEvent().ClearEventsOnMigration();
        Assert.Equal((MapEventInstance.eState.NULL, MapEventInstance.eState.NULL), States());

        (MapEventInstance.eState, MapEventInstance.eState) States() =>
            (player.GetMapEvent().GetEventState(place, T), player.GetMapEvent().GetEventState(battles.InstanceId, T));
    }

    /// <summary>
    /// Creates the story's start_event on the given point and reads it back by that point, so a
    /// test works on the instance that the player's records hold.
    /// </summary>
    private static MapEventInstance Start(PlayerData player, string storyId, MapEventPoint point)
    {
        HandlerContext context = player.Action();
        MapEventStoryConfig story = TestWorld.Configs.GetMapEventConfig().GetStoryConfig(storyId)!;
        player.GetMapEvent().AddMapLiveStory(context, TestWorld.Configs.GetMapEventFactory().CreateEvent(
            context.PlayerID, player, T, storyId, story.start_event, point));
        return player.GetMapEvent().GetByPoint(point)!;
    }

    /// <summary>A player who has explored as many areas as the tier allows.</summary>
    private static PlayerData Explorer(int tier, int level)
    {
        PlayerData player = TestWorld.Player();
        // Uses the score from the tier's own row, which places the player in that tier.
        player.GetArena().SetScore(TestWorld.Configs.GetArenaConfig().Get(tier)!.score, T);
        for (int area = player.GetArena().ExplorationsCount; area <= tier; area++)
        {
            player.GetArena().AddExploration(area);
        }

        player.Rise(level);

        return player;
    }
}
