using static ZOLT.GameplayBusGameplayState_Flag;
using static ZOLT.GameplayBusGameplayState_Scene;
using static ZOLT.GameplayBusMVCCommand_Trigger;

namespace ZOLT;

/// <summary>What the rest of the game says to the gameplay bus.</summary>
public static class GameplayBusExtension
{
    /// <summary>Something in the player's situation has changed.</summary>
    public static void TellBus(this AppFacade facade, eTriggerType type, GameplayBusTriggerParamBase? change = null) =>
        facade.SendMessageCommand(NotiConst.GAMEPLAY_BUS, new GameplayBusMVCCommand_Trigger(type, change));

    /// <summary>Something begins that pop-ups must not disturb, or that lessons wait for; or it is over.</summary>
    public static void SetBusFlag(this AppFacade facade, eFlag flag, bool isOn) => facade.TellBus(eTriggerType.FLAG, new GameplayBusTriggerFlagParam
    {
        Mode = isOn ? GameplayBusTriggerFlagParam.eMode.ADD : GameplayBusTriggerFlagParam.eMode.REMOVE,
        Flag = flag,
    });

    /// <summary>The player is somewhere else.</summary>
    public static void SwitchBusScene(this AppFacade facade, eScene scene, eSubScene place = eSubScene.NULL) =>
        facade.TellBus(eTriggerType.SCENE_SWITCH, new GameplayBusTriggerSceneSwitchParam { MainScene = scene, SubScene = place });

    /// <summary>Does something as soon as the moment suits.</summary>
    /// <param name="facade">The game.</param>
    /// <param name="profile">Names the record that says which moments suit.</param>
    /// <param name="log">What waits, for whoever looks into the queue.</param>
    /// <param name="action">Does it.</param>
    public static void AskBus(this AppFacade facade, string profile, string log, Action action) => facade.SendMessageCommand(
        NotiConst.ADD_GAMEPLAYBUS_REQUEST, new GameplayBusRequestOrder { ProfileId = profile, Log = log, Action = action });
}
