namespace ZOLT;

/// <summary>Marks by which rules find buffs.</summary>
public static class BattleBuffTag
{
    public enum eTag
    {
        BUFF = 0,
        DEBUFF = 1,
        STATUS = 2,

        /// <summary>Damage over time.</summary>
        DOT = 3,

        /// <summary>The shark's bites do nothing.</summary>
        LOST_CTRL = 4,
        POISON = 5,
        SEAR = 6,
        REFLECT = 7,
        LIFE_ACTION_TRANS = 8,

        /// <summary>The shark cannot use skills.</summary>
        BLOCK_TRIGGER_SKILL = 9,
        ATTACK_SPEED = 10,
        LEADER_SKILL_BUFF = 11,
        FROZEN_NOMOVE = 12,
        POISON_ALLTIME = 13,
        BLIND = 14,
    }
}
