using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT.Feed;

/// <summary>The shark of the feeding stage: it hovers before the player, darts at food, snaps, and comes back.</summary>
public sealed class FeedSharkVisual : Base
{
    private const float CalmPull = 1.6f;
    private const float BiteReach = 0.25f;
    private const float AfterBite = 0.45f;
    private const float LongestDash = 2.5f;

    private SharkMotion? motion;
    private Animator? animator;
    private Vector3 velocity;
    private float dashing;
    private float chewing;
    private Step step;

    private enum Step
    {
        Hovers,
        Dashes,
        Snaps,
        Chews,
        Performs,
    }

    /// <summary>Where the shark rests, and how it is turned there.</summary>
    [NotAuthored]
    public Transform? WanderAnchor { get; set; }

    [NotAuthored]
    public SharkFeedingFoodController? FoodController { get; set; }

    /// <summary>Units a second in a dash.</summary>
    public float FeedWanderSpeed { get; set; } = 4;

    /// <summary>How quickly it turns.</summary>
    public float FeedRotateSpeed { get; set; } = 6;

    /// <summary>Distance from the food at which the jaws open.</summary>
    public float LaunchEatingDist { get; set; } = 2;

    /// <summary>Raised when the jaws have closed over food, with the place of the mouth.</summary>
    public event Action<Vector3>? Ate;

    /// <summary>The point between the jaws.</summary>
    public Vector3 Mouth => Transform.Position + (Transform.Forward * (NoseLength * 0.82f));

    private float NoseLength => (motion?.Recipe?.Front ?? 1) * Transform.WorldScale.X;

    /// <summary>Goes for the food if it is not busy.</summary>
    public bool DashToFood()
    {
        if (step is not (Step.Hovers or Step.Chews))
        {
            return false;
        }

        (step, dashing) = (Step.Dashes, 0);
        animator?.SetTrigger("FeedingPrepare");
        return true;
    }

    /// <summary>Stands still for a moment that belongs to its animator.</summary>
    public void Transforming() => (step, velocity) = (Step.Performs, Vector3.Zero);

    public void OnLevelUp() => animator?.SetTrigger("LevelUp");

    /// <summary>Goes on living after <see cref="Transforming"/>.</summary>
    public void Transformed()
    {
        animator?.ResetTrigger("FeedingPrepare");
        animator?.ResetTrigger("Feeding_MouthOpen");
        step = Step.Hovers;
    }

    /// <summary>Answers a finger that tickles it.</summary>
    public void Touch()
    {
        if (step == Step.Hovers)
        {
            animator?.AnswerTouch();
        }
    }

    protected override void OnCreated()
    {
        (motion, animator) = (SceneObject.GetScript<SharkMotion>(), SceneObject.GetScript<Animator>());
        if (motion is not null)
        {
            motion.Bitten += Bite;
        }
    }

    protected override void OnDestroyed()
    {
        if (motion is not null)
        {
            motion.Bitten -= Bite;
        }
    }

    protected override void OnUpdate()
    {
        float seconds = Engine.Time.FrameTime;
        if (WanderAnchor is null || seconds <= 0)
        {
            return;
        }

        switch (step)
        {
            case Step.Dashes or Step.Snaps:
                Dash(seconds);
                break;
            case Step.Chews:
                chewing -= seconds;
                Glide(seconds);
                step = chewing <= 0 ? Step.Hovers : step;
                break;
            default:
                Hover(seconds);
                break;
        }
    }

    private void Dash(float seconds)
    {
        dashing += seconds;
        Vector3 way = FoodController!.EatPlace - Mouth;
        float distance = way.Length();
        if (step == Step.Dashes && distance < LaunchEatingDist)
        {
            step = Step.Snaps;
            animator?.SetTrigger("Feeding_MouthOpen");
        }

        // Fish dart aside; nobody chases them for ever.
        if (step == Step.Snaps && (distance < BiteReach || dashing > LongestDash))
        {
            (step, chewing) = (Step.Chews, AfterBite);
            animator?.SetTrigger("FeedingEat");
            return;
        }

        Vector3 wanted = distance > 0.01f ? way / distance * MathF.Min(FeedWanderSpeed, 1.5f + (distance * 4)) : Vector3.Zero;
        velocity = Vector3.Lerp(velocity, wanted, 1 - MathF.Exp(-7 * seconds));
        Transform.Position += velocity * seconds;
        if (distance > 0.4f)
        {
            // Sharks keep fairly level and show the player their face, not their back.
            TurnTo(Angles.LookRotation(new Vector3(way.X, way.Y * 0.4f, (way.Z * 0.5f) - 0.35f)), FeedRotateSpeed, seconds);
        }
    }

    private void Glide(float seconds)
    {
        velocity *= MathF.Exp(-5 * seconds);
        Transform.Position += velocity * seconds;
    }

    private void Hover(float seconds)
    {
        float time = (float)Engine.Time.Now;
        Vector3 home = WanderAnchor!.Position + new Vector3(0.05f * MathF.Sin(time * 0.5f), 0.07f * MathF.Sin(time * 0.8f), 0);
        Vector3 way = home - Transform.Position;
        velocity = Vector3.Lerp(velocity, way * CalmPull, 1 - MathF.Exp(-3 * seconds));
        Transform.Position += velocity * seconds;
        TurnTo(WanderAnchor.Rotation, way.Length() > 1 ? 1.2f : 2.4f, seconds);
    }

    private void TurnTo(Quaternion rotation, float speed, float seconds) =>
        Transform.Rotation = Blend.Lerp(Transform.Rotation, rotation, 1 - MathF.Exp(-speed * seconds));

    private void Bite()
    {
        if (step == Step.Chews && FoodController.Alive() && FoodController.GetFoodCount() > 0)
        {
            FoodController.OnSharkArriveFoodAssembleAnchor();
            Ate?.Invoke(Mouth);
        }
    }
}
