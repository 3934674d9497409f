/*
 * Keeps a player's boosts in one list for each target type, keyed by the type's name. PostLoad
 * creates the missing lists, which the reading and adding methods rely on when they index the
 * dictionary through KeyOf.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The player's boosts by what they boost.</summary>
public sealed class BoostDataProxy : RecordProxy<BoostDatas>
{
    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        // TryAdd leaves loaded lists alone and only fills gaps, so a record stored before a type
        // existed can still be indexed by it.
        foreach (string type in Enum.GetNames<BoostData.TargetType>())
        {
            Record.boostDict.TryAdd(type, new BoostList());
        }
    }

    /// <summary>
    /// For a null entry the result is a fresh list, so adding to it stores nothing.
    /// </summary>
    public List<BoostData> GetBoostDatas(BoostData.TargetType type) => Record.boostDict[KeyOf(type)]?.boostList ?? [];

    /// <summary>Percent that all boosts of a type add to one target.</summary>
    public int GetPercent(BoostData.TargetType type, string targetId) =>
        GetBoostDatas(type).Where(boost => boost.target_id == targetId).Sum(static boost => boost.value_snapshot);

    public void AddBoostData(BoostData.TargetType type, string targetId, string configId, int value, int endTime) =>
        Record.boostDict[KeyOf(type)]?.boostList.Add(new BoostData
        {
            target_type = type,
            target_id = targetId,
            config_id = configId,
            value_snapshot = value,
            end_time = endTime,
        });

    /// <summary>
    /// A new target type needs a case here as well; PostLoad would create its list, but each lookup
    /// would throw.
    /// </summary>
    private static string KeyOf(BoostData.TargetType type) => type switch
    {
        BoostData.TargetType.PRODUCTIVITY => nameof(BoostData.TargetType.PRODUCTIVITY),
        BoostData.TargetType.BREEDING_COST => nameof(BoostData.TargetType.BREEDING_COST),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}
