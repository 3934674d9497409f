/*
 * Checks how the exclusive breeding event picks an offer for a player's level, how it reads prices
 * and chances, and how long an event can be found. Offers builds an event whose numbered
 * parameters hold a species and a level for each offer, and the helper's answers are compared with
 * it. Further tests cover the next daily window of an event and a received offer that must outlast
 * a reload.
 */
using Dorvane.BaseGame.Core.Activity;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;

namespace ZOLT.Rules.Tests.Events;

public sealed class ExclusiveBreedingTests
{
    /// <summary>A level of 0 leaves its offer out.</summary>
    [Theory]
    [InlineData(new[] { 10, 20, 30 }, 25, 2, true)]
    [InlineData(new[] { 30, 10, 20 }, 5, 2, false)]
    [InlineData(new[] { 20, 20 }, 20, 1, true)]
    [InlineData(new[] { 100 }, 5, -1, false)]
    [InlineData(new[] { 10, 20, 0, 30 }, 40, 2, true)]
    [InlineData(new[] { 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11 }, 40, 10, true)]
    public void APlayerGetsTheHighestOfferThatHeHasReached(int[] levels, int playerLevel, int offer, bool isValid)
    {
        // Offers are numbered from 1. With levels 10, 20 and 30, a player of level 25 gets offer
        // 2; of two equal levels the first wins. A player of level 5 is shown offer 2 of 30, 10
        // and 20, the lowest, but it is not valid for him. The search ends at the first gap, so
        // 10, 20, 0, 30 gives 2 even at level 40, and an eleventh offer is not reached.
        LiveEventItem item = Offers(levels);

        Assert.Equal(offer, ExclusiveBreedingEventHelper.GetUtmostIndexForCurrentLevel(item, playerLevel));
        Assert.Equal(isValid, ExclusiveBreedingEventHelper.IsValidForCurrentLevel(item, playerLevel));
    }

    [Fact]
    public void OnlyNamedSpeciesHaveAPriceAndAChanceAndTheyMustHaveThem()
    {
        LiveEventItem item = Offers([10, 20]);
        // Only the chance of species2 is set. Its price is missing, which throws because the event
        // names the species, while a species that the event does not name simply has a price
        // change of 0.
        item.EventParams["PossibilityModifier2"] = "-5";

        Assert.Equal(-5, ExclusiveBreedingEventHelper.GetPossibilityModifierForBreed(item, "species2"));
        Assert.Equal(0, ExclusiveBreedingEventHelper.GetBreedingCostDelta(item, "other"));
        Assert.Throws<ValidationException>(() => ExclusiveBreedingEventHelper.GetBreedingCostDelta(item, "species2"));
    }

    /// <summary>One that has not begun yet counts, one that is over doesn't.</summary>
    [Theory]
    [InlineData(7, 1, true)]
    [InlineData(7, 0, false)]
    [InlineData(6, 1, false)]
    public void AnEventIsThereUntilItsEndForWhoeverKnowsEvents(int playerLevel, int secondsLeft, bool isThere)
    {
        PlayerData player = TestWorld.NewPlayer(configs: TestWorld.SentConfigs).Rise(playerLevel);
        // The event begins ten seconds from now, so only its end and the player's level can
        // decide. An end equal to the present time already counts as over.
        LiveEventItemDTO item = new() { EventId = "1", EventType = "breeding", BeginTime = TestWorld.Noon + 10, EndTime = TestWorld.Noon + secondsLeft };
        GameWorld world = new(player.GameConfigCollection, player, new LiveEventCollection([item]));

        Assert.Equal(isThere, ExclusiveBreedingEventHelper.GetLiveEvent(world, TestWorld.Noon, "breeding") is not null);
    }

    [Theory]
    [InlineData(9, 10)]
    [InlineData(11, 34)]
    public void TheNextDailyWindowIsFoundAfterTheEndOfItsEvent(int hourNow, int hourOfStart)
    {
        // The window from 10:00 to 02:00 crosses midnight and lasts 16 hours. At 9 the next start
        // is 10 on the same day; at 11 today's window has begun, so the next start is 24 + 10 = 34
        // hours after midnight. The event itself ended at second 1, long before.
        const long Midnight = 20_000 * 86400L;
        LiveEventItem item = new(new() { EndTime = 1, Activities = [new() { ActivityType = ActivityDTO.Daily, StartTime = "10:00", EndTime = "02:00" }] });

        Assert.True(item.GetNextActivityDuration2(Midnight + (hourNow * 3600), out long start, out long end, null));
        Assert.Equal((Midnight + (hourOfStart * 3600), 16 * 3600), (start, end - start));
    }

    [Fact]
    public void AReceivedOfferIsKnownAtTheNextLogin()
    {
        PlayerData player = TestWorld.Player();
        player.GetPeriodicEventData().ReceiveEvent("breeding", new PeriodicEventDatum { key = "2", start_time = 5, end_time = 9 });

        // Read from the player that Reload returns, not from the one that received the offer.
        PeriodicEventDatum received = player.Reload().GetPeriodicEventData().GetEventReceivedDatum("breeding")!;

        Assert.True(received.IsEqualTo(new PeriodicEventDatum { key = "2", start_time = 5, end_time = 9 }));
        Assert.False(received.IsEqualTo(new PeriodicEventDatum { key = "2", start_time = 5, end_time = 10 }));
    }

    /// <summary>
    /// Writes the species and level of each offer under its place counted from 1. A level of 0
    /// leaves out both entries but does not move the later offers up, so their numbering has a gap.
    /// </summary>
    private static LiveEventItem Offers(int[] levels)
    {
        LiveEventItem item = new(new());
        foreach ((int place, int level) in levels.Index().Where(static offer => offer.Item > 0))
        {
            item.EventParams[$"ExclusiveBreedID{place + 1}"] = $"species{place + 1}";
            item.EventParams[$"PlayerLevel{place + 1}"] = $"{level}";
        }

        return item;
    }
}
