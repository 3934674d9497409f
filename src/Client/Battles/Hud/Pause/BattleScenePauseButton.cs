using Vantor;

namespace ZOLT;

/// <summary>Stops the battle, but not in the middle of a skill's scene. The page that opens lets it go on.</summary>
public sealed class BattleScenePauseButton : Base
{
    protected override void OnCreated() => SceneObject.GetScript<PressWidget>().AddButtonClickEvent(Pause);

    protected override void OnStart() => SceneObject.Active = TrialManager is not { InBattle: true, CurrentLevelConfiguration.IsBlockPause: true };

    private void Pause()
    {
        if (!Engine.Objects.FindScripts<BattleStageCutscene>().Exists(static scene => scene.CutsceneCamera.SceneObject.Active))
        {
            BattleManager.PauseAndPlay();
        }
    }
}
