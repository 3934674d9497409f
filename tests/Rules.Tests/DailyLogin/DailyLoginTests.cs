/*
 * Drives the daily login rewards of a player with hand-made times, both the base reward and the
 * gift that pays for a limited number of days. Each test claims through DailyLoginProxy and then
 * asks whether another claim is open at a later or earlier time. Gifts come in as produced items
 * or through the proxy's cheat methods, and the tests follow them to their last day.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Player;

public sealed class DailyLoginTests
{
    private const long Day = 86400;
    /// <summary>
    /// A whole number of days, so Start is a midnight and Start + day * Day is the first second of
    /// a later day.
    /// </summary>
    private const long Start = 18000 * Day;

    /// <summary>
    /// xUnit creates the class anew for each test, so claims do not carry over from one test to
    /// another.
    /// </summary>
    private readonly PlayerData player = TestWorld.Player();

    [Fact]
    public void EachLaterDayPaysTheNextReward()
    {
        DailyLoginProxy login = player.GetDailyLoginProxy();
        // Days 2 and 3 are left out, yet the count at the end is 3: claims are counted, not the
        // days between them. Claiming in the last second and asking about the first shows that the
        // whole day is closed.
        foreach (long day in new long[] { 0, 1, 4 })
        {
            login.ClaimBaseReward(player.Context(), Start + (day * Day) + Day - 1);
            Assert.False(login.CanClaimBaseReward(Start + (day * Day)));
        }

        // A clock that is put back opens nothing.
        Assert.False(login.CanClaimBaseReward(Start));
        Assert.True(login.CanClaimBaseReward(Start + (5 * Day)));
        // The texts of the records before and after show that a refused claim changes nothing.
        string before = RecordTexts.Of(player);
        Assert.StartsWith(
            "can not claim login reward, localtime = ",
            Assert.Throws<ValidationException>(() => login.ClaimBaseReward(player.Context(), Start)).Message);
        Assert.Equal(before, RecordTexts.Of(player));
        Assert.Equal(3, login.GetLoginDateCount());
    }

    [Fact]
    public void LoginGiftPaysOnceADayUntilItEnds()
    {
        DailyLoginProxy login = player.GetDailyLoginProxy();
        ItemCommandService.Produce(player.Context(), "216001", 1);
        int days = login.GetVipRemainDateCount();
        for (int day = 0; day < days; day++)
        {
            login.ClaimVipReward(player.Context(), Start + (day * Day));
            Assert.False(login.CanClaimVipReward(Start + (day * Day) + 1));
        }

        Assert.False(login.CanClaimVipReward(Start + (1000 * Day)));
        LoginRewardBonusConfigItem gift = TestWorld.Configs.GetLoginRewardBonusConfig().Get("216001")!;
        Assert.Equal(gift.GetTotalAmount(), ItemQueryService.Own(player.Context(), gift.items[0].id)!.Amount);

        // Another gift opens its first day at once, also on the last day of the one before.
        ItemCommandService.Produce(player.Context(), "216001", 1);
        Assert.True(login.CanClaimVipReward(Start + ((days - 1) * Day) + 1));
    }

    [Fact]
    public void TestersReachTheLastDayOfAGiftAtOnce()
    {
        DailyLoginProxy login = player.GetDailyLoginProxy();
        login.AssginLoginVip("216001");
        // With one day left and the last claim at Start, a second later is still the same day and
        // the next day is open. Claiming then uses up the last day, so nine days on the gift stays
        // closed.
        login.CheatVipRemainDate(1);
        login.CheatVipLastLoginTime(Start);
        Assert.Equal((false, true), (login.CanClaimVipReward(Start + 1), login.CanClaimVipReward(Start + Day)));

        login.ClaimVipReward(player.Context(), Start + Day);
        Assert.False(login.CanClaimVipReward(Start + (9 * Day)));
    }
}
