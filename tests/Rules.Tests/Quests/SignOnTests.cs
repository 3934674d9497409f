/*
 * Checks when a daily sign-on continues its run, and that waiting quest slots are handed out in
 * order and only once.
 */
namespace ZOLT.Rules.Tests.Quests;

public sealed class SignOnTests
{
    private const long Day = 86400;
    private const long Midnight = 20_000 * Day;

    [Theory]
    [InlineData(10, false, 5)]
    [InlineData(-60, true, 5)]
    [InlineData(-Day, true, 5)]
    [InlineData(-Day - 1, true, 1)]
    public void ARunGoesOnUnlessAWholeDayIsLeftOut(long lastTime, bool canClaim, int days)
    {
        // Four days are behind the player. A last sign-on at the very start of yesterday makes
        // five; one second earlier leaves yesterday out, and the run starts again at 1.
        DailyQuestSignOn run = new() { LastSignOnTimeStamp = Midnight + lastTime, ContinuousSignOnDates = 4 };
        Assert.Equal(canClaim, run.CanClaim(Midnight + 60));

        run.OnSignOnClaimed(Midnight + 60);

        Assert.Equal((days, false), (run.ContinuousSignOnDates, run.CanClaim(Midnight + 61)));
    }

    [Fact]
    public void SlotsThatWaitAreHandedOutOldestFirstAndOnce()
    {
        DailyQuest record = new();
        record.QueueRefreshQuest(7);
        record.QueueRefreshQuest(5);

        Assert.Equal(7, record.FirstRefreshQuest());
        Assert.Equal([7, 5], record.DumpRefreshQuests());
        Assert.Empty(record.DumpRefreshQuests());
    }
}
