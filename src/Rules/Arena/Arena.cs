using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The player's standing in the arena league.</summary>
[SerializableDataClass("Arena")]
public sealed class Arena : GameData
{
    [SerializableDataField("tier")]
    public int tier;

    /// <summary>The highest tier whose entry rewards have been taken.</summary>
    [SerializableDataField("entered_tier")]
    public int enteredTier;

    /// <summary>Score above the tier's threshold; always 0 in the top tier.</summary>
    [SerializableDataField("tier_progress")]
    public int tierProgress;

    /// <summary>With <see cref="maxTierProgress"/> the best score ever reached.</summary>
    [SerializableDataField("max_tier")]
    public int maxTier;

    [SerializableDataField("max_tier_progress")]
    public int maxTierProgress;

    /// <summary>The team's shark uids by slot.</summary>
    [SerializableDataField("battle_fishes")]
    public List<string> battleFishes = [];

    /// <summary>Sea areas in the order in which they were explored; the last one is the current one.</summary>
    [SerializableDataField("explored_areas")]
    public List<int> exploredAreas = [];

    [SerializableDataField("chest_status")]
    public ArenaChestStatus chestStatus = new();

    [SerializableDataField("win")]
    public int winCount;

    [SerializableDataField("lose")]
    public int loseCount;

    /// <summary>Positive for wins in a row, negative for losses.</summary>
    [SerializableDataField("win_lose_in_row")]
    public int winOrLoseInRow;

    [SerializableDataField("win_today")]
    public int winToday;

    [SerializableDataField("lose_today")]
    public int loseToday;

    /// <summary>Losses of today since the tier last changed.</summary>
    [SerializableDataField("lose_today_current_tier")]
    public int loseTodayCurrentTier;

    /// <summary>Server seconds at which the window of the three counters of today began.</summary>
    [SerializableDataField("day_start_timestamp")]
    public long dayStartTimestamp;
}
