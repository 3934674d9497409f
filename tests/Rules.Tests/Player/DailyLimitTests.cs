/*
 * Checks that counts kept per day begin anew on a later day and survive a clock that is set back
 * slightly. Limits pairs a way to use something up with a way to count it, so one test can run the
 * same steps on unlike features; Videos does so for the kinds of advertisement. Times lie two
 * minutes on either side of a midnight, and each test works on a player of its own.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Player;

public sealed class DailyLimitTests
{
    /// <summary>Two minutes after a midnight.</summary>
    private const long Tomorrow = TestWorld.Noon + (12 * TimeSpan.SecondsPerHour) + 120;

    /// <summary>
    /// Four minutes earlier, and so two minutes before that midnight: a small step back that still
    /// changes the date.
    /// </summary>
    private const long Today = Tomorrow - 240;

    /// <summary>How each is used up, and how much of it counts at a time.</summary>
    private static readonly Dictionary<string, (Action<PlayerData, long> Use, Func<PlayerData, long, int> Count)> Limits = new()
    {
        ["skipped opponents"] = (static (p, t) => p.GetBattleStatus().AddSkipCount(t), static (p, t) => p.GetBattleStatus().GetCurrentSkipCount(t)),
        ["bubbles"] = (
            static (p, t) => p.GetBattleStatus().CollectBubble("1002", 1, t), static (p, t) => p.GetBattleStatus().GetPlayerCollectedBubbles(t).Values.Sum()),
        ["lent sharks"] = (static (p, t) => p.GetBreedingStatuses().AddLendTimes(t), static (p, t) => p.GetBreedingStatuses().GetLendTimes(t)),
        ["food rushes"] = (static (p, t) => p.GetTrialFarm().AddFoodRushClaimTimes(t), static (p, t) => p.GetTrialFarm().GetFoodRushClaimTimes(t)),
        ["halves of the divers' packs"] = (
            static (p, t) => p.GetProduceOrders().DailyBonus.GainResourceFromFrogman(0, (DiversCoins + 1) / 2, 0, t),
            static (p, t) => p.GetProduceOrders().DailyBonus.IsResourceCollectedRecordExpired(t) ? 0
                : p.GetProduceOrders().DailyBonus.IsCurrencyPackAvailable(t + 1) ? 1 : 2),
    };

    /// <summary>Each kind of video, whether there is one, and how it is seen.</summary>
    private static readonly (Func<DailyProduceBonus, long, bool> IsLeft, Action<DailyProduceBonus, long> Watch)[] Videos =
    [
        (static (b, t) => b.IsProduceAdsAvailable(t), static (b, t) => b.GainResourceFromProduceAds(t)),
        (static (b, t) => b.IsDailyQuestAdsAvailable(t), static (b, t) => b.ClaimDailyQuestFromProduceAds(t)),
        (static (b, t) => b.IsFreeFeedingAdsAvailable(t), static (b, t) => b.FreeFeedingFromAds(t)),
    ];

    /// <summary>
    /// A use takes half of this, rounded up, so that two uses reach the limit even if it is odd:
    /// 101 gives 51 and then 102.
    /// </summary>
    private static int DiversCoins => TestWorld.Configs.GetFrogmanSettingConfig().GetCoinLimitPreDay();

    /// <summary>
    /// Taken from the keys, so a new entry in Limits becomes a case by itself.
    /// </summary>
    public static TheoryData<string> Names => [.. Limits.Keys];

    /// <remarks>A clock may run a little ahead around midnight, and a login sets it back.</remarks>
    [Theory]
    [MemberData(nameof(Names))]
    public void OnlyALaterDayBeginsItAnew(string name)
    {
        (Action<PlayerData, long> use, Func<PlayerData, long, int> count) = Limits[name];
        PlayerData player = TestWorld.NewPlayer();
        use(player, Tomorrow);

        // The use still counts four minutes back on the day before, but no longer a day later.
        Assert.Equal((1, 1, 0), (count(player, Tomorrow), count(player, Today), count(player, Tomorrow + TimeSpan.SecondsPerDay)));
        // A step back of a month is too far to be a clock's small error, so the count does not
        // hold there.
        Assert.Equal(0, count(player, Today - (30 * TimeSpan.SecondsPerDay)));
        use(player, Tomorrow + TimeSpan.SecondsPerDay);
        // The new day starts from zero: the result is 1, not 2 with the earlier use.
        Assert.Equal(1, count(player, Tomorrow + TimeSpan.SecondsPerDay));
    }

    [Fact]
    public void EachDayHasAsManyVideosAsTheOneBefore()
    {
        // Both days share this one object, so the second begins with the first day's videos used
        // up.
        DailyProduceBonus bonus = TestWorld.NewPlayer().GetProduceOrders().DailyBonus;
        GlobalSettingConfig limits = TestWorld.Configs.GetGlobalSettingConfig();
        // Stands in the order of Videos, by which the two lists are compared; the daily quest's
        // videos are held to the chest limit.
        int[] expected = [limits.ProduceAdsExtraBonusDailyLimit, limits.ChestAdsExtraBonusDailyLimit, limits.FreeAdsFeedingDailyLimit];
        foreach (long day in new[] { Today, Tomorrow })
        {
            Assert.Equal(expected, Videos.Select(video =>
            {
                int seen = 0;
                // Stops at 100, so that a video without a working limit gives a wrong number
                // instead of running forever.
                for (; seen < 100 && video.IsLeft(bonus, day); seen++)
                {
                    video.Watch(bonus, day);
                }

                return seen;
            }));
        }
    }
}
