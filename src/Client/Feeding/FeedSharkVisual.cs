using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT.Feed;

/// <summary>The shark of the feeding stage: it swims about before the player, darts at a school, snaps, and swims on.</summary>
public sealed class FeedSharkVisual : WanderShark
{
    /// <summary>How far from the middle to the nose the jaws close.</summary>
    private const float Jaws = 0.82f;

    /// <summary>Degrees a second. So near to the player, a turn must never be a jump.</summary>
    private const float FastestTurn = 320;

    /// <summary>The cosine of the angle within which food lies before the jaws.</summary>
    private const float Ahead = 0.9f;

    private const float Touching = 0.2f;

    private Quaternion? lastTurn;

    [NotAuthored]
    public SharkFeedingFoodController FoodController { get; set; } = null!;

    public float FeedWanderSpeed { get; set; } = 4;

    public float FeedRotateSpeed { get; set; } = 0.5f;

    /// <summary>From its middle to the point between its jaws.</summary>
    public float Reach => SceneObject.GetScript<SharkMotion>()!.Recipe!.Front * Transform.WorldScale.X * Jaws;

    public Vector3 Mouth => Transform.Position + (Transform.Forward * Reach);

    protected override float WANDER_SPEED => FeedWanderSpeed;

    protected override float WANDER_ROTATE_SPEED => FeedRotateSpeed;

    protected override GlobalSharkAnimatorLayerConfig.eFeature AnimatorLayerFeature => GlobalSharkAnimatorLayerConfig.eFeature.STAGE_FEED;

    /// <summary>The dash ends when the jaws are at the food, not the belly.</summary>
    protected override float DashArriveDist =>
        Vector3.Dot(Transform.Forward, Vector3.Normalize(m_dashAnchor!.Transform.Position - Transform.Position)) > Ahead ? Reach : Touching;

    public override void Transformed()
    {
        animator?.ResetTrigger("FeedingPrepare");
        animator?.ResetTrigger("Feeding_MouthOpen");
        base.Transformed();
        animator?.Play("idle", animator.LayerOf("Mood"));
        animator?.Play("idle", animator.LayerOf("Feeding"));
        lastTurn = null;
    }

    protected override void OnFeatureUpdate()
    {
        if (lastTurn is { } before && WanderingState != eState.TRANSFORMING_ADULT)
        {
            Transform.Rotation = Blend.Towards(before, Transform.Rotation, FastestTurn * Engine.Time.FrameTime);
        }

        lastTurn = Transform.Rotation;
    }

    protected override void OnSharkArriveDashAnchor() => FoodController.OnSharkArriveFoodAssembleAnchor();

    protected override void LaunchDashAnimation() => animator?.SetTrigger("FeedingPrepare");

    protected override void LaunchEatAnimation() => animator?.SetTrigger("Feeding_MouthOpen");
}
