namespace ZOLT;

public enum BattleServiceMode
{
    /// <summary>A battle that is played and recorded.</summary>
    RECORD = 0,

    /// <summary>A battle computed again from its record.</summary>
    REPLAY = 1,
}

/// <summary>The parts of a battle's service; in log lines the name is the source.</summary>
public enum eServiceName
{
    DataProxy = 0,
    Round = 1,
    Round_DUEL = 2,
    Round_DUEL_SOLO = 3,
    Round_RAID = 4,
    Traffic = 5,
    Traffic_DUEL_SWITCH = 6,
    Traffic_DUEL_SOLO = 7,
    Traffic_DUEL_DEATH_MATCH = 8,
    Traffic_RAID = 9,
    Action = 10,
    Random = 11,
    MVCManager = 12,
    Tracker = 13,
    Input = 14,
    SharkSkill = 15,
    SharkSkill_MUTE_SUB = 16,
    EnergyPack = 17,
    ServiceLog = 18,
    UISource = 19,
}
