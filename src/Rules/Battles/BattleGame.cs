using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The battle in progress, or the last one.</summary>
[SerializableDataClass("BattleGame")]
public sealed class BattleGame : SerializableDataBase
{
    /// <summary>The battle's random seed derives from it.</summary>
    [SerializableDataField("battle_session")]
    public string? BattleSession { get; set; }

    [SerializableDataField("battle_start_time")]
    public long BattleStartTime { get; set; }

    [SerializableDataField("mode")]
    public BattleMode Mode { get; set; }

    /// <summary>The map event that the battle belongs to; empty in the arena.</summary>
    [SerializableDataField("event_id")]
    public string? EventInstanceId { get; set; }

    [SerializableDataField("player_participant")]
    public ArenaParticipable? Player { get; set; }

    [SerializableDataField("opponent_participant")]
    public ArenaParticipable? Opponent { get; set; }

    public enum BattleMode
    {
        NORMAL = 0,
        BATTLE_EVENT = 1,
        ENDLESS_BATTLE_EVENT = 2,
        BOSS_FIGHT = 3,
    }
}
