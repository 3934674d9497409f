using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The experience that each player level asks for, and what reaching it gives.</summary>
/// <remarks>The row of level L stands at L − 1.</remarks>
[GameConfig("PlayerLevel")]
public class PlayerLevelConfig : GameConfigWithElement<PlayerLevelConfigElement>
{
    public int GetExpOfLevel(int level) => elements[level - 1].exp;

    public int GetMaxLevel() => elements.Count;

    public List<ItemDesc> GetRewards(int level) =>
        PlayerLevelRewardValidSpecification.SatisfyBy(this, level)
            ? [.. elements[level - 1].rewards.Where(reward => !string.IsNullOrEmpty(reward.id))]
            : [];
}

[SerializableDataClass]
public sealed class PlayerLevelConfigElement : SerializableDataBase
{
    /// <summary>Tells the rows apart for whoever writes them; nothing reads it.</summary>
    [SerializableDataField("level")]
    public int level { get; init; }

    /// <summary>What this level needs to reach the next.</summary>
    [SerializableDataField("exp")]
    public int exp { get; init; }

    /// <summary>The sum up to and including this level. Nothing reads it.</summary>
    [SerializableDataField("t_exp")]
    public int t_exp { get; init; }

    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];
}

/// <summary>Whether a level has a row of rewards.</summary>
public static class PlayerLevelRewardValidSpecification
{
    public static bool SatisfyBy(PlayerLevelConfig playerLevelConfig, int level) =>
        level >= 1 && level <= playerLevelConfig.GetMaxLevel();
}
