using Vantor;

namespace ZOLT;

/// <summary>Lets an effect colour the skin of the shark that carries it, as long as the effect lives at most.</summary>
public sealed class SharkMaterialParamPatcher : Script
{
    public FalloffVFXOrderConfig Config { get; set; } = new();

    protected override void OnStart() =>
        SceneObject.GetScriptInParents<BattleSharkVisualDisplayController>()?.Skin.SendFalloffVFXOrder(Config, SceneObject);
}
