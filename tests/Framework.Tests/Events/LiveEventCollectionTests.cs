/*
 * Checks which live events a collection takes from the server's list and how an event tells its
 * times. The collection is built once from raw records and then asked by type; the single event is
 * asked with times in seconds and a time zone.
 */
using Dorvane.BaseGame.Essential.LiveEvents;

namespace Dorvane.BaseGame.Tests.Events;

public sealed class LiveEventCollectionTests
{
    [Fact]
    public void KeepsTheServersOrderAndPassesOverWhatItCannotUse()
    {
        LiveEventCollection events = new(
        [
            new() { EventId = "b", EventType = "map", AdditionalParams = [new() { Key = "Times", Value = "2" }, new() { Key = "Times", Value = "3" }, new()] },
            new() { EventId = "a", EventType = "map" },
            new() { EventId = "a", EventType = "daily" },
            new() { EventId = "gone", EventType = "map", IsRemoved = true },
            new() { EventType = "map" },
        ]);

        Assert.Equal(["b", "a"], events.GetEventsWithType("map").Select(item => item.EventId));
        // Of two parameters with the same key the first wins, and the one without a key is passed
        // over.
        Assert.Equal("2", events.GetEventWithType("map")!.EventParams["Times"]);
        // The id "a" is already taken by a map event, so the daily one with that id is dropped.
        Assert.Null(events.GetEventWithType("daily"));
        Assert.Empty(events.GetEventsWithType(null));
        Assert.Equal(["b", "a"], events.GetUpdatedLiveEvents().Select(record => record.EventId));
    }

    [Fact]
    public void TellsTheNextWindowOfAnEventThatHasNotBegun()
    {
        LiveEventItem item = new(new()
        {
            EventId = "a",
            EventType = "daily",
            BeginTime = 86400,
            EndTime = 10 * 86400,
            Activities = [new() { ActivityType = 1, StartTime = "01:00", EndTime = "02:00" }],
        });
        Assert.False(item.IsActive(3600, "UTC"));
        Assert.True(item.IsEffectiveLive(3600, "UTC"));
        // Asked at second 86400, the start of the second day, the window from 01:00 begins 3600
        // seconds later, at 90000.
        Assert.True(item.GetNextActivityDuration(86400, out long start, out _, "UTC"));
        Assert.Equal(86400 + 3600, start);
    }
}
