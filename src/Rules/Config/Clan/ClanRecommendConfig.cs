using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Which clans are recommended: so many clans with at least so many members.</summary>
[GameConfig("ClanRecommend")]
public class ClanRecommendConfig : GameConfigBase
{
    [GameConfigItem("rules")]
    protected List<ClanRecommendRule> rules = [];

    public List<ClanRecommendRule> Rules => rules;
}

[SerializableDataClass]
public sealed class ClanRecommendRule : SerializableDataBase
{
    /// <summary>Tells the rows apart for whoever writes them; nothing reads it.</summary>
    [SerializableDataField("rule_id")]
    public int rule_id { get; init; }

    [SerializableDataField("member_num")]
    public int member_num { get; init; }

    [SerializableDataField("clan_num")]
    public int clan_num { get; init; }
}
