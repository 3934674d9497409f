/*
 * Looks up experience and food values by shark level. GetConfigItem reports a missing level as
 * null, while the two value getters go through Require and throw, so a caller that may run past
 * the last level should probe with GetConfigItem first.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Experience and food of each shark level, before a species scales them.</summary>
[GameConfig("FishLevel")]
public class FishLevelConfig : GameConfigWithElement<FishLevelConfigItem>
{
    private readonly RowIndex<int, FishLevelConfigItem> byLevel = new(row => row.level);

    public FishLevelConfigItem? GetConfigItem(int level) => byLevel.Find(elements, level);

    public long GetMaxExpOfLevel(int level) => Require(level).max_exp;

    public long GetProduceRate(int level) => Require(level).produce_rate;

    /// <summary>
    /// Throwing here keeps a missing level from being read as 0 experience or 0 food.
    /// </summary>
    private FishLevelConfigItem Require(int level) =>
        GetConfigItem(level) ?? throw new KeyNotFoundException($"No shark level {level}");
}

[SerializableDataClass]
public sealed class FishLevelConfigItem : SerializableDataBase
{
    [SerializableDataField("level")]
    public int level { get; init; }

    /// <summary>Experience needed to pass the level.</summary>
    [SerializableDataField("max_exp")]
    public long max_exp { get; init; }

    /// <summary>Food an hour.</summary>
    [SerializableDataField("produce_rate")]
    public long produce_rate { get; init; }
}
