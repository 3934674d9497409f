/*
 * Checks at which second a map event's day or period closes, by handing chosen times to the rules
 * instead of waiting for a clock. Preview builds a story's event without a player, and the times
 * are counted from TestWorld.Noon. One test compares a story that carries the live event's period
 * with one that is merely on its list; the other uses up a boss's daily fights around midnight.
 */
using Dorvane.BaseGame.Core.Activity;
using Dorvane.BaseGame.Essential.LiveEvents;

namespace ZOLT.Rules.Tests.MapEvents;

/// <summary>Where the days and periods of events end.</summary>
public sealed class MapEventTimeTests
{
    private const int Hour = 3600;
    private const long Midnight = TestWorld.Noon + (12 * Hour);
    private const string Story = "702";

    /// <summary>
    /// EndTime is far off, so the daily window from 10:00 to 18:00 decides: five hours after noon
    /// lies inside it, seven outside, and 24 inside again, but in the next day's period.
    /// </summary>
    private static readonly LiveEventCollection LiveEvents = new(
    [
        new LiveEventItemDTO
        {
            EventId = "afternoons",
            EventType = LiveMapEventHelper.EventTypeKey,
            EndTime = long.MaxValue / 2,
            Activities = [new ActivityDTO { ActivityType = ActivityDTO.Daily, StartTime = "10:00", EndTime = "18:00" }],
            AdditionalParams = [new() { Key = LiveMapEventHelper.StoryIdParamKey, Value = $"1,{Story}" }],
        },
    ]);

    /// <summary>A story of the live event lasts for its own period; one that is only listed there shows in every period.</summary>
    [Theory]
    [InlineData(true, 5, true)]
    [InlineData(true, 7, false)]
    [InlineData(true, 24, false)]
    [InlineData(false, 7, false)]
    [InlineData(false, 24, true)]
    public void StoryShowsWhileItsLiveEventRuns(bool isItsOwn, int hoursAfterNoon, bool isActive)
    {
        MapEventInstance e = Preview(Story);
        if (isItsOwn)
        {
            e.RawData.LiveEventInstanceId = "afternoons";
            e.RawData.LiveEventPeroidId = LiveMapEventHelper.GetStoryPeriodId(LiveEvents.Events["afternoons"], null, TestWorld.Noon);
        }

        Assert.Equal(isActive, LiveMapEventHelper.IsMapEventInstanceActive(LiveEvents, e, null, TestWorld.Noon + (hoursAfterNoon * Hour)));
    }

    [Fact]
    public void FightsWithABossAreCountedAnewAtMidnight()
    {
        var bosses = (MapEventInstanceBossFightEvent)Preview(
            TestWorld.SentConfigs.GetMapEventConfig().GetStories(story => story.boss_event_list is { Count: > 0 })[0].story_id);
        for (int fight = 0; fight < bosses.Config.daily_fight_count; fight++)
        {
            Assert.True(bosses.CanStartBattle(Midnight - 1));
            bosses.AddFightCountToday(Midnight - 1);
        }

        // Nothing resets the instance between the two questions; the time passed in decides
        // whether the spent fights still count.
        Assert.Equal((false, true), (bosses.CanStartBattle(Midnight - 1), bosses.CanStartBattle(Midnight)));
        bosses.AddFightCountToday(Midnight);
        Assert.Equal(1, bosses.GetFightCountToday(Midnight));
    }

    private static MapEventInstance Preview(string storyId) =>
        MapEventInstanceFactory.Create(TestWorld.SentConfigs.GetMapEventFactory().CreateForUI(TestWorld.Noon, storyId), TestWorld.SentConfigs);
}
