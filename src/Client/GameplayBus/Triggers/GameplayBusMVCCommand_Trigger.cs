namespace ZOLT;

/// <summary>Tells the gameplay bus that something in the player's situation has changed.</summary>
public sealed class GameplayBusMVCCommand_Trigger(
    GameplayBusMVCCommand_Trigger.eTriggerType triggerType, GameplayBusTriggerParamBase? parameters = null)
{
    public enum eTriggerType
    {
        SCENE_SWITCH,
        PLAYER_RANK_UP,
        UI_DISPLAYED,
        UI_PARAM_UPDATED,
        UI_CLOSED,
        TUTORIAL_UI_DISPLAYED,
        TUTORIAL_UI_CLOSED,
        BUILDING_CONSTRUCTED,
        GAIN_NEW_SHARK,
        SHARK_LEVEL_UP,
        BREEDING_STATUS_UPDATE,
        BATTLE_SHARK_STATE_UPDATE,
        BUILDING_CONSTRUACTION_STATE_UPDATE,
        BUILDING_EDIT_STATE_UPDATE,
        CLAN_STATE_UPDATE,
        GAME_START,
        BATTLE_SHARK_SKILL_STATE_UPDATE,
        PRODUCE_ORDER_COLLECTED,
        FLAG,
        DOWNLOAD_STATE_UPDATE,
        PLAYER_OTA_STAGE,
    }

    public eTriggerType TriggerType { get; } = triggerType;

    public GameplayBusTriggerParamBase? Params { get; } = parameters;
}

/// <summary>Base of what a trigger says about the change.</summary>
public abstract class GameplayBusTriggerParamBase;

/// <summary>The page that came or went.</summary>
public sealed class GameplayBusTriggerUIChangeParam : GameplayBusTriggerParamBase
{
    public PageEnum page;
}
