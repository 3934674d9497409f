using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>An event of fights against one boss after the other.</summary>
[SerializableDataClass("MapEventDataBossFightEvent")]
public sealed class MapEventDataBossFightEvent : MapEventData
{
    /// <summary>The current boss, counted from 0.</summary>
    [SerializableDataField("session_id")]
    public int sessionId;

    /// <summary>-1 while the boss is untouched.</summary>
    [SerializableDataField("boss_hp")]
    public int bossHp = -1;

    [SerializableDataField("fight_count_refresh_time")]
    public long fightCountRefreshTime;

    /// <summary>Fights started on the day of <see cref="fightCountRefreshTime"/>.</summary>
    [SerializableDataField("fight_count_today")]
    public int fightCountToday;

    [SerializableDataField("progression_reward_index")]
    public int progressionRewardClaimIndex = -1;

    [SerializableDataField("last_player_team")]
    public List<string>? lastPlayerTeam;

    public MapEventDataBossFightEvent()
    {
    }

    public MapEventDataBossFightEvent(MapEventData other)
        : base(other)
    {
    }
}
