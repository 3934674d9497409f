using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The tiers of the arena.</summary>
[GameConfig("Arena")]
public class ArenaConfig : GameConfigWithElement<ArenaConfigItem>
{
    [GameConfigItem("arenaDuration")]
    protected int arenaDuration;

    [GameConfigItem("initialScore")]
    protected int initialScore;

    [GameConfigItem("chestMaximum")]
    protected int chestMaximum;

    [GameConfigItem("chestRefresh")]
    protected string chestRefresh = "";

    [GameConfigItem("chestCD")]
    protected int chestCD;

    [GameConfigItem("battleUIType")]
    protected int battleUIType;

    private readonly RowIndex<int, ArenaConfigItem> byTier = new(row => row.tier);

    /// <summary>The total score of a new player.</summary>
    public int InitialScore => initialScore;

    /// <summary>Arena chests a local day.</summary>
    public int ChestMaximum => chestMaximum;

    /// <summary>Hours from one chest to the next.</summary>
    public int ChestCD => chestCD;

    public ArenaConfigItem? Get(int tier) => byTier.Find(elements, tier);

    public List<ArenaConfigItem> GetAll() => elements;

    public int GetTierByScore(int score)
    {
        int tier = 0;
        foreach (ArenaConfigItem row in elements)
        {
            if (row.score <= score)
            {
                tier = Math.Max(tier, row.tier);
            }
        }

        return tier;
    }

    public int GetMaxTier() => GetTierByScore(int.MaxValue);

    /// <summary>The total score of a player who stands <paramref name="tierProgress"/> above a tier's threshold.</summary>
    public int GetTotalScore(int tier, int tierProgress) => Get(tier) is { } row ? row.score + tierProgress : 0;

    /// <summary>What reaching a tier brings; it stands in the row of the tier below.</summary>
    public List<ItemDesc> GetEnterRewards(int tier) => Get(tier - 1)?.occupied_rewards ?? [];
}

[SerializableDataClass]
public sealed class ArenaConfigItem : SerializableDataBase
{
    /// <summary>Counted from 0.</summary>
    [SerializableDataField("tier")]
    public int tier { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("capacity")]
    public int capacity { get; init; }

    /// <summary>Total score at which the tier begins.</summary>
    [SerializableDataField("score")]
    public int score { get; init; }

    /// <summary>Keys that fill the arena chest.</summary>
    [SerializableDataField("chestPoint")]
    public int chestPoint { get; init; }

    [SerializableDataField("win_gacha_reward_id")]
    public string win_gacha_reward_id { get; init; } = "";

    [SerializableDataField("winRewards")]
    public List<ItemDesc> winRewards { get; init; } = [];

    [SerializableDataField("loseRewards")]
    public List<ItemDesc> loseRewards { get; init; } = [];

    [SerializableDataField("locKey")]
    public string locKey { get; init; } = "";

    /// <summary>The arena chest.</summary>
    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];

    /// <summary>The deluxe chest.</summary>
    [SerializableDataField("sub_bonus_rewards")]
    public List<ItemDesc> sub_bonus_rewards { get; init; } = [];

    /// <summary>For reaching the tier above.</summary>
    [SerializableDataField("occupied_rewards")]
    public List<ItemDesc> occupied_rewards { get; init; } = [];

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("free_chest_hourly_refresh_amount")]
    public int free_chest_hourly_refresh_amount { get; init; }

    /// <summary>How many limited map events run at once for players one tier above.</summary>
    [SerializableDataField("map_event_point")]
    public int map_event_point { get; init; }

    [SerializableDataField("win_score")]
    public int win_score { get; init; }

    /// <summary>For a win that follows a win.</summary>
    [SerializableDataField("win_extra_score")]
    public int win_extra_score { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("lose_score")]
    public int lose_score { get; init; }

    /// <summary>What a loss takes away.</summary>
    [SerializableDataField("lose_score_sub_bonus")]
    public int lose_score_sub_bonus { get; init; }

    /// <summary>Seconds that the opponent's reaction takes longer.</summary>
    [SerializableDataField("skill_trigger_timer")]
    public int skill_trigger_timer { get; init; }

    /// <summary>Keys that fill the deluxe chest.</summary>
    [SerializableDataField("chest_point_sub_bonus")]
    public int chest_point_sub_bonus { get; init; }
}
