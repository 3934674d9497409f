using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A parent on the breeding stage: it swims after its anchor, and dashes onto it for the dance.</summary>
public class BreedSharkVisual : WanderShark
{
    private float dashTime;

    /// <summary>In units of the stage a second.</summary>
    public float BreedWanderSpeed { get; set; } = 0.8f;

    public float BreedWanderRoatate { get; set; } = 1.4f;

    public float DashSwimSpeedFactor { get; set; } = 1;

    public float DashRotateSpeedFactor { get; set; } = 19;

    /// <summary>Seconds until a dash is at its fastest.</summary>
    public float DashAcceleratingTime { get; set; } = 1.5f;

    public bool IsWanderEnable { get; private set; } = true;

    public bool isArrivedDancingAnchor { get; private set; }

    [NotAuthored]
    public bool IsDash
    {
        get;
        set
        {
            field = value;
            isArrivedDancingAnchor &= !value;
        }
    }

    public float DashSpeed => BreedWanderSpeed * Gain(DashSwimSpeedFactor);

    protected override float WANDER_SPEED => !IsWanderEnable ? 0 : IsDash ? DashSpeed : BreedWanderSpeed;

    protected override float WANDER_ROTATE_SPEED => !IsWanderEnable ? 0 : BreedWanderRoatate * (IsDash ? Gain(DashRotateSpeedFactor) : 1);

    protected override GlobalSharkAnimatorLayerConfig.eFeature AnimatorLayerFeature => GlobalSharkAnimatorLayerConfig.eFeature.STAGE_BREED;

    public void StartWander() => IsWanderEnable = true;

    public void StopWander() => IsWanderEnable = false;

    public void Perform(string trigger) => SceneObject.GetScriptInTree<Animator>()?.SetTrigger(trigger);

    /// <remarks>The stage lies far from the world's middle, where places are too coarse to be equal.</remarks>
    protected override void OnFeatureUpdate()
    {
        const float There = 0.01f;
        if (IsDash && Vector3.Distance(Transform.Position, m_wanderAnchor!.Transform.Position) < There)
        {
            (IsDash, isArrivedDancingAnchor) = (false, true);
            StopWander();
        }

        dashTime = IsDash ? MathF.Min(DashAcceleratingTime, dashTime + Engine.Time.FrameTime) : 0;
    }

    private float Gain(float factor) => (factor * dashTime / DashAcceleratingTime) + 1;
}

public sealed class BreedBabySharkVisual : BreedSharkVisual
{
    protected override GlobalSharkAnimatorLayerConfig.eFeature AnimatorLayerFeature => GlobalSharkAnimatorLayerConfig.eFeature.STAGE_BREED_BABY;
}
