using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>How often sharks may be revived in an endless battle, and for how much.</summary>
[GameConfig("EndlessBattle")]
public class EndlessBattleConfig : GameConfigBase
{
    [GameConfigItem("rules")]
    protected List<EndlessBattleRuleConfig> rules = [];

    /// <summary>0 when the table has no rule.</summary>
    public int GetReviveTimes() => rules.FirstOrDefault()?.revive_times ?? 0;

    public List<ItemDesc> GetReviveCost() => rules.FirstOrDefault()?.costs ?? [];
}

[SerializableDataClass]
public sealed class EndlessBattleRuleConfig : SerializableDataBase
{
    [SerializableDataField("revive_times")]
    public int revive_times { get; init; }

    [SerializableDataField("costs")]
    public List<ItemDesc> costs { get; init; } = [];
}
