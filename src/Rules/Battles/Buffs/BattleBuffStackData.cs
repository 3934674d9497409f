using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>What happens when a shark gets a buff that it has already.</summary>
[Authored]
public sealed class BattleBuffStackData
{
    public eStackModel stackModel;
    public eLifeTimeModel lifetimeModel;
    public int stackLimit = 1;
    public BattleBuffStackTriggerActionData[] actions = [];

    public enum eStackModel
    {
        /// <summary>Both live side by side.</summary>
        STAND_ALONE = 0,

        /// <summary>There is never more than one.</summary>
        STACK_ALONE = 1,

        /// <summary>A further one begins when all are full.</summary>
        STACK_MUITL = 2,
    }

    public enum eLifeTimeModel
    {
        NULL = 0,

        /// <summary>The buff has its full length before it again.</summary>
        REFRESH = 1,

        /// <summary>A full length comes to what is left.</summary>
        RENEW = 2,
    }
}

/// <summary>An action that runs when a buff reaches a number of stacks.</summary>
[Authored]
public sealed class BattleBuffStackTriggerActionData
{
    public int Stack;
    public required BattleActionData Action;
}
