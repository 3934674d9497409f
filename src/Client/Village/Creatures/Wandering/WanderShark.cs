/*
 * Steers a shark through a small state machine that runs in the fixed update. While wandering it
 * follows m_wanderAnchor; DashTo switches it to m_dashAnchor, and the distance left then takes it
 * through EATING and SWALLOWING until DashEnd returns it to wandering. Transforming stops the
 * swimming, and Transformed lets it wander again. The states share m_speed and m_rotationSpeed:
 * DashTo sets them once for a dash, while wandering sets them anew in each step. Derived classes
 * adjust speeds, distances and animations through the virtual members.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>
/// A shark seen from near: it swims after an anchor that moves, and dashes to another one to eat. Stages, boat and farm derive
/// theirs from it.
/// </summary>
public class WanderShark : Base
{
    /// <summary>Outside of battles all sharks show the effects of this level.</summary>
    private const int EffectLevel = 10;

    /// <summary>
    /// Handed to each TimedEffect routine; effects still in it are destroyed together with the
    /// shark.
    /// </summary>
    private readonly List<SceneObject> vfxPool = [];
    private readonly TurnPosture posture = new();
    private bool isBiting = true;

    public enum eState
    {
        WANDERING,
        DASHING,
        EATING,
        SWALLOWING,
        TRANSFORMING_ADULT,
    }

    /// <summary>Speed of a dash over <see cref="DASH_SPD_OFFSET_RULER"/>; longer dashes are faster, so that all take about a second.</summary>
    public float DASH_SPEED { get; set; } = 15;

    public float DASH_ROTATE_SPEED { get; set; } = 6;

    public float DASH_SPD_POW { get; set; } = 1;

    public float DASH_SPD_OFFSET_RULER { get; set; } = 15;

    /// <summary>From here on the shark opens its mouth.</summary>
    public float LAUNCH_EATING_DIST { get; set; } = 25;

    public float LAUNCH_SWALLOWING_DIST { get; set; } = 6;

    public SceneObject? m_wanderAnchor { get; set; }

    [NotAuthored]
    public SceneObject? m_dashAnchor { get; private set; }

    /// <summary>The side whose effects its movements show.</summary>
    public Battle.BattleGroup VFXGroup { get; set; } = Battle.BattleGroup.PLAYER;

    public eState WanderingState { get; private set; }

    protected float m_speed { get; set; } = 8;

    protected float m_rotationSpeed { get; set; } = 1;

    protected Animator? animator { get; private set; }

    protected virtual float WANDER_SPEED => 2;

    protected virtual float WANDER_ROTATE_SPEED => 0.1f;

    /// <summary>How strongly turns bend the body.</summary>
    protected virtual float RotateBlendingAniWeightFoctor => 1;

    /// <summary>Whose layer weights the movement takes.</summary>
    protected virtual GlobalSharkAnimatorLayerConfig.eFeature AnimatorLayerFeature => GlobalSharkAnimatorLayerConfig.eFeature.DEFAULT;

    /// <summary>How near the anchor a dash ends.</summary>
    protected virtual float DashArriveDist => Engine.Time.FrameTime * m_speed;

    /// <summary>Swims quickly to a place.</summary>
    /// <param name="biting">Opens the mouth on the way and snaps at the end.</param>
    public void DashTo(SceneObject anchor, bool biting)
    {
        // Has to come before GetDashSpeed, which measures the distance to this anchor. The speed
        // then stays fixed for the dash, even if the anchor moves.
        m_dashAnchor = anchor;
        isBiting = biting;
        WanderingState = eState.DASHING;
        (m_speed, m_rotationSpeed) = (GetDashSpeed(), DASH_ROTATE_SPEED);
    }

    /// <summary>
    /// Leaves m_dashAnchor set, which is ignored while the state is WANDERING.
    /// </summary>
    public void DashEnd() => (WanderingState, m_speed, m_rotationSpeed) = (eState.WANDERING, WANDER_SPEED, WANDER_ROTATE_SPEED);

    public void EndEatAnimation() => animator?.SetTrigger("FeedingEat");

    /// <summary>Holds still while it grows up.</summary>
    public void Transforming()
    {
        WanderingState = eState.TRANSFORMING_ADULT;
        Find()?.SetTrigger("ToIdle");
    }

    public virtual void Transformed()
    {
        WanderingState = eState.WANDERING;
        if (Find() is { } moved)
        {
            // Triggers still waiting are cleared first, so that they cannot start their movements
            // after the return to idle.
            moved.ResetTrigger("LevelUp");
            moved.ResetTrigger("FeedingEat");
            moved.SetTrigger("ToIdle");
            moved.Advance(0);
        }
    }

    public void OnLevelUp()
    {
        if (Find() is { } moved)
        {
            moved.SetTrigger("LevelUp");
            moved.Advance(0);
        }
    }

    /// <summary>Shows the effect of a fight's movement. Clips may call it.</summary>
    public void OnFightAnimationVFX(string configName)
    {
        // Runs before the lookup, so derived classes hear of the movement even if it has no
        // effect. Only missing data is logged; a level or side without an effect passes silently.
        OnFightAnimationVFXTriggered();
        if (BattleSharkFightAnimationVFXData.Find(Engine, configName) is not { } data)
        {
            Engine.Log.Warning($"Failed to load resource: {BattleSharkFightAnimationVFXData.PathOf(configName)}");
        }
        else if (data.At(EffectLevel) is { } config && config.For(VFXGroup) is { } effect)
        {
            Transform joint = BattleSharkVisualHelper.GetJoint(SceneObject, data.Joint);
            StartRoutine(TimedEffect.Live(TimedEffect.Place(effect, joint, SceneObject.Layer, config.GenerateInWorld), config.LifeTime, vfxPool));
        }
    }

    public override void ManageFixedUpdate()
    {
        float seconds = Engine.Time.FrameTime;
        posture.Follow(Transform, animator, RotateBlendingAniWeightFoctor, seconds);
        SceneObject? target = m_wanderAnchor.OrNull();
        if (WanderingState == eState.WANDERING)
        {
            (m_speed, m_rotationSpeed) = (WANDER_SPEED, WANDER_ROTATE_SPEED);
        }
        else
        {
            // If the dash anchor is gone, the shark heads for the wander anchor instead.
            target = m_dashAnchor.OrNull() ?? target;
        }

        if (WanderingState is eState.DASHING or eState.EATING or eState.SWALLOWING && m_dashAnchor.Alive())
        {
            FollowDash(Vector3.Distance(Transform.Position, m_dashAnchor.Transform.Position));
        }

        if (WanderingState != eState.TRANSFORMING_ADULT && target is not null)
        {
            Swim(target.Transform.Position, seconds);
        }

        OnFeatureUpdate();
    }

    protected override void OnStart()
    {
        RegisterFixedUpdateScript();
        // Find also fills animator, on which the check below relies.
        posture.Begin(Transform, Find());
        if (animator is not null)
        {
            BattleSharkVisualHelper.UpdateFeatureAnimatoryLayer(animator, AnimatorLayerFeature);
        }
    }

    protected override void OnDestroyed()
    {
        vfxPool.ForEach(static effect => effect.OrNull()?.Destroy());
        base.OnDestroyed();
    }

    protected virtual void OnFightAnimationVFXTriggered()
    {
    }

    /// <summary>
    /// With the default values a dash of 30 units gets 15 × (30 / 15) = 30 units a second and one
    /// of 7.5 units gets 7.5, so both take a second.
    /// </summary>
    protected virtual float GetDashSpeed() => m_dashAnchor.Alive()
        ? DASH_SPEED * MathF.Pow(Vector3.Distance(Transform.Position, m_dashAnchor.Transform.Position) / DASH_SPD_OFFSET_RULER, DASH_SPD_POW)
        : DASH_SPEED;

    /// <summary>
    /// Called last in each fixed step and in every state, even while transforming, so an override
    /// sees the position just reached.
    /// </summary>
    protected virtual void OnFeatureUpdate()
    {
    }

    /// <summary>
    /// Called before DashEnd, so a DashTo started in an override would be turned back into
    /// wandering at once.
    /// </summary>
    protected virtual void OnSharkArriveDashAnchor()
    {
    }

    /// <summary>
    /// Despite its name it is called when EATING begins, not when the dash does, and only for a
    /// biting dash.
    /// </summary>
    protected virtual void LaunchDashAnimation()
    {
    }

    protected virtual void LaunchEatAnimation()
    {
    }

    private Animator? Find() => animator ??= SceneObject.GetScriptInTree<Animator>();

    /// <summary>
    /// The checks follow on from each other: by default, a dash that starts 5 units away passes
    /// through EATING and SWALLOWING in one step and launches both animations.
    /// </summary>
    private void FollowDash(float distance)
    {
        if (WanderingState == eState.DASHING && distance < LAUNCH_EATING_DIST)
        {
            WanderingState = eState.EATING;
            Bite(LaunchDashAnimation);
        }

        if (WanderingState == eState.EATING && distance < LAUNCH_SWALLOWING_DIST)
        {
            WanderingState = eState.SWALLOWING;
            Bite(LaunchEatAnimation);
        }

        if (distance < DashArriveDist)
        {
            OnSharkArriveDashAnchor();
            Bite(EndEatAnimation);
            DashEnd();
        }
    }

    private void Bite(Action movement)
    {
        if (isBiting)
        {
            movement();
        }
    }

    private void Swim(Vector3 goal, float seconds)
    {
        Vector3 way = goal - Transform.Position;
        if (way != Vector3.Zero)
        {
            // While it snaps, a blend share of 1 turns it fully to the goal at once; otherwise it
            // turns only by a small share in each step.
            bool isSnapping = WanderingState is eState.EATING or eState.SWALLOWING;
            Transform.Rotation = Blend.Lerp(Transform.Rotation, Angles.LookRotation(way), isSnapping ? 1 : m_rotationSpeed * seconds);
        }

        float step = m_speed * seconds;
        // It moves along its nose, not straight at the goal, so slow turns give wide arcs. A goal
        // nearer than one step is taken exactly, to avoid overshooting: at speed 15 and 0.02
        // seconds that is 0.3 units.
        Transform.Position = way.Length() < step ? goal : Transform.Position + (Transform.Forward * step);
    }
}
