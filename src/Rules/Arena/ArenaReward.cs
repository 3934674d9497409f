namespace ZOLT;

/// <summary>One kind of reward of a finished battle.</summary>
public sealed class ArenaReward(ArenaReward.eType type, long val, string? extra = null)
{
    public eType Type => type;

    public long Val => val;

    /// <summary>For food, the id of its item.</summary>
    public string? Extra => extra;

    public enum eType
    {
        COIN = 0,
        DIAMOND = 1,

        /// <summary>Keys for the arena's chest.</summary>
        CHEST = 2,
        SHARK_EXP = 3,
        PLAYER_EXP = 4,

        /// <summary>Keys for the deluxe chest.</summary>
        DELUXE_CHEST = 5,
        BOSS_FIGHT_EVENT_POINT = 6,
        FOOD = 7,
    }
}
