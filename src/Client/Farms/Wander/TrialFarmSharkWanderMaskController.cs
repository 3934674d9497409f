using Vantor;

namespace ZOLT;

/// <summary>Opens the scene's window to the whole page while its sharks hunt, and brings the camera nearer.</summary>
public sealed class TrialFarmSharkWanderMaskController : Script
{
    private float open;

    public TrialFarmSharkWanderSceneConfig ViewConfigSO { get; set; } = null!;

    public float TweenDuration { get; set; } = 0.5f;

    /// <summary>What the page covers below the window otherwise.</summary>
    public float BoostOffBottom { get; set; } = 560;

    public float BoostOffFOV { get; set; } = 45;

    public float BoostOnFOV { get; set; } = 41;

    private bool InBoostView => ViewConfigSO.BoostConfig!.BosstReadyProgress > 0
        || ViewConfigSO.CurrentWanderData.State is TrialFarmSharkWanderView.eState.BOOST;

    protected override void OnUpdate()
    {
        open = Blend.Towards(open, InBoostView ? 1 : 0, Engine.Time.RealFrameTime / TweenDuration);
        float eased = Easing.Smooth.At(open);
        SceneObject.GetScript<Placement>()!.Bottom = BoostOffBottom * (1 - eased);
        if (ViewConfigSO.CurrentView is { } view && view.SpaceTransformation.WanderSpaceCamera is { } camera)
        {
            camera.FieldOfView = float.Lerp(BoostOffFOV, BoostOnFOV, eased);
        }
    }
}
