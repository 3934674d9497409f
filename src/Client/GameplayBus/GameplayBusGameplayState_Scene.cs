/*
 * Main scenes are multiples of 10000 and places stay below 10000, so one sum can carry both: ARENA
 * with ARENA_BATTLE_ENTRANCE is 20000 + 4 = 20004. SwitchBusScene takes one value of each enum.
 */
namespace ZOLT;

/// <summary>Where the player is, as the gameplay bus counts places.</summary>
public static class GameplayBusGameplayState_Scene
{
    public enum eScene
    {
        NULL = 0,
        VILLAGE = 10000,
        ARENA = 20000,
        BATTLE = 30000,
        TRIAL = 40000,
        ANY = 90000,
    }

    public enum eSubScene
    {
        NULL = 0,
        VILLAGE_BREEDING = 1,
        VILLAGE_TRAINING = 2,
        VILLAGE_FEEDING = 3,
        ARENA_BATTLE_ENTRANCE = 4,
        BATTLE_PREPARE = 5,
        BATTLE_PICKUP_BUBBLE = 6,
        BATTLE_FIGHT_BITE = 7,
        BATTLE_FIGHT_SKILL_ALLY = 8,
        BATTLE_FIGHT_SKILL_FOE = 9,
        BATTLE_FIGHT_SUMMARY = 10,
        BATTLE_END = 11,
        ARENA_SELECT_AREA = 12,
        BATTLE_PICKUP_BUBBLE_NULL = 61,
        BATTLE_PICKUP_BUBBLE_SLIDE = 61,
        BATTLE_PICKUP_BUBBLE_SPLASH_BACK = 63,
        BATTLE_PICKUP_BUBBLE_SPLASH_SIDE = 64,
        BATTLE_PICKUP_BUBBLE_CRASH = 65,
        BATTLE_PICKUP_BUBBLE_END = 66,
        /// <summary>
        /// The largest value that still fits below one main step, so adding it never spills into
        /// the next scene.
        /// </summary>
        ANY = 9999,
    }
}
