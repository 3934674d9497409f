/*
 * Finds the row for a power level through an index keyed on level, over the inherited rows.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The power that a skill adds to its shark, by power level.</summary>
[GameConfig("SkillPower")]
public class SkillPowerConfig : GameConfigWithElement<SkillPowerConfigItem>
{
    private readonly RowIndex<int, SkillPowerConfigItem> byLevel = new(row => row.level);

    /// <summary>
    /// There is no fallback to a nearby level here: one without a row gives null.
    /// </summary>
    public SkillPowerConfigItem? Get(int level) => byLevel.Find(elements, level);
}

[SerializableDataClass]
public sealed class SkillPowerConfigItem : SerializableDataBase
{
    [SerializableDataField("level")]
    public int level { get; init; }

    [SerializableDataField("power")]
    public int power { get; init; }
}
