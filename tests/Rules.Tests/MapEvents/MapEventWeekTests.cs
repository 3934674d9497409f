/*
 * Runs the globe through 168 hours for players of several levels and checks that its events stay
 * consistent. GlobeWorld holds the player and the clock, which the outer loop moves on by an hour
 * after each pass. Tick is given the live events, and every sixth hour Act is called on the events
 * then on the map. Globe.Ran gathers what was run and is read once the week is over.
 */
using Dorvane.BaseGame.Core.Activity;
using Dorvane.BaseGame.Essential.LiveEvents;

namespace ZOLT.Rules.Tests.MapEvents;

/// <summary>The globe over a week, with everything that live events bring, as the game's clock drives it.</summary>
public sealed class MapEventWeekTests
{
    private const int Hour = 3600;
    private const int Week = 168;

    private static readonly LiveEventCollection LiveEvents = new(
    [
        Event("every-day", ActivityDTO.Daily, 0, 0, [702, 703, 704, 705, 706, 707, 708, 709]),
        Event("of-the-week", ActivityDTO.Weekly, 1, 4, [601, 602, 603, 604, 605, 606, 607, 608, 609]),
        Event("of-the-weekend", ActivityDTO.Weekly, 5, 7, [804, 805, 806, 807, 808, 809, 810, 811, 812, 813, 814, 815]),
    ]);

    [Theory]
    [InlineData(7)]
    [InlineData(9)]
    [InlineData(13)]
    [InlineData(18)]
    [InlineData(25)]
    [InlineData(40)]
    [InlineData(60)]
    public void AWeekPassesWithoutARefusedAction(int level)
    {
        // The tier follows the level within 0 to 14: level 7 gives 0, 18 gives (18 - 8) / 2 = 5,
        // and 60 gives 26, cut to 14.
        GlobeWorld world = new(TestWorld.SentConfigs, level, tier: Math.Clamp((level - 8) / 2, 0, 14), LiveEvents);
        GlobePlayer globe = world.Globe;
        for (int hour = 0; hour < Week; hour++, world.Now += Hour)
        {
            for (int second = 0; second < 3; second++)
            {
                globe.Tick(LiveEvents, null);
            }

            List<MapEventInstance> events = world.Player.GetMapEvent().GetAll();
            // Two events in one slot of an area would leave fewer distinct pairs than events.
            Assert.Equal(events.Count, events.Select(running => (running.Point!.AreaId, running.Point.Slot)).Distinct().Count());

            // Four visits a day.
            for (int turn = 0; hour % 6 == 0 && turn < 20; turn++)
            {
                // Walks a copy, because List.ForEach throws when its own list is changed by an
                // action on the way.
                events.ToList().ForEach(running => globe.Act(running));
            }
        }

        Assert.Equal(level >= 9, globe.Ran.ContainsKey("ContinueStoryLine"));
        Assert.InRange(globe.Ran.GetValueOrDefault("CreateLiveStory"), 0, 7 * 30);
        // An instance id may be completed more than once, but just for one period; a second period
        // id in a group fails.
        Assert.All(
            world.Player.GetMapEvent().GetAllCompletedLiveEvents().GroupBy(static done => done.liveEventInstacneId),
            static done => Assert.Single(done.Select(static one => one.periodId).Distinct()));
    }

    private static LiveEventItemDTO Event(string id, byte kind, int from, int to, int[] stories) => new()
    {
        EventId = id,
        EventType = LiveMapEventHelper.EventTypeKey,
        BeginTime = 0,
        EndTime = long.MaxValue / 2,
        Activities = [new ActivityDTO { ActivityType = kind, StartDay = from, EndDay = to, StartTime = "00:00", EndTime = "23:59" }],
        AdditionalParams = [new() { Key = LiveMapEventHelper.StoryIdParamKey, Value = string.Join(',', stories) }],
    };
}
