namespace ZOLT;

/// <summary>A message, or a question, among the parts of a battle.</summary>
/// <remarks>
/// It is delivered at once. Answers stay in the command until its next use, so the sender reads them as soon as the call
/// returns and keeps no reference.
/// </remarks>
public abstract class BattleServiceCommand(BattleServiceCommand.eType type)
{
    public eType Type => type;

    /// <summary>Drops what the command refers to before it returns to the pool; answers stay.</summary>
    public virtual void Recycle()
    {
    }

    public enum eType
    {
        ACTION_ADD = 0,
        ACTION_REMOVE = 1,
        ACTION_TAG_CHECK = 2,
        ACTION_LOCK_UPDATE = 3,
        ACTION_UNLOCK_UPDATE = 4,
        CREATE_ROUND_MEMBER = 5,
        BATTLE_DATA = 6,
        ON_BATTLE_START = 7,
        ON_BATTLE_END = 8,
        ON_ROUND_END = 9,
        ROUND_SWITCH_SHARK = 10,
        ROUND_NO_MORE_ROUND = 11,
        ROUND_CURRENT = 12,
        ROUND_LAST = 13,
        ROUND_STATE_ENTER = 14,
        ROUND_STATE_UPDATE = 15,
        ROUND_STATE_EXIT = 16,
        INPUT_TRIGGER_SKILL = 17,
        INPUT_TRAFFIC = 18,
        INPUT_ENERGY_PACK_COLLECTED = 19,
        TRAFFIC_NEXT_ROUND_MEMBER = 20,
        TRAFFIC_NEXT_ALIVE_MEMBER = 21,
        TRAFFIC_RAID_MEMBER = 22,
        TRAFFIC_CLEAR_ALL = 23,
        PASSIVE_TRIGGER_SKILL = 24,
        ON_FIGHT_START = 25,
        ON_FIGHT_ATTACK_UPDATE = 26,
        ON_FIGHT_ATTACK_LOOP = 27,
        ON_FIGHT_END = 28,
        ON_FIGHT_LIFE_UPDATE = 29,
        RANDOM = 30,
        ENERGY_PACK_STATE = 31,
        ENERGY_PACK_REWARD_COLLECTED = 32,
        ENERGY_PACK_GENERATE = 33,
    }
}
