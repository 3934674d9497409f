namespace ZOLT;

/// <summary>Tells the outside what happened in a battle. The battle itself never waits for an answer.</summary>
/// <remarks>It may be used again as soon as all have heard it: copy what you keep.</remarks>
public abstract class BattleCommand(BattleCommand.eType type)
{
    public eType Type => type;

    /// <summary>Drops what the command refers to before it returns to the pool.</summary>
    public virtual void Recyle()
    {
    }

    public enum eType
    {
        BATTLE_START = 0,
        BATTLE_END = 1,
        BATTLE_VIRTUAL_END = 2,
        INIT_MAP = 3,
        ROUND_PREPARE = 4,
        ROUND_START = 5,
        ROUND_END = 6,
        MOVE = 7,
        PICK_UP = 8,
        COLLECT_ENERGY_PACK_START = 9,
        COLLECT_ENERGY_PACK_ROUND_PHASE = 10,
        FIGHT_START = 11,
        FIGHT_END = 12,
        FIGHT_SUMMARY = 13,
        FIGHT_REWARD = 14,
        HIT = 15,
        REWARD = 16,
        ACTION_INIT = 17,
        ACTION_UPDATED = 18,
        HIT_VISUAL = 19,
        PREATTACK_VISUAL = 20,
        ATTACK_VISUAL = 21,
        ATTACK_FAILED = 22,
        ATTACK_BREAK = 23,
        SKILL = 24,
        SKILL_TRIGGERING = 25,
        SKILL_TRIGGERED = 26,
        PASSIVE_SKILL = 27,
        SKILL_TRACKER = 28,
        BATTLE_TIMELINE_RESET = 29,
        SKILL_HIT = 30,
        BUFF = 31,
        ENERGY = 32,
        SWITCH_SHARK = 33,
        LEAVE_BATTLE = 34,
        ACTION_HINT = 35,
        SHAKE_CAMERA = 36,
        SHARK_VFX = 37,
        TRIGGER_DIE = 38,
        SKILL_UI_CLEAR_ORDER = 39,
        TUTORIAL_SHARK_FLASH = 40,
        ACTION_LOCK_BY_TAG = 41,
        ACTION_UNLOCK_BY_TAG = 42,
        SKILL_AI_INPUT_AVAILABLE = 43,
        CLEAR_BATTLE_SCENE = 44,
    }
}
