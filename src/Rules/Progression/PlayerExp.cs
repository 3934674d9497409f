using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The player's level and the experience gathered in it.</summary>
[SerializableDataClass("PlayerExp")]
public sealed class PlayerExp : SerializableDataBase
{
    [SerializableDataField("exp")]
    private int exp_amount;

    [SerializableDataField("level")]
    private int level = 1;

    private PlayerLevelConfig? playerLevelConfig;

    public int PlayerLevel => level;

    /// <summary>Counted from the start of the level.</summary>
    public int ExpAmount => exp_amount;

    private PlayerLevelConfig Levels =>
        playerLevelConfig ?? throw new InvalidOperationException("The player's levels are not loaded");

    public void SetPlayerLevelConfig(PlayerLevelConfig config) => playerLevelConfig = config;

    /// <summary>The experience that this level needs in all.</summary>
    public int GetTarget() => Levels.GetExpOfLevel(level);

    /// <summary>Adds experience and rises as many levels as it is worth.</summary>
    /// <remarks>At the highest level nothing is gathered; what is left when reaching it stays.</remarks>
    public void AddExp(int exp)
    {
        if (level >= Levels.GetMaxLevel())
        {
            return;
        }

        exp_amount = (int)Math.Clamp((long)exp_amount + exp, int.MinValue, int.MaxValue);
        while (level < Levels.GetMaxLevel() && exp_amount >= GetTarget())
        {
            exp_amount -= GetTarget();
            IncreaseLevel();
        }
    }

    public void IncreaseLevel() => level++;
}
