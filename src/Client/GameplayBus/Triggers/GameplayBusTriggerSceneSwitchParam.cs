using static ZOLT.GameplayBusGameplayState_Scene;

namespace ZOLT;

/// <summary>Where the player has gone.</summary>
public sealed class GameplayBusTriggerSceneSwitchParam : GameplayBusTriggerParamBase
{
    public eScene MainScene;
    public eSubScene SubScene;
}
