using Vantor;

namespace ZOLT;

/// <summary>Lets the camera of the trials' globe rest while a hunt fills the screen.</summary>
public sealed class TrialFarmSharkWanderBoostWorldCameraBlocker : Script
{
    public TrialFarmSharkWanderBoostConfig BoostConfig { get; set; } = null!;

    /// <summary>The place of the trials makes its camera when the player first comes.</summary>
    private Camera? TrialCamera => field ??= SceneObject.GetScriptInTree<TrialSceneInit>()?.MainCamera;

    protected override void OnUpdate() => TrialCamera?.Enabled = BoostConfig.BosstReadyProgress < 1;

    /// <summary>Nobody else would wake the camera again.</summary>
    protected override void OnDisabled() => TrialCamera.OrNull()?.Enabled = true;
}
