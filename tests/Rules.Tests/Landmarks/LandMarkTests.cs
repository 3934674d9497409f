/*
 * Checks when the next daily chest is due and how a landmark moves through its unlock states. The
 * first test compares the wait that CalcNextRefreshTime gives for several hours and time zones.
 * The second raises one player's progress step by step and reads the state in between, so its
 * lines must stay in order.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Landmarks;

public sealed class LandMarkTests
{
    private const int Hour = 3600;

    /// <summary>The daily chest comes at midnight of the player's clock.</summary>
    [Theory]
    [InlineData(0, "UTC", 12)]
    [InlineData(12, "UTC", 24)]
    [InlineData(0, "Asia/Shanghai", 4)]
    [InlineData(0, "no such place", 12)]
    public void NextChestComesAtLocalMidnight(int hoursAfterNoon, string timeZone, int hoursToWait)
    {
        // From noon UTC, midnight is 12 hours away; in Shanghai it is already 20:00, which leaves
        // 4. Exactly at midnight the wait is a full 24 hours, not 0, and an unknown zone is
        // treated as UTC.
        long now = TestWorld.Noon + (hoursAfterNoon * Hour);

        long next = TestWorld.Player().GetLandMarkExploration().CalcNextRefreshTime(now, timeZone);

        Assert.Equal(hoursToWait * Hour, next - now);
    }

    /// <summary>A sea area counts once the player has gone on to another.</summary>
    [Fact]
    public void LandmarkWaitsForTheReefAndForTheSea()
    {
        PlayerData player = TestWorld.Player();
        LandMarkConfigElement row = TestWorld.Configs.GetLandMarkConfig()
            .Get(row => row is { map_area_id: > 0, reef_area_id: > 1 })[0];
        LandMarkCollectionProxy landmarks = player.GetLandMarkCollection();

        Assert.Equal(LandMarkCollectionProxy.LandMarkUnlockState.CANNOT_UNLOCK, landmarks.GetState(row.landmark_id));
        player.GetPlayerStatus().UnlockedProgress = row.reef_area_id;
        player.GetArena().AddExploration(row.map_area_id);
        Assert.Equal(LandMarkCollectionProxy.LandMarkUnlockState.ONLY_REEF_AREA_UNLOCKED, landmarks.GetState(row.landmark_id));
        player.GetArena().AddExploration(row.map_area_id + 1);
        Assert.Equal(LandMarkCollectionProxy.LandMarkUnlockState.CAN_UNLOCK, landmarks.GetState(row.landmark_id));
        landmarks.AddCollection(row.landmark_id);
        Assert.Equal(LandMarkCollectionProxy.LandMarkUnlockState.UNLOCKED, landmarks.GetState(row.landmark_id));
    }
}
