using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT;

/// <summary>
/// A farming shark. The land passes by behind it, so it looks as if it swam along; meanwhile it strolls around its place in the
/// way of its class. Whoever lets it do more gives it a goal and hears when it is there.
/// </summary>
public sealed class TrialFarmSharkVisual : Base
{
    private const float DashRuler = 15;
    private const float LongestDash = 3.5f;
    private const float Stream = 1.1f;

    private static readonly string[] Moods = ["randIdle_01", "randIdle_02", "FeelGreat", "Touch"];

    private SharkMotion? motion;
    private Transform? mouth;
    private Vector3 velocity;
    private Vector3 stroll;
    private float nextStroll;
    private float nextMood;
    private Func<Vector3>? dashTarget;
    private Action? dashCallBack;
    private bool isBiting;
    private bool hasOpened;
    private float openMouthDist;
    private float launchEatingDist;
    private float dashSpeed;
    private float dashing;

    /// <summary>The place around which it strolls.</summary>
    [NotAuthored]
    public Transform? WanderAnchor { get; set; }

    [NotAuthored]
    public Animator Animator { get; private set; } = null!;

    /// <summary>Somebody else moves the shark.</summary>
    [NotAuthored]
    public bool IsHeld { get; set; }

    /// <summary>Hears each bite of a meal: how much of it is gone, from 0 to 1.</summary>
    [NotAuthored]
    public Action<float>? OnFeedingBiteAnimationTrigger { get; set; }

    /// <summary>Its species' class.</summary>
    public string ClassName => motion?.Recipe?.Class ?? "";

    public Vector3 Mouth => mouth!.Position;

    /// <summary>0 for those that never hurry, 1 for those that never rest.</summary>
    private float Liveliness => ClassName switch { "Tank" => 0.25f, "Assassin" => 1, _ => 0.6f };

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

    /// <summary>Swims to a place that may move.</summary>
    /// <param name="callBack">Called on arrival. The shark stays there; without it, it swims home.</param>
    /// <param name="biting">Opens its mouth on the way and snaps at the end.</param>
    /// <param name="pace">15 takes about a second, whatever the way.</param>
    public void TrialFarmBehaviorDash(
        Func<Vector3> target, Action? callBack, bool biting, float openMouth = 1.6f, float arrive = 0.25f, float pace = DashRuler)
    {
        (dashTarget, dashCallBack, isBiting, hasOpened) = (target, callBack, biting, false);
        (openMouthDist, launchEatingDist, dashing, IsHeld) = (openMouth, arrive, 0, false);
        dashSpeed = MathF.Max(1.6f, Vector3.Distance(Transform.Position, target()) * 1.5f * pace / DashRuler);
        Animator.SetTrigger(biting ? "FeedingPrepare" : "FastSwim");
    }

    /// <summary>Swims back to its own place.</summary>
    public void GoHome(Action? callBack)
    {
        Transform home = WanderAnchor!;
        TrialFarmBehaviorDash(() => home.Position, callBack, biting: false, pace: 9);
    }

    /// <summary>Stays where it is until it gets a new goal.</summary>
    public void StopWander() => (dashTarget, dashCallBack, velocity, IsHeld) = (null, null, Vector3.Zero, true);

    /// <summary>Strolls around its place again.</summary>
    public void Wander()
    {
        (dashTarget, dashCallBack, IsHeld) = (null, null, false);
        Animator.SetTrigger("ToIdle");
    }

    /// <summary>Comes to its place.</summary>
    /// <param name="skip">It is there at once.</param>
    public IEnumerator<Wait?> EnterScene(Vector3 from, float speed, bool skip)
    {
        Transform home = WanderAnchor!;
        Transform.Rotation = home.Rotation;
        Transform.Position = skip ? home.Position : home.Position + from;
        if (!skip)
        {
            Animator.SetTrigger("FastSwim");
            float seconds = from.Length() / MathF.Max(0.5f, speed);
            yield return Wait.Over(seconds, Easing.QuadOut, share => (Transform.Position, IsHeld) = (home.Position + (from * (1 - share)), true));
        }

        Wander();
    }

    /// <summary>Swims one of the ways down.</summary>
    public IEnumerator<Wait?> LaunchDiveTimeline(TRialFarmSharkWanderDiveTimelineLine timeline, int variant)
    {
        IsHeld = true;
        foreach (TrialFarmSharkWanderDiveTimelineKeyframe step in timeline.Line)
        {
            Vector3 start = Transform.LocalPosition;
            if (step.AnimationTrigger.Length > 0)
            {
                Animator.Set("Feeding_Deep_Random", variant + 1);
                Animator.SetTrigger(step.AnimationTrigger);
            }

            Vector3 way = step.Position - start;
            Quaternion heading = way.LengthSquared() > 0.01f ? Angles.LookRotation(way + new Vector3(0.4f, 0, -0.5f)) : Transform.LocalRotation;
            yield return Wait.Over(step.Duration, Easing.Smooth, share =>
            {
                Transform.LocalPosition = Vector3.Lerp(start, step.Position, share);
                Transform.LocalRotation = Blend.Lerp(Transform.LocalRotation, heading, 1 - MathF.Exp(-5 * Engine.Time.FrameTime));
            });
        }
    }

    public void OnCelebrate() => Animator.SetTrigger("Feeding_Intro");

    protected override void OnCreated()
    {
        motion = SceneObject.GetScriptInTree<SharkMotion>()!;
        Animator = SceneObject.GetScriptInTree<Animator>()!;
        mouth = BattleSharkVisualHelper.GetJoint(motion.SceneObject, BattleSharkVisualHelper.eJoint.BITE_MOUTH);
        motion.Eaten += progress => OnFeedingBiteAnimationTrigger?.Invoke(progress);
        nextMood = Engine.Random.Range(3f, 12f);
    }

    protected override void OnUpdate()
    {
        float seconds = Engine.Time.FrameTime;
        if (IsHeld || seconds <= 0 || WanderAnchor is not { } home)
        {
            return;
        }

        if (dashTarget is not null)
        {
            Dash(dashTarget(), seconds);
        }
        else
        {
            Stroll(home, seconds);
        }

        // It swims with the land passing by, so it looks ahead until it goes somewhere else.
        Vector3 heading = (home.Forward * Stream) + (velocity * (dashTarget is null ? 1.2f : 2));

        // Sharks keep fairly level: nobody wants to see them from above.
        float along = MathF.Sqrt((heading.X * heading.X) + (heading.Z * heading.Z));
        heading.Y = Math.Clamp(heading.Y * 0.6f, -0.55f * along, 0.55f * along);
        float turning = dashTarget is null ? 2 : 7;
        Transform.Rotation = Blend.Lerp(Transform.Rotation, Angles.LookRotation(heading), 1 - MathF.Exp(-turning * seconds));
    }

    private void Stroll(Transform home, float seconds)
    {
        float life = Liveliness;
        if ((nextStroll -= seconds) <= 0)
        {
            nextStroll = Engine.Random.Range(2.5f, 5f) * (1.5f - life);
            stroll = Engine.Random.InBall * new Vector3(0.35f + (0.4f * life), 0.2f + (0.2f * life), 0.4f);
        }

        if ((nextMood -= seconds) <= 0)
        {
            nextMood = Engine.Random.Range(9f, 22f);
            Animator.SetTrigger(Moods[Engine.Random.Range(0, Moods.Length)]);
        }

        Vector3 bob = new(0, 0.05f * MathF.Sin((float)Engine.Time.Now * (0.7f + (0.3f * life))), 0);
        velocity = Vector3.Lerp(velocity, (home.Position + stroll + bob - Transform.Position) * (0.5f + (0.5f * life)), 1 - MathF.Exp(-1.6f * seconds));
        Transform.Position += velocity * seconds;
    }

    private void Dash(Vector3 target, float seconds)
    {
        dashing += seconds;
        Vector3 way = target - (isBiting ? Mouth : Transform.Position);
        float distance = way.Length();
        if (isBiting && !hasOpened && distance < openMouthDist)
        {
            hasOpened = true;
            Animator.SetTrigger("Feeding_MouthOpen");
        }

        // What is chased may dart aside; nobody chases it for ever.
        if (distance < launchEatingDist || dashing > LongestDash)
        {
            Arrive();
            return;
        }

        Vector3 wanted = way / distance * MathF.Min(dashSpeed, 0.5f + (distance * 3.5f));
        velocity = Vector3.Lerp(velocity, wanted, 1 - MathF.Exp(-6 * seconds));
        Transform.Position += velocity * seconds;
    }

    private void Arrive()
    {
        Action? arrived = dashCallBack;
        (dashTarget, dashCallBack) = (null, null);
        velocity *= 0.3f;
        if (isBiting)
        {
            Animator.SetTrigger("FeedingEat");
        }

        if (arrived is not null)
        {
            IsHeld = true;
            arrived();
        }
    }
}
