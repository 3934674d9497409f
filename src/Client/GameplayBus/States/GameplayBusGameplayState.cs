namespace ZOLT;

/// <summary>One side of the player's situation.</summary>
public abstract class GameplayBusGameplayState
{
    public enum eType
    {
        SCENE = 0,
        UI = 1,
        PLAYER_RANK = 2,
        HIGHEST_SHARK_LEVEL = 3,
        TOTAL_SHARK_COUNT = 4,
        BUILDING_EDIT_STATE = 5,
        CLAN = 6,
        FLAG = 7,
        DOWNLOAD = 8,
        OTASTAGE = 9,
    }

    /// <summary>Whether the state is as the input describes it. Each kind says what it understands; all else is false.</summary>
    public abstract bool Match(object? input);

    /// <summary>A run of the game ends: forgets what the next one must not see.</summary>
    public virtual void Reset()
    {
    }
}
