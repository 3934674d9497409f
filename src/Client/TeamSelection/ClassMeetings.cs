using ZOLT.Client;

namespace ZOLT;

/// <summary>Some classes beat others. Who begins meets the first rival; the winner of each round stays, so nobody can tell who comes after.</summary>
public static class ClassMeetings
{
    /// <summary>What a bite of one species does to another: 1 is plain, more is an advantage.</summary>
    public static float FactorOf(FishData attacker, FishData victim) =>
        AppFacade.Instance.RequireManager<BattleManager>(ManagerName.Battle).Sources.Assets.GetGlobalConfig()
            .GetSharkClassDamageFactor(BattleSharkData.ClassOf(attacker.Breed.BattleTag), BattleSharkData.ClassOf(victim.Breed.BattleTag));

    /// <summary>Lets the strongest shark begin of those whose class does best against the first rival. Otherwise the order stays.</summary>
    public static IReadOnlyList<FishData> Arrange(IReadOnlyList<FishData> team, IReadOnlyList<FishData> rivals) =>
        rivals is [var first, ..] && team.MaxBy(shark => (FactorOf(shark, first), FishDataHelper.ComputeMatchmakingPower(shark))) is { } best
            ? [best, .. team.Where(shark => shark != best)]
            : team;

    /// <summary>The first shark is weak to the first rival, and another one isn't.</summary>
    public static bool BeginsBadly(IReadOnlyList<FishData> team, IReadOnlyList<FishData> rivals) =>
        FactorOf(team[0], rivals[0]) < 1 && FactorOf(Arrange(team, rivals)[0], rivals[0]) >= 1;
}
