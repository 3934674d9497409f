using ZOLT.Client;

namespace ZOLT;

/// <summary>Some classes beat others. Who begins meets the first rival; the winner of each round stays, so nobody can tell who comes after.</summary>
public static class ClassMeetings
{
    /// <summary>A shark with less than this share of another's power is worth a change.</summary>
    private const double MuchWeaker = .8;

    /// <summary>What a bite of one species does to another: 1 is plain, more is an advantage.</summary>
    public static float FactorOf(FishData attacker, FishData victim) =>
        AppFacade.Instance.RequireManager<BattleManager>(ManagerName.Battle).Sources.Assets.GetGlobalConfig()
            .GetSharkClassDamageFactor(BattleSharkData.ClassOf(attacker.Breed.BattleTag), BattleSharkData.ClassOf(victim.Breed.BattleTag));

    /// <summary>
    /// A shark's power in a fight of its class against theirs. Power grows with bite and life alike, so what a class bites harder and
    /// what it is bitten less both count.
    /// </summary>
    /// <param name="rivals">Nobody when they are not known: then it is the plain power.</param>
    public static double PowerAgainst(FishData shark, IReadOnlyCollection<FishData> rivals) =>
        FishDataHelper.ComputeMatchmakingPower(shark)
        * rivals.Select(rival => (double)FactorOf(shark, rival) / FactorOf(rival, shark)).DefaultIfEmpty(1).Average();

    /// <summary>Lets the shark begin that does best against the first rival. Otherwise the order stays.</summary>
    public static IReadOnlyList<FishData> Arrange(IReadOnlyList<FishData> team, IReadOnlyList<FishData> rivals) =>
        rivals is [var first, ..] && team.MaxBy(shark => PowerAgainst(shark, [first])) is { } best
            ? [best, .. team.Where(shark => shark != best)]
            : team;

    /// <summary>The first shark is weak to the first rival, and another one isn't and does plainly better.</summary>
    public static bool BeginsBadly(IReadOnlyList<FishData> team, IReadOnlyList<FishData> rivals) =>
        rivals is [var first, ..] && FactorOf(team[0], first) < 1 && Arrange(team, rivals)[0] is var best
        && FactorOf(best, first) >= 1 && IsMuchWeaker(team[0], best, [first]);

    /// <summary>
    /// A team that would plainly do better, one change away: a shark that waits outside takes the place of the weakest member, or another
    /// member begins.
    /// </summary>
    /// <returns>Null when no change would help much.</returns>
    public static IReadOnlyList<FishData>? Improve(IReadOnlyList<FishData> team, IReadOnlyList<FishData> rivals, IEnumerable<FishData> choice)
    {
        FishData weakest = team.MinBy(shark => PowerAgainst(shark, rivals))!;
        return choice.Except(team).MaxBy(shark => PowerAgainst(shark, rivals)) is { } best && IsMuchWeaker(weakest, best, rivals)
            ? [.. team.Select(shark => shark == weakest ? best : shark)]
            : BeginsBadly(team, rivals) ? Arrange(team, rivals)
            : null;
    }

    private static bool IsMuchWeaker(FishData shark, FishData other, IReadOnlyCollection<FishData> rivals) =>
        PowerAgainst(shark, rivals) < MuchWeaker * PowerAgainst(other, rivals);
}
