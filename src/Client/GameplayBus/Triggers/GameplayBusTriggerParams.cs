/*
 * Details that travel with a trigger: a sender fills the public fields of one subclass and hands
 * it to GameplayBusMVCCommand_Trigger. Its Params property has the base type, so a reader must
 * cast to the concrete subclass before it can reach the fields.
 */
using static ZOLT.ClanManager;
using static ZOLT.GameplayBusGameplayState_BuildingEdit;
using static ZOLT.GameplayBusGameplayState_Flag;
using static ZOLT.GameplayBusGameplayState_UI;

namespace ZOLT;

/// <summary>A page shows something else than before.</summary>
public sealed class GameplayBusTriggerUIChangeSubStateParam : GameplayBusTriggerParamBase
{
    public PageEnum page;
    public eUIPageSubState subState;
}

public sealed class GameplayBusTriggerBuildingEditStateParam : GameplayBusTriggerParamBase
{
    public BuildingEditState state;
}

public sealed class GameplayBusTriggerClanStateParam : GameplayBusTriggerParamBase
{
    public ClanStatus state;
}

public sealed class GameplayBusTriggerDownloadStateParam : GameplayBusTriggerParamBase
{
    public int checkpoint;
    public bool pass;
}

public sealed class GameplayBusTriggerPlayerOTAStageParam : GameplayBusTriggerParamBase
{
    public int otastage;
}

public sealed class GameplayBusTriggerFlagParam : GameplayBusTriggerParamBase
{
    public enum eMode
    {
        /// <summary>
        /// Also what a new parameter object holds until Mode is set, since enum fields start at 0.
        /// </summary>
        ADD = 0,
        REMOVE = 1,
    }

    public eMode Mode;
    public eFlag Flag;
}

/// <summary>The player has entered the game.</summary>
public sealed class GameplayBusTriggerGameStart : GameplayBusTriggerParamBase;
