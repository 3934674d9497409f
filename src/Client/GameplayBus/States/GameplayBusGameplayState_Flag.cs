using Vantor;

namespace ZOLT;

/// <summary>What goes on in the game that pages and pop-ups must not disturb.</summary>
public sealed class GameplayBusGameplayState_Flag(GameLog log) : GameplayBusGameplayState
{
    private readonly List<eFlag> flags = [];

    public enum eFlag
    {
        NULL = 0,
        ARENA_LEGACY = 1,
        ARENA_FLYING_KEY_ANIMATION = 2,
        EVENT_BOARD_POPUP = 3,
        TRIAL_LIST_ANIMATION = 4,
        ARENA_TIER_UP_ANIMATION = 5,
        BATTLE_RESULT_SHOW_OK_BUTTON = 6,
        ARENA_GACHA_ANIMATION = 7,
        MOUNTAIN_AREA_UNLOCK_HINT = 8,
        COLLECT_RESOURCE_ANIMATION = 9,
        TRIAL_FARM_DIVE_DEEPER_AVAILABLE_HINT = 10,
        FAMILY_FARM_ON_FEEDING = 11,

        /// <summary>A shark stands in the line-up for a farm's place: a lesson may ask to confirm it.</summary>
        TRIAL_FARM_DIVER_LINED_UP = 12,

        QUEST_RECOMMEND = 100,
        BACKGROUND_DOWNLOAD_FINISH = 200,
    }

    public enum eStatusType
    {
        INCLUDE_FLAG = 0,
        EXCLUDE_FLAG = 1,
        ALL_CLEAR = 2,
    }

    /// <summary>The flags in words.</summary>
    public string FlagLog => string.Concat(flags.Select(static flag => $"{flag}/"));

    public void AddFlag(eFlag flag)
    {
        if (!flags.Contains(flag))
        {
            flags.Add(flag);
            log.Info($"GameplayBus FLAG Added : {flag}");
        }
    }

    public void RemoveFlag(eFlag flag)
    {
        if (flags.Remove(flag))
        {
            log.Info($"GameplayBus FLAG Removed : {flag}");
        }
    }

    public override bool Match(object? input) => input is MatchDataFlag wanted && wanted.status switch
    {
        eStatusType.INCLUDE_FLAG => flags.Contains(wanted.flag),
        eStatusType.EXCLUDE_FLAG => !flags.Contains(wanted.flag),
        eStatusType.ALL_CLEAR => flags.Count == 0,
        _ => false,
    };

    /// <summary>Whoever would have taken the flags down is gone with its scene. What is downloaded stays so.</summary>
    public override void Reset() => flags.RemoveAll(static flag => flag != eFlag.BACKGROUND_DOWNLOAD_FINISH);
}

/// <summary>Asks for a flag.</summary>
public sealed record MatchDataFlag(
    GameplayBusGameplayState_Flag.eStatusType status,
    GameplayBusGameplayState_Flag.eFlag flag = GameplayBusGameplayState_Flag.eFlag.NULL);
