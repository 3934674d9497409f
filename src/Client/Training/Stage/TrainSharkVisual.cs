using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT;

/// <summary>The shark in the ring: it circles, dashes to a doll, and lays into it.</summary>
public sealed class TrainSharkVisual : WanderShark
{
    /// <summary>Speeds and distances of the ring count in this length.</summary>
    public const float Unit = 0.2f;

    /// <summary>The snap with which a dash ends doesn't reach the doll.</summary>
    private const float FirstHitAfter = 0.4f;
    private const float FadeIn = 0.25f;

    private Action? onArrived;
    private Action? onBitten;
    private double? fightsSince;

    /// <summary>How far before its middle the jaws close in a lunge.</summary>
    public float Reach => (SceneObject.GetScript<SharkMotion>()!.Recipe!.Front + DuelMoves.LungeAhead) * Transform.WorldScale.X;

    protected override float WANDER_SPEED => 6 * Unit;

    protected override float WANDER_ROTATE_SPEED => 1;

    protected override GlobalSharkAnimatorLayerConfig.eFeature AnimatorLayerFeature => GlobalSharkAnimatorLayerConfig.eFeature.STAGE_TRAIN;

    protected override float DashArriveDist => Unit;

    public void InitializeTariningBehavior(Action arrived, Action bitten) => (onArrived, onBitten) = (arrived, bitten);

    /// <summary>Fights on the spot until it is calmed.</summary>
    public void PlayAnimation(DuelMove move)
    {
        fightsSince = Engine.Time.Now;
        UpdateFeatureAnimatoryLayer_Manual(GlobalSharkAnimatorLayerConfig.eFeature.BATTLE);
        DuelMoves.Play(SceneObject.GetScript<Animator>()!, move, fadeIn: FadeIn);
    }

    public void AnimatorToIdle()
    {
        fightsSince = null;
        DashEnd();
        UpdateFeatureAnimatoryLayer_Manual(AnimatorLayerFeature);
        SceneObject.GetScript<Animator>()?.SetTrigger("ToIdle");
    }

    /// <summary>Weighs the layers of its movement as another place of the game does.</summary>
    public void UpdateFeatureAnimatoryLayer_Manual(GlobalSharkAnimatorLayerConfig.eFeature feature)
    {
        if (SceneObject.GetScript<Animator>() is { } moved)
        {
            BattleSharkVisualHelper.UpdateFeatureAnimatoryLayer(moved, feature);
        }
    }

    /// <summary>Turns a little further towards a place.</summary>
    public void Face(Vector3 place) => Transform.Rotation = Blend.Lerp(
        Transform.Rotation, Angles.LookRotation(place - Transform.Position), 1 - MathF.Exp(-DASH_ROTATE_SPEED * Engine.Time.FrameTime));

    protected override void OnCreated()
    {
        (LAUNCH_EATING_DIST, LAUNCH_SWALLOWING_DIST) = (0.5f, 0.3f);
        SceneObject.GetScript<SharkMotion>()!.Bitten += () => OnFightAnimationVFX("Snap");
    }

    protected override float GetDashSpeed() => 10 * Unit;

    protected override void OnSharkArriveDashAnchor() => onArrived?.Invoke();

    protected override void LaunchDashAnimation() => animator?.SetTrigger("FeedingPrepare");

    protected override void LaunchEatAnimation() => animator?.SetTrigger("ToIdle");

    protected override void OnFightAnimationVFXTriggered()
    {
        if (Engine.Time.Now - fightsSince > FirstHitAfter)
        {
            onBitten?.Invoke();
        }
    }
}
