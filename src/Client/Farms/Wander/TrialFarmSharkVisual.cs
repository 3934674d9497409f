using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT;

/// <summary>
/// A farming shark. It holds still at its place while the land passes by behind it. Whoever lets it do more gives it a goal and
/// hears when it is there.
/// </summary>
public sealed class TrialFarmSharkVisual : WanderShark
{
    /// <summary>A dash at this pace takes about a second, whatever the way.</summary>
    public const float FARM_WANDER_DEFAULT_SPD = 15;

    public const int FeedingLayer = 3;

    private const int StageLayer = 2;
    private const float FARM_WANDER_SWIM_SPD = 4;
    private const float FARM_WANDER_ROTA_SPD = 5.5f;
    private const float SettleStep = 0.04f;

    /// <summary>What is chased may dart aside; nobody chases it for ever.</summary>
    private const float LongestDash = 4;

    /// <summary>Only at the very end does a shark without prey point straight at its goal.</summary>
    private static readonly Vector3 PlainDash = new(0.4f, 0.3f, 0.25f);

    private SharkMotion motion = null!;
    private Transform mouth = null!;
    private float farmWanderSwimSpeed;
    private float farmWanderRoatateSpeed;
    private float overrideArriveDist;
    private double dashEnd;
    private Action? trialFarmCallBack;

    [NotAuthored]
    public Animator Animator { get; private set; } = null!;

    /// <summary>Hears each bite of a meal: how much of it is gone, from 0 to 1.</summary>
    [NotAuthored]
    public Action<float>? OnFeedingBiteAnimationTrigger { get; set; }

    /// <summary>Its species' class.</summary>
    public string ClassName => motion.Recipe?.Class ?? "";

    public Vector3 Mouth => mouth.Position;

    protected override float WANDER_SPEED => farmWanderSwimSpeed;

    protected override float WANDER_ROTATE_SPEED => farmWanderRoatateSpeed;

    protected override GlobalSharkAnimatorLayerConfig.eFeature AnimatorLayerFeature => GlobalSharkAnimatorLayerConfig.eFeature.STAGE_FEED;

    protected override float DashArriveDist => Engine.Time.Now > dashEnd ? float.PositiveInfinity : overrideArriveDist;

    /// <summary>Puts a species' model on the scene.</summary>
    /// <returns>Null when the species has none.</returns>
    public static TrialFarmSharkVisual? Create(SceneObject container, SharkVisual look, float length)
    {
        container.Engine.Part<GameArt>();
        if (container.Engine.Assets.Load<Template>(look.Path) is not { } template)
        {
            return null;
        }

        SceneObject shark = new($"FarmWander__{template.Name}", container);
        SceneObject model = template.Copy(shark);
        SharkRecipe recipe = model.GetScript<SharkMotion>()!.Recipe!;
        model.Transform.LocalScale = new Vector3(length / (recipe.Front + recipe.Back));
        return shark.AddScript<TrialFarmSharkVisual>();
    }

    /// <summary>Swims to something that may move.</summary>
    /// <param name="callBack">Called on arrival. The shark stays there; without it, it swims home.</param>
    /// <param name="bite">From its middle: how near it gets ready, opens its mouth, and snaps. Null swims there without biting.</param>
    public void TrialFarmBehaviorDash(SceneObject target, Action? callBack, Vector3? bite = null, float pace = FARM_WANDER_DEFAULT_SPD)
    {
        Vector3 distances = bite ?? PlainDash;
        trialFarmCallBack = callBack;
        farmWanderSwimSpeed = FARM_WANDER_SWIM_SPD;
        farmWanderRoatateSpeed = FARM_WANDER_ROTA_SPD;
        LAUNCH_EATING_DIST = distances.X;
        LAUNCH_SWALLOWING_DIST = distances.Y;
        overrideArriveDist = distances.Z;
        (DASH_SPEED, dashEnd) = (pace, Engine.Time.Now + LongestDash);
        DashTo(target, biting: bite is not null);
        Animator.SetTrigger("FastSwim");
    }

    /// <summary>Swims back to its own place and comes to rest there.</summary>
    /// <param name="settling">Hears how far it has come to rest, from 0 to 1.</param>
    public IEnumerator<Wait?> GoHome(Action<float>? settling = null)
    {
        bool isThere = false;
        TrialFarmBehaviorDash(m_wanderAnchor!, () => isThere = true);
        yield return Wait.Until(() => isThere);
        Animator.SetTrigger("ToIdle");
        Transform home = m_wanderAnchor!.Transform;
        TransformPose from = Transform.WorldPose;
        for (float share = 0; share <= 1; share += SettleStep)
        {
            float eased = Easing.Smooth.At(share);
            (Transform.Position, Transform.Rotation) = (Vector3.Lerp(from.Position, home.Position, eased), Blend.Lerp(from.Rotation, home.Rotation, eased));
            settling?.Invoke(share);
            yield return Wait.FixedStep;
        }
    }

    /// <summary>Stays where it is until it gets a new goal.</summary>
    public void StopWander() => (farmWanderSwimSpeed, farmWanderRoatateSpeed) = (0, 0);

    /// <summary>Glides to its place.</summary>
    /// <param name="skip">It is there at once.</param>
    public IEnumerator<Wait?> EnterScene(Vector3 from, float speed, bool skip)
    {
        Transform home = m_wanderAnchor!.Transform;
        StopWander();
        Animator.SetLayerWeight(StageLayer, 0);
        Animator.Set("Feeding_End", true);
        (Transform.Position, Transform.Rotation) = (skip ? home.Position : home.Position + from, home.Rotation);
        if (!skip)
        {
            Animator.SetTrigger("FastSwim");
            yield return Wait.Over(from.Length() / MathF.Max(0.5f, speed), Easing.QuadOut, share => Transform.Position = home.Position + (from * (1 - share)));
            Animator.SetTrigger("ToIdle");
        }
    }

    /// <summary>Swims one of the ways down.</summary>
    public IEnumerator<Wait?> LaunchDiveTimeline(TRialFarmSharkWanderDiveTimelineLine timeline, int variant)
    {
        foreach (TrialFarmSharkWanderDiveTimelineKeyframe step in timeline.Line.Count < 2 ? [] : timeline.Line)
        {
            Vector3 start = Transform.LocalPosition;
            if (step.AnimationTrigger.Length > 0)
            {
                Animator.Set("Feeding_Deep_Random", variant + 1);
                Animator.SetLayerWeight(FeedingLayer, 1);
                Animator.SetTrigger(step.AnimationTrigger);
            }

            yield return Wait.Over(step.Duration, Easing.Linear, share => Transform.LocalPosition = Vector3.Lerp(start, step.Position, share));
        }
    }

    public void OnCelebrate()
    {
        Animator.SetLayerWeight(FeedingLayer, 1);
        Animator.SetTrigger("Feeding_Intro");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        motion = SceneObject.GetScriptInTree<SharkMotion>()!;
        Animator = SceneObject.GetScriptInTree<Animator>()!;
        mouth = BattleSharkVisualHelper.GetJoint(motion.SceneObject, eJoint.BITE_MOUTH);
        motion.Eaten += progress => OnFeedingBiteAnimationTrigger?.Invoke(progress);
    }

    protected override void OnSharkArriveDashAnchor()
    {
        if (trialFarmCallBack is { } arrived)
        {
            trialFarmCallBack = null;
            StopWander();
            arrived();
        }
    }

    protected override void LaunchDashAnimation() => Animator.SetTrigger("FeedingPrepare");

    protected override void LaunchEatAnimation() => Animator.SetTrigger("Feeding_MouthOpen");
}
