/*
 * Each frame moves one share, 0 for wide and 1 for near, towards what the shared scene state asks,
 * and derives the field of view from it.
 */
using Vantor;
using static ZOLT.TrialFarmSharkWanderView.eState;

namespace ZOLT;

/// <summary>Brings the scene's camera nearer from the count-down of a hunt on, and while a flock passes.</summary>
public sealed class TrialFarmSharkWanderBackgroundFOVController : Script
{
    private float near;

    public TrialFarmSharkWanderSceneConfig ViewConfigSO { get; set; } = null!;

    public Camera BackgroundCamera { get; set; } = null!;

    public float TweenDuration { get; set; } = 0.3f;

    public float BoostOffFOV { get; set; } = 45;

    public float BoostOnFOV { get; set; } = 41;

    public bool InBoostView => ViewConfigSO.CurrentWanderData.State is BOOST or BOOST_FULL_FLOCK;

    /// <summary>
    /// With 0.3 seconds, a frame of 0.03 moves a tenth of the way.
    /// </summary>
    protected override void OnUpdate() => Zoom(Blend.Towards(near, InBoostView ? 1 : 0, Engine.Time.FrameTime / TweenDuration));

    /// <summary>
    /// No update runs while disabled, so the view widens at once here.
    /// </summary>
    protected override void OnDisabled() => Zoom(0);

    private void Zoom(float share) => (near, BackgroundCamera.FieldOfView) = (share, float.Lerp(BoostOffFOV, BoostOnFOV, share));
}
