using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>How much food clan members ask for and give, by player level.</summary>
[GameConfig("DonateFood")]
public class DonateFoodConfig : GameConfigBase
{
    [GameConfigItem("rules")]
    protected List<DonateFoodConfigItem> rules = [];

    [GameConfigCache(nameof(rules))]
    protected Dictionary<string, DonateFoodConfigItem> ruleDict = [];

    /// <exception cref="KeyNotFoundException">The level has no row.</exception>
    public DonateFoodConfigItem GetByPlayerLevel(int playerLevel) =>
        ruleDict[playerLevel.ToString()];
}

[SerializableDataClass]
public sealed class DonateFoodConfigItem : SerializableDataBase, IGameConfigItemWithKey
{
    [SerializableDataField("player_level")]
    public int player_level { get; init; }

    [SerializableDataField("request_amount")]
    public int request_amount { get; init; }

    /// <summary>Minutes.</summary>
    [SerializableDataField("request_cooldown")]
    public int request_cooldown { get; init; }

    /// <summary>What one donation gives.</summary>
    [SerializableDataField("fulfill_amount")]
    public int fulfill_amount { get; init; }

    /// <summary>Donations that one player may make to one request.</summary>
    [SerializableDataField("fulfill_max_time")]
    public int fulfill_max_time { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];

    public string GetConfigItemKey() => player_level.ToString();
}
