using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Player;

public sealed class DailyLimitTests
{
    /// <summary>Two minutes after a midnight.</summary>
    private const long Tomorrow = TestWorld.Noon + (12 * TimeSpan.SecondsPerHour) + 120;

    private const long Today = Tomorrow - 240;

    /// <summary>How each is used up, and how much of it counts at a time.</summary>
    private static readonly Dictionary<string, (Action<PlayerData, long> Use, Func<PlayerData, long, int> Count)> Limits = new()
    {
        ["skipped opponents"] = (static (p, t) => p.GetBattleStatus().AddSkipCount(t), static (p, t) => p.GetBattleStatus().GetCurrentSkipCount(t)),
        ["bubbles"] = (
            static (p, t) => p.GetBattleStatus().CollectBubble("1002", 1, t), static (p, t) => p.GetBattleStatus().GetPlayerCollectedBubbles(t).Count),
        ["lent sharks"] = (static (p, t) => p.GetBreedingStatuses().AddLendTimes(t), static (p, t) => p.GetBreedingStatuses().GetLendTimes(t)),
        ["food rushes"] = (static (p, t) => p.GetTrialFarm().AddFoodRushClaimTimes(t), static (p, t) => p.GetTrialFarm().GetFoodRushClaimTimes(t)),
        ["divers' packs"] = (
            static (p, t) => p.GetProduceOrders().DailyBonus.GainResourceFromFrogman(1, 1, 1, t),
            static (p, t) => p.GetProduceOrders().DailyBonus.IsResourceCollectedRecordExpired(t) ? 0 : 1),
    };

    public static TheoryData<string> Names => [.. Limits.Keys];

    /// <remarks>A clock may run a little ahead around midnight, and a login sets it back.</remarks>
    [Theory]
    [MemberData(nameof(Names))]
    public void OnlyALaterDayBeginsItAnew(string name)
    {
        (Action<PlayerData, long> use, Func<PlayerData, long, int> count) = Limits[name];
        PlayerData player = TestWorld.NewPlayer();
        use(player, Tomorrow);

        Assert.Equal((1, 1, 0), (count(player, Tomorrow), count(player, Today), count(player, Tomorrow + TimeSpan.SecondsPerDay)));
        Assert.Equal(0, count(player, Today - (30 * TimeSpan.SecondsPerDay)));
    }
}
