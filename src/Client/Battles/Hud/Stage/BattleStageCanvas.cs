using Vantor;

namespace ZOLT;

/// <summary>Makes the canvas over the sharks known to the other parts of the battle's picture.</summary>
public sealed class BattleStageCanvas : Base
{
    protected override void OnCreated() => BattleManager.VisualBridge.StageCanvas = SceneObject.GetScript<Canvas>();
}
