using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The player levels at which the offers for species are chosen anew.</summary>
[GameConfig("ShopPackRule")]
public class ShopPackRuleConfig : GameConfigBase
{
    [GameConfigItem("level")]
    protected List<ShopPackRuleElementConfig> level = [];

    /// <summary>The last such level that the player has reached, 0 when there is none.</summary>
    public int GetPreviousLevelPackRefreshLevel(int playerLevel) =>
        level.FindLast(row => row.player_level <= playerLevel)?.player_level ?? 0;
}

[SerializableDataClass]
public sealed class ShopPackRuleElementConfig : SerializableDataBase
{
    /// <summary>Tells the rows apart for whoever writes them; nothing reads it.</summary>
    [SerializableDataField("index")]
    public int index { get; init; }

    [SerializableDataField("player_level")]
    public int player_level { get; init; }
}
