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

    public int PlayerLevel => level;

    /// <summary>Counted from the start of the level.</summary>
    public int ExpAmount => exp_amount;
}
