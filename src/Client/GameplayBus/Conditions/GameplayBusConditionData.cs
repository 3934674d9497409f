namespace ZOLT;

/// <summary>A question about the player's situation that files can ask.</summary>
public abstract class GameplayBusConditionData : DataAsset
{
    public abstract bool Match(IGameplayInfo gameplayInfo);
}

/// <summary>How a value of the game is held against an authored one.</summary>
[Authored]
public sealed class GameplayBusCompareCollection
{
    public eModel Model = eModel.NONE;

    public enum eModel
    {
        NONE = -1,
        MORE = 0,
        LESS = 1,
        EQUAL = 2,
        MORE_EQUAL = 3,
        LESS_EQUAL = 4,
    }

    /// <summary>Whether the game's value is more, less … than the authored one. Without a model every value will do.</summary>
    public bool Compare(double tutorialConfigValue, double gamedataValue) => Model switch
    {
        eModel.NONE => true,
        eModel.MORE => gamedataValue > tutorialConfigValue,
        eModel.LESS => gamedataValue < tutorialConfigValue,
        eModel.EQUAL => gamedataValue == tutorialConfigValue,
        eModel.MORE_EQUAL => gamedataValue >= tutorialConfigValue,
        eModel.LESS_EQUAL => gamedataValue <= tutorialConfigValue,
        _ => throw new InvalidOperationException("no enum"),
    };
}
