/*
 * A subclass must pass its kind up on construction; Type has no setter afterwards.
 */
namespace ZOLT;

/// <summary>What the "GameplayBus" message carries.</summary>
public abstract class GameplayBusMVCCommand(GameplayBusMVCCommand.eType type)
{
    public enum eType
    {
        TRIGGER,
        ACTION_COMPLETE,
        TUTORIAL_COMPLETE,
    }

    public eType Type { get; } = type;
}
