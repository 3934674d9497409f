namespace ZOLT;

/// <summary>Where a chest comes from; each kind has a look of its own, see <see cref="ChestAssetData"/>.</summary>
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
