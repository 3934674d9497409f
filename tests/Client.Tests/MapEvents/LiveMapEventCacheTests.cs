/*
 * Checks how long the cache of live events keeps its answer after the server's collection has
 * changed, with a clock that is moved by hand.
 */
using Dorvane.BaseGame.Essential.LiveEvents;
using Vantor;

namespace ZOLT.Client.Tests.MapEvents;

public sealed class LiveMapEventCacheTests : ServedGame
{
    [Fact]
    public void WhatTheServerAnnouncesIsSeenAfterTenMinutes()
    {
        Begin(OnlyPages);
        ManualClock clock = (ManualClock)Run.Game.Platform.Clock;
        // Going past the interval first makes the next read refill the cache, so its age counts
        // from here.
        clock.Advance(LiveMapEventCache.LiveEventConfigRefreshInterval + 1);
        List<LiveEventItem> before = LiveMapEventCache.GetAllMapEventConfigsFromCache();
        DataManager.DataContext!.GameWorld!.UpdateLiveEventCollection(new LiveEventCollection(null));

        // At exactly the interval the very same list still comes back; one more and it is
        // replaced.
        clock.Advance(LiveMapEventCache.LiveEventConfigRefreshInterval);
        Assert.Same(before, LiveMapEventCache.GetAllMapEventConfigsFromCache());

        clock.Advance(1);
        Assert.NotSame(before, LiveMapEventCache.GetAllMapEventConfigsFromCache());
    }
}
