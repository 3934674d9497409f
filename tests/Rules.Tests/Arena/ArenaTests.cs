/*
 * Drives an ArenaProxy through scores, chests and explored areas, mostly by direct calls and once
 * through the ClaimArenaChest command. The test framework builds a new object for each test case,
 * so the arena field starts afresh every time. Times are seconds counted from T. In the chest
 * tests the order of calls matters: claim count, clock offset and first sight are set first, and
 * UpdateChestGeneratedTimeStamp then works out from them when the next chest comes.
 */
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction;

namespace ZOLT.Rules.Tests.Arena;

public sealed class ArenaTests
{
    private const long T = TestWorld.Noon;
    private const int Hour = 3600;

    private readonly ArenaProxy arena = TestWorld.Player().GetArena();

    /// <summary>Tiers begin at 0, 30, 70, 120 … and end at 1200.</summary>
    [Theory]
    [InlineData(29, 0, 29, 29)]
    [InlineData(75, 2, 75, 75)]
    [InlineData(5000, 14, 1200, 1200)]
    public void ScorePlacesThePlayer(int score, int tier, int current, int best)
    {
        // 75 lies between 70 and 120 and so gives tier 2. 5000 is cut to 1200, where the last tier
        // begins, and the best score is cut with it.
        arena.SetScore(score, T);

        Assert.Equal((tier, current, best), (arena.Tier, arena.CurrentScore, arena.MaxScore));
    }

    [Fact]
    public void PlayerNeverFallsBelowTheTier()
    {
        arena.SetScore(75, T);
        // The fall to 10 stops at 70, the beginning of tier 2, while the best score stays at 75.
        arena.SetScore(10, T);

        Assert.Equal((2, 70, 75), (arena.Tier, arena.CurrentScore, arena.MaxScore));
    }

    [Theory]
    [InlineData(0, 0, 100)]
    [InlineData(1, 2, 33)]
    [InlineData(30_000_000, 10_000_000, 75)]
    public void VictoriesCountInWholePercents(int won, int lost, int percent)
    {
        (arena.WinCount, arena.LoseCount) = (won, lost);

        // Without a battle the rate is 100, so nothing is divided by zero. Thirty million
        // victories times 100 would overflow an int and miss the expected 75.
        Assert.Equal(percent, arena.WinRate);
    }

    [Fact]
    public void ATrophyStandsThereOnce()
    {
        Trophies trophies = new();
        trophies.Add(new Trophy { trophy_id = 7, progress = 3 });

        Assert.Throws<TrophyDuplicateException>(() => trophies.Add(new Trophy { trophy_id = 7 }));
        // The refused trophy must not have replaced the first one, whose progress of 3 is still
        // there.
        Assert.Equal(3, trophies.Get(7)!.progress);
    }

    [Fact]
    public void PromotionBringsAChest()
    {
        arena.SetScore(30, T);
        Assert.True(arena.BonusChestFlag);

        arena.BonusChestFlag = false;
        arena.ForceSetChestGeneratedTimeStamp(T + Hour);
        Assert.Equal(ArenaProxy.ChestState.Waiting, arena.GetArenaChestState(T));
        // A promotion during the wait sets no bonus flag. It leaves the claim count at -1 and ends
        // the wait, so that keys can be collected at once.
        arena.SetScore(70, T);

        Assert.False(arena.BonusChestFlag);
        Assert.Equal((-1, ArenaProxy.ChestState.Collecting), (arena.ChestClaimCount, arena.GetArenaChestState(T)));
    }

    /// <summary>The cool-down is four hours, and three chests are a day's share.</summary>
    [Fact]
    public void NextChestWaitsForTheCoolDownAndThenForTheNextDay()
    {
        arena.ChestLocalTimeOffset = 8 * Hour;
        arena.UpdateChestDateStr(new DateTime(2019, 12, 28, 20, 0, 0));
        arena.UpdateChestShownTime(T);
        // Only the first sight counts: the wait below is four hours from T, not from T + 500.
        arena.UpdateChestShownTime(T + 500);

        arena.ChestClaimCount = 2;
        arena.UpdateChestGeneratedTimeStamp();
        Assert.Equal(4 * Hour, arena.GetChestWaitTime(T));

        // The player's clock stands at 20:00 and the chest would come at midnight; one seen earlier waits for it too.
        arena.ForceSetChestGeneratedTimeStamp(0);
        arena.ChestClaimCount = 3;
        // After three claims the chest has to wait for the player's midnight. An offset of six
        // hours makes noon 18:00, which leaves six hours, more than the cool-down alone would ask.
        arena.ChestLocalTimeOffset = 6 * Hour;
        arena.UpdateChestGeneratedTimeStamp();
        Assert.Equal(6 * Hour, arena.GetChestWaitTime(T));

        // The next one's cool-down counts from its own first sight.
        arena.ChestClaimCount = 1;
        // First seen eight hours after T, plus four hours of cool-down, gives the twelve hours
        // expected below.
        arena.UpdateChestShownTime(T + (8 * Hour));
        arena.UpdateChestGeneratedTimeStamp();
        Assert.Equal(12 * Hour, arena.GetChestWaitTime(T));
    }

    /// <summary>The rise to the third tier has earned a bonus chest, which follows the ordinary one at once.</summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 12 * Hour)]
    public void FullChestPaysForEveryTierSoFarAndOnlyOnce(bool isDeluxe, int wait)
    {
        PlayerData player = TestWorld.Player();
        ArenaProxy own = player.GetArena();
        own.SetScore(75, T);
        (own.ChestClaimProgress, own.DeluxeChestClaimProgress, own.DeluxeChestCreateLocalTime) = (10, 10, T);
        ClaimArenaChest claim = new() { isDeluxeChest = isDeluxe };

        // Tiers 0 and 1 are behind the player and owe what follows their first item, while the
        // present tier 2 owes only its first. Both sides are sorted before they are compared,
        // since the order of rewards does not matter.
        ItemDesc[] owed = [.. Row(0).Skip(1), .. Row(1).Skip(1), Row(2)[0]];
        Assert.Equal(owed.Select(item => item.id).Order(), ClaimArenaChestHelper.GetRawRewards(claim, player).Select(item => item.id).Order());
        Assert.NotEmpty((List<Item>)player.Run(claim)!);

        Assert.Equal(wait, isDeluxe ? own.GetDeluxeChestWaitTime(T) : own.GetChestWaitTime(T));
        // A claim empties only the chest of its own kind, and only the ordinary one uses up the
        // bonus flag.
        Assert.Equal((isDeluxe ? 10 : 0, isDeluxe ? 0 : 10, isDeluxe), (own.ChestClaimProgress, own.DeluxeChestClaimProgress, own.BonusChestFlag));
        // The same claim is refused the second time, even for the ordinary chest, which has no
        // wait left.
        player.Refuses<ValidationException>(claim);

        // "is var row" matches whatever it is given and only names the row, so isDeluxe alone
        // decides which list is taken.
        List<ItemDesc> Row(int tier) => TestWorld.Configs.GetArenaConfig().Get(tier)! is var row && isDeluxe ? row.sub_bonus_rewards : row.rewards;
    }

    [Fact]
    public void AreasOpenFromTheirNeighbours()
    {
        // The neighbour comes from the relations of area 0, so the test holds for whatever map the
        // table describes.
        int neighbour = TestWorld.Configs.GetExplorationConfig().Get(0)!.relations[0];

        Assert.Equal(ArenaProxy.AreaState.Current, arena.GetAreaState(0));
        Assert.Equal(ArenaProxy.AreaState.ToUnlockNext, arena.GetAreaState(neighbour));
        Assert.False(arena.NeedExplore());
        arena.AddExploration(neighbour);
        Assert.Equal(ArenaProxy.AreaState.Unlocked, arena.GetAreaState(0));
        Assert.False(arena.CanExploreNow(neighbour));
    }
}
