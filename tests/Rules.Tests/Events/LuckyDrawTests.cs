/*
 * Follows the weekly lucky draw, which is joined at the weekend and claimed on Monday. The first
 * tests ask the proxy for the dates of the draw and for its state at chosen times, setting the
 * times of joining and claiming directly. Another runs the real join and claim actions for levels
 * 1 to 60, and the last replaces the table with an empty one. Times are seconds, counted from the
 * midnight of a Saturday.
 */
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction.MondayLuckyDraw;

namespace ZOLT.Rules.Tests.Events;

public sealed class LuckyDrawTests
{
    private const long Day = 86400;

    /// <summary>The last midnight before <see cref="TestWorld.Noon"/>, of a Saturday.</summary>
    private const long Saturday = TestWorld.Noon - (Day / 2);

    /// <summary>Joined on Saturday or Sunday, claimed on Monday; all numbers are days from the midnight of the day asked.</summary>
    [Theory]
    [InlineData(0, 0, 2, 2, 3)]
    [InlineData(1, -1, 1, 1, 2)]
    [InlineData(2, -2, 0, 0, 1)]
    [InlineData(3, 4, 6, 6, 7)]
    [InlineData(6, 1, 3, 3, 4)]
    public void DrawComesEveryWeek(int day, int warmUpStart, int warmUpEnd, int start, int end)
    {
        // Day 0 is Saturday. From Tuesday, day 3, the next warm-up starts 4 days on and the draw 6
        // days on; on Sunday, day 1, the warm-up began a day ago, hence -1.
        long midnight = Saturday + (day * Day);

        MondayLuckyDrawInstance draw = TestWorld.Player().GetMondayLuckyDraw().GetCurrentOrNext(midnight + 5000)!;

        Assert.Equal(
            (warmUpStart, warmUpEnd, start, end),
            (DaysTo(draw.WarmUpStartTime), DaysTo(draw.WarmUpEndTime), DaysTo(draw.StartTime), DaysTo(draw.EndTime)));

        long DaysTo(long time) => (time - midnight) / Day;
    }

    [Fact]
    public void DrawCanBeJoinedAndClaimedOnce()
    {
        MondayLuckyDrawDataProxy proxy = TestWorld.Player().GetMondayLuckyDraw();
        long monday = Saturday + (2 * Day);

        // The state depends on the time asked and on the last join and claim, so the order
        // matters: Monday is asked once before joining and once after, and only the second allows
        // a claim.
        Assert.Equal(MondayLuckyDrawDataProxy.eState.WARM_UP_NOT_JOIN, proxy.GetState(Saturday));
        Assert.Equal(MondayLuckyDrawDataProxy.eState.ON_GOING_CANNOT_CLAIM, proxy.GetState(monday));
        proxy.SetLastJoinTime(Saturday);
        Assert.Equal(MondayLuckyDrawDataProxy.eState.WARM_UP_JOINED, proxy.GetState(monday - 1));
        Assert.Equal(MondayLuckyDrawDataProxy.eState.ON_GOING_CAN_CLAIM, proxy.GetState(monday));
        proxy.SetLastClaimTime(monday);
        Assert.Equal(MondayLuckyDrawDataProxy.eState.ON_GOING_CANNOT_CLAIM, proxy.GetState(monday + 1));
        // The draw ends with Monday. A week after the first Saturday the old join no longer counts
        // and the player can join again.
        Assert.Equal(MondayLuckyDrawDataProxy.eState.IDLE, proxy.GetState(monday + Day));
        Assert.Equal(MondayLuckyDrawDataProxy.eState.WARM_UP_NOT_JOIN, proxy.GetState(Saturday + (7 * Day)));
    }

    /// <summary>Every level has a prize, and every shark that can be drawn is an item that can be given.</summary>
    [Fact]
    public void EachClaimBringsOnePrize()
    {
        // One seeded generator serves all sixty claims, so the prizes differ between players but
        // are the same in each run.
        GLibcRandR random = new(5);
        int sharks = 0;
        for (int level = 1; level <= 60; level++)
        {
            PlayerData player = TestWorld.Player().Rise(5);
            player.Rise(level);

            // Each step is tried where it is allowed and where it is not: a second join, a claim
            // before Monday and a second claim must all be refused.
            player.Run(new JoinMondayLuckyDraw(), Saturday);
            player.Refuses<ValidationException>(new JoinMondayLuckyDraw(), Saturday);
            player.Refuses<ValidationException>(new ClaimMondayLuckyDraw(), Saturday);
            Assert.NotEmpty((List<Item>)player.Run(new ClaimMondayLuckyDraw(), Saturday + (2 * Day), random)!);
            player.Refuses<ValidationException>(new ClaimMondayLuckyDraw(), Saturday + (2 * Day));
            sharks += player.GetFishes().GetAll().Count;
        }

        // Sixty players with at most 59 sharks between them means that at least one has none, and
        // a minimum of 1 means that a shark does get drawn.
        Assert.InRange(sharks, 1, 59);
    }

    [Fact]
    public void TableWithoutWeekdaysMeansNoDraw()
    {
        // An empty table takes the place of the draw's own; the proxy must answer null and IDLE
        // instead of throwing.
        MondayLuckyDrawDataProxy proxy = TestWorld.Player(
            TestWorld.Tables(tables => tables["WeeklyLuckyChest"] = new MondayLuckyDrawConfig())).GetMondayLuckyDraw();

        Assert.Null(proxy.GetCurrentOrNext(Saturday));
        Assert.Equal(MondayLuckyDrawDataProxy.eState.IDLE, proxy.GetState(Saturday));
    }
}
