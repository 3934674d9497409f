using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The unfinished battle, the opponents skipped today and the bubbles collected today.</summary>
[SerializableDataClass("BattleStatus")]
public sealed class BattleStatus : GameData
{
    /// <summary>Null when no battle is open.</summary>
    [SerializableDataField("last_battle")]
    public BattleGame? lastBattleGame;

    [SerializableDataField("matchmaking_status")]
    public BattleMatchMakingStatus matchmakingStatus = new();

    [SerializableDataField("bubble_status")]
    public BattleBubbleStatus bubbleStatus = new();
}

[SerializableDataClass("BattleMatchMakingStatus")]
public sealed class BattleMatchMakingStatus : SerializableDataBase
{
    /// <summary>Opponents skipped on the UTC day of the last skip.</summary>
    [SerializableDataField("skip_count")]
    public int skipCount;

    [SerializableDataField("last_skip_time")]
    public long lastSkipOpponentTimeStamp;

    [SerializableDataField("state")]
    public eState state;

    public enum eState
    {
        IDLE = 0,
        OPPONENT_FOUND = 1,
    }
}

[SerializableDataClass("BattleBubbleStatus")]
public sealed class BattleBubbleStatus : SerializableDataBase
{
    /// <summary>Amounts by bubble id, of the UTC day of the last collection.</summary>
    [SerializableDataField("collected_bubbles")]
    public Dictionary<string, int> collectedBubbles = [];

    [SerializableDataField("last_collected_time")]
    public long lastBubbleCollectedTimeStamp;
}
