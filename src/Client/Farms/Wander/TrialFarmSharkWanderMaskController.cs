using Vantor;

namespace ZOLT;

/// <summary>Opens the scene's window to the whole page once its sharks hunt, and while a flock passes.</summary>
public sealed class TrialFarmSharkWanderMaskController : Script
{
    private float open;

    public TrialFarmSharkWanderSceneConfig ViewConfigSO { get; set; } = null!;

    public float TweenDuration { get; set; } = 0.5f;

    /// <summary>What the page covers below the window otherwise.</summary>
    public float BoostOffBottom { get; set; } = 560;

    public bool InBoostView => ViewConfigSO.BoostConfig!.BosstReadyProgress >= 1
        || ViewConfigSO.CurrentWanderData.State is TrialFarmSharkWanderView.eState.BOOST_FULL_FLOCK;

    protected override void OnUpdate() => Open(Blend.Towards(open, InBoostView ? 1 : 0, Engine.Time.FrameTime / TweenDuration));

    protected override void OnDisabled() => Open(0);

    private void Open(float share) => (open, SceneObject.GetScript<Placement>()!.Bottom) = (share, BoostOffBottom * (1 - Easing.Smooth.At(share)));
}
