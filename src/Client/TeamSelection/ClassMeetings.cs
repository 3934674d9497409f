using ZOLT.Client;

namespace ZOLT;

/// <summary>Two teams meet place by place, and some classes beat others. So the same sharks do better in one order than in another.</summary>
public static class ClassMeetings
{
    /// <summary>What a bite of one species does to another: 1 is plain, more is an advantage.</summary>
    public static float FactorOf(FishData attacker, FishData victim) =>
        AppFacade.Instance.RequireManager<BattleManager>(ManagerName.Battle).Sources.Assets.GetGlobalConfig()
            .GetSharkClassDamageFactor(BattleSharkData.ClassOf(attacker.Breed.BattleTag), BattleSharkData.ClassOf(victim.Breed.BattleTag));

    /// <summary>The order in which most sharks meet a class that they beat. Of equal ones the present order stays.</summary>
    public static IReadOnlyList<FishData> Arrange(IReadOnlyList<FishData> team, IReadOnlyList<FishData> rivals) =>
        OrdersOf(team).MaxBy(order => WorthOf(order, rivals))!;

    /// <summary>Whether another order of the team would meet the rivals better.</summary>
    public static bool CanImprove(IReadOnlyList<FishData> team, IReadOnlyList<FishData> rivals) =>
        WorthOf(Arrange(team, rivals), rivals) > WorthOf(team, rivals);

    /// <summary>Whether a shark meets a class that beats it although another order would meet the rivals better.</summary>
    public static bool SuffersFromOrder(IReadOnlyList<FishData> team, IReadOnlyList<FishData> rivals) =>
        team.Zip(rivals, FactorOf).Any(static factor => factor < 1) && CanImprove(team, rivals);

    private static float WorthOf(IReadOnlyList<FishData> team, IReadOnlyList<FishData> rivals) => team.Zip(rivals, FactorOf).Sum();

    private static IEnumerable<IReadOnlyList<FishData>> OrdersOf(IReadOnlyList<FishData> team) => team.Count < 2
        ? [team]
        : team.SelectMany(first => OrdersOf([.. team.Where(other => other != first)]).Select(IReadOnlyList<FishData> (rest) => [first, .. rest]));
}
