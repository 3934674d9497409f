using Vantor;

namespace ZOLT;

/// <summary>Stops the battle. The page that opens lets it go on.</summary>
public sealed class BattleScenePauseButton : Base
{
    protected override void OnCreated() => SceneObject.GetScript<PressWidget>().AddButtonClickEvent(() => BattleManager?.PauseAndPlay());
}
