namespace ZOLT;

/// <summary>What the arena tells the gameplay bus.</summary>
public static class ArenaBus
{
    public static void SetFlag(AppFacade facade, GameplayBusGameplayState_Flag.eFlag flag, bool isOn) =>
        facade.SendMessageCommand(NotiConst.GAMEPLAY_BUS, new GameplayBusMVCCommand_Trigger(
            GameplayBusMVCCommand_Trigger.eTriggerType.FLAG,
            new GameplayBusTriggerFlagParam
            {
                Mode = isOn ? GameplayBusTriggerFlagParam.eMode.ADD : GameplayBusTriggerFlagParam.eMode.REMOVE,
                Flag = flag,
            }));

    /// <summary>The player is at a place of the arena, or at none in particular.</summary>
    public static void SwitchTutorialScene(AppFacade facade, GameplayBusGameplayState_Scene.eSubScene place) =>
        facade.SendMessageCommand(NotiConst.GAMEPLAY_BUS, new GameplayBusMVCCommand_Trigger(
            GameplayBusMVCCommand_Trigger.eTriggerType.SCENE_SWITCH,
            new GameplayBusTriggerSceneSwitchParam { MainScene = GameplayBusGameplayState_Scene.eScene.ARENA, SubScene = place }));
}
