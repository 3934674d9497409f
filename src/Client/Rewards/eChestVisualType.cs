namespace ZOLT;

/// <summary>Where a chest comes from; each kind shines in its own colour.</summary>
public enum eChestVisualType
{
    ARENA_FREE_CHEST,
    ARENA_MAP_EVENT,
    ARENA_CHALLENGE,
    QUEST,
    SHARK_PEDIA,
    LMEXPLORE_LOW,
    LMEXPLORE_MEDIUM,
    LMEXPLORE_HIGH,
    DOUBLE_QUEST,
    ARENA_CHALLENGE_DELUXE,
}
