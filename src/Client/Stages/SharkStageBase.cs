using static ZOLT.GameplayBusGameplayState_Scene;

namespace ZOLT;

/// <summary>A small set on which sharks are shown close up. It lies beside the village and hides it while it is shown.</summary>
public abstract class SharkStageBase : View
{
    /// <summary>Opens, changes or closes the stage.</summary>
    /// <param name="data">False closes it; the stages say what else they take.</param>
    public abstract void Toggle(object? data);

    protected override void OnEnabled() => facade.SendMessageCommand(NotiConst.SHARK_STAGE_IN);

    protected override void OnDisabled() => facade.SendMessageCommand(NotiConst.SHARK_STAGE_OUT);

    /// <summary>Tells the gameplay bus where in the village the player is now.</summary>
    protected void TriggerTutorial(eSubScene subScene) => facade.SwitchBusScene(eScene.VILLAGE, subScene);
}
