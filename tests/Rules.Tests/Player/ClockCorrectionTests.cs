/*
 * Checks that ClockCorrection pulls back times stored by a clock that ran far ahead and leaves
 * others alone. BusyPlayer starts one of each timed thing at a given moment, and the correction is
 * then applied as of Noon. The first test compares the player's whole record as text before and
 * after; the second reads the single times after a reload. Local and plain times are both stored,
 * so the zone has to be the same throughout.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Player;

public sealed class ClockCorrectionTests
{
    private const string Zone = "Asia/Tokyo";
    private const string Room = "room";

    /// <summary>
    /// One shared point, by which BusyPlayer places the adventure and the test finds it again.
    /// </summary>
    private static readonly MapEventPoint Place = new();

    /// <param name="hours">So much the clock is behind now.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(13)]
    public void WhatARightClockHasStoredStaysAsItIs(int hours)
    {
        // Even a player whose times lie 13 hours after the corrected now must come through without
        // a change.
        PlayerData player = BusyPlayer(TestWorld.Noon + (hours * TimeSpan.SecondsPerHour));
        string before = RecordTexts.Of(player);
        new ClockCorrection(TestWorld.Noon, Zone).Apply(player);
        Assert.Equal(before, RecordTexts.Of(player));
    }

    [Fact]
    public void NothingWaitsForAClockThatRanAMonthAhead()
    {
        const long now = TestWorld.Noon;
        PlayerData player = BusyPlayer(now + (30 * TimeSpan.SecondsPerDay));
        new ClockCorrection(now, Zone).Apply(player);
        // The checks below read what survives storing, so everything must be fetched from the
        // reloaded player.
        player = player.Reload();

        BuildingData building = player.GetBuildings().GetAll()[0];
        // The full building time is left, so construction counts from now; uncorrected, it would
        // also have the month to wait.
        Assert.Equal(building.CostTime(), building.ConstructLeftTime(now));
        Assert.Equal(now, player.GetProduceOrders().Get("farm")!.orderTime);
        BreedingStatusData breeding = player.GetBreedingStatuses().Find(Room)!;
        // The starts fall on now while the two later times keep their distance of 60 and 3600
        // seconds, so a loan neither ends at once nor lasts a month.
        Assert.Equal((now, now, now + 60, now + 3600), (breeding.startTime, breeding.borrowStartTime, breeding.borrowAILendTime, breeding.borrowExpiredTime));
        Assert.Equal(now, player.GetTrainingStatuses().Find(Room)!.trainData!.startTime);
        Assert.Equal(
            (ArenaProxy.ChestState.Collecting, ArenaProxy.ChestState.Collecting),
            (player.GetArena().GetArenaChestState(now), player.GetArena().GetArenaDeluxeChestState(now)));
        MapEventInstance adventure = player.GetMapEvent().GetByPoint(Place)!;
        Assert.Equal((now, now), (adventure.GetStartTime(), adventure.RawData.JoinTime));
        // The party was due only after its preparation time, but it is ready at once instead of
        // starting its wait again.
        Assert.Equal(PartyStatusProxy.ePartyState.READY, player.GetPartyStatusProxy().GetPlayerPartyState(now));
        // Stored a day after the wrong time, the refresh is cut to now rather than shifted to a
        // day from now.
        Assert.Equal(now, player.GetLandMarkExploration().GetStatusData(1)!.NextChestRefreshTimeStamp);
        Assert.True(player.GetDailyQuest().CanRefreshQuest(now));
        Assert.True(player.GetReefRequestProxy().CanRefresh(now));
        Assert.Equal(now, ((SeaAnimalInteractionData)player.GetSeaAnimalInteractionProxy().GetGameData()).nextRefreshTime);

        // Today's gift has been taken, tomorrow's is open.
        long today = LocalClock.GetLocalTime(now, Zone);
        DailyLoginProxy login = player.GetDailyLoginProxy();
        // The claim was stored for a local day a month on. Deleting it would give a second gift
        // today, and keeping it would block tomorrow's, so it has to count as today's.
        Assert.Equal((false, true), (login.CanClaimBaseReward(today), login.CanClaimBaseReward(today + TimeSpan.SecondsPerDay)));
    }

    /// <summary>A player who has just begun everything that takes time.</summary>
    private static PlayerData BusyPlayer(long time)
    {
        PlayerData player = TestWorld.NewPlayer();
        player.GetBuildings().GetAll()[0].StartConstruct(time);
        player.GetProduceOrders().Create("farm", "", 0, time);
        player.GetTrainingStatuses().Create(Room).trainData = new() { startTime = time };
        BreedingStatusData breeding = player.GetBreedingStatuses().Get(Room);
        (breeding.startTime, breeding.borrowStartTime, breeding.borrowAILendTime, breeding.borrowExpiredTime) = (time, time, time + 60, time + 3600);

        // The arena chests and the daily login are reckoned in local time, the rest in plain time;
        // mixing them up would shift a timer by the zone's offset.
        long localTime = LocalClock.GetLocalTime(time, Zone);
        ArenaProxy arena = player.GetArena();
        arena.ChestLocalTimeOffset = localTime - time;
        arena.UpdateChestShownTime(time);
        arena.UpdateChestGeneratedTimeStamp();
        arena.DeluxeChestCreateLocalTime = localTime + TimeSpan.SecondsPerDay;

        MapEventStoryConfig story = player.GameConfigCollection.GetMapEventConfig().GetStories(static _ => true)[0];
        MapEventData adventure = player.GameConfigCollection.GetMapEventFactory().CreateEvent(
            TestWorld.ProfileId, player, time, story.story_id, story.start_event, Place)!;
        player.GetMapEvent().OnEventCreated(adventure, null);
        // Found by its point, so the adventure has to be entered through OnEventCreated first.
        player.GetMapEvent().GetByPoint(Place)!.JoinEvent([], time);

        PartyConfigElement party = player.GameConfigCollection.GetPartyConfig().GetAll()[0];
        PartyStatusProxy parties = player.GetPartyStatusProxy();
        // The party is given the time at which it is ready, not the one at which its preparation
        // began.
        parties.SetPlayerParty(parties.CreateParty(TestWorld.ProfileId, party.id, time + party.prepare_time, isSystemParty: false));
        ((LandMarkExploration)player.GetLandMarkExploration().GetGameData()).AddStatus(
            new() { AreaId = 1, NextChestRefreshTimeStamp = time + TimeSpan.SecondsPerDay });
        player.GetDailyQuest().UpdateNextRefreshTime(time);
        player.GetReefRequestProxy().SetNextRefreshTime(time + player.GameConfigCollection.GetReefRequestConfig().Settings.refresh_interval);
        player.GetSeaAnimalInteractionProxy().UpdateNextRefreshTime(time);
        // Takes the local time, unlike the refresh times set just above.
        player.GetDailyLoginProxy().ClaimBaseReward(player.Context(), localTime);
        return player;
    }
}
