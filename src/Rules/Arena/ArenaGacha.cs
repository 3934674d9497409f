using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The row of reward cards offered after a battle.</summary>
[SerializableDataClass("ArenaGacha")]
public sealed class ArenaGacha : GameData
{
    /// <summary>The player's wall clock at the last full rebuild, in seconds as if it were UTC.</summary>
    [SerializableDataField("last_refresh_local_time")]
    public long lastRefreshLocalTime;

    [SerializableDataField("last_battle_session_id")]
    public string? lastBattleSessionId;

    /// <summary>Cards claimed for a video since the last full rebuild.</summary>
    [SerializableDataField("ads_watch_count")]
    public int adsWatchCount;

    /// <summary>Free cards claimed since the last battle.</summary>
    [SerializableDataField("single_game_claim_count")]
    public int singleGameClaimCount;

    /// <summary>In the order shown; null before the first battle.</summary>
    [SerializableDataField("rewards")]
    public List<ArenaGachaReward>? rewards;
}

/// <summary>One card.</summary>
[SerializableDataClass("ArenaGachaReward")]
public abstract class ArenaGachaReward : SerializableDataBase
{
    [SerializableDataField("is_claimed")]
    public bool isClaimed;
}

[SerializableDataClass("ArenaGachaRewardGeneric")]
public sealed class ArenaGachaRewardGeneric : ArenaGachaReward
{
    [SerializableDataField("item_id")]
    public string itemId = "";

    [SerializableDataField("amount")]
    public long amount;
}

/// <summary>A shark out of the opponent's team.</summary>
[SerializableDataClass("ArenaGachaRewardFish")]
public sealed class ArenaGachaRewardFish : ArenaGachaReward
{
    /// <summary>As the shark's own record holds it.</summary>
    [SerializableDataField("name")]
    public string? name;

    /// <summary>An empty id makes the card count as none.</summary>
    [SerializableDataField("breed_id")]
    public string breedId = "";

    [SerializableDataField("level")]
    public int level;

    [SerializableDataField("skin")]
    public int skin;
}
