namespace ZOLT;

/// <summary>One battle.</summary>
public sealed class BattleService
{
    public enum eVirtualMode
    {
        /// <summary>A real battle.</summary>
        NULL = 0,

        /// <summary>A trial, or a battle of the developers' tools.</summary>
        CHEAT_PLAY = 1,

        /// <summary>An automatic test, or a replay.</summary>
        AUTO_TEST = 2,

        /// <summary>A short silent run that measures a team's power.</summary>
        POWER_CHECK = 3,
    }

    public enum eGameplayMode
    {
        /// <summary>The winner stays; benched sharks charge their skills and may switch in.</summary>
        DUEL_SWITCH = 0,

        /// <summary>The winner stays; the bench rests.</summary>
        DUEL_DEATH_MATCH = 1,

        /// <summary>Sharks of the same place meet once.</summary>
        DUEL_SOLO = 2,

        /// <summary>A whole team against one boss.</summary>
        RAID = 3,
    }
}
