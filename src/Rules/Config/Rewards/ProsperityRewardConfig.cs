/*
 * Holds reward rows that can be found by level or by the span of prosperity a rise has crossed.
 * The two Get overloads take different units: one argument is a row's level, two are prosperity
 * values.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Rewards for reaching a prosperity.</summary>
[GameConfig("ProsperityReward")]
public class ProsperityRewardConfig : GameConfigBase
{
    [GameConfigItem("prosperity_rewards")]
    protected List<ProsperityRewardConfigItem> prosperity_rewards = [];

    private readonly RowIndex<int, ProsperityRewardConfigItem> byLevel = new(row => row.level);

    public List<ProsperityRewardConfigItem> ProsperityRewards => prosperity_rewards;

    /// <summary>
    /// Null when no row has this level.
    /// </summary>
    public ProsperityRewardConfigItem? Get(int id) => byLevel.Find(prosperity_rewards, id);

    /// <summary>The rows that a rise reaches: above the old value, up to and including the new one.</summary>
    public List<ProsperityRewardConfigItem> Get(int oldProsperity, int newProsperity) =>
        prosperity_rewards.FindAll(row => oldProsperity < row.required_prosperity && row.required_prosperity <= newProsperity);
}

[SerializableDataClass]
public sealed class ProsperityRewardConfigItem : SerializableDataBase
{
    [SerializableDataField("level")]
    public int level { get; init; }

    /// <summary>
    /// Rising from 100 to 250 reaches rows at 200 and 250 but not 100, so consecutive rises never
    /// return a row twice.
    /// </summary>
    [SerializableDataField("required_prosperity")]
    public int required_prosperity { get; init; }

    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];
}
