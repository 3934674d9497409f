/*
 * Builds compound questions out of other conditions, which may be compound themselves, by asking
 * the parts in list order and stopping once the answer is settled.
 */
namespace ZOLT;

public sealed class GameplayBusConditionData_AND : GameplayBusConditionData
{
    public List<GameplayBusConditionData> SubConditions = [];

    /// <summary>
    /// An empty list matches, since no part fails.
    /// </summary>
    public override bool Match(IGameplayInfo gameplayInfo) => SubConditions.TrueForAll(c => c.Match(gameplayInfo));
}

public sealed class GameplayBusConditionData_OR : GameplayBusConditionData
{
    public List<GameplayBusConditionData> SubConditions = [];

    /// <summary>
    /// An empty list never matches.
    /// </summary>
    public override bool Match(IGameplayInfo gameplayInfo) => SubConditions.Exists(c => c.Match(gameplayInfo));
}

/// <summary>Holds back what only authors shall see.</summary>
public sealed class GameplayBusConditionData_VantorEditor : GameplayBusConditionData
{
    public override bool Match(IGameplayInfo gameplayInfo) => false;
}
