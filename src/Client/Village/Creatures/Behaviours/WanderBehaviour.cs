using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Swims to a place and stays there, level.</summary>
public class WanderBehaviour : SwimBehaviour
{
    private const float Slowest = 0.05f;

    /// <summary>Seconds of full speed from which the place is reached by drifting.</summary>
    private const float LastWay = 0.25f;

    /// <summary>Share of that way in a second: the animal drifts on as fast as it arrived.</summary>
    private const float Drift = 0.5f;

    private readonly TurnPosture posture = new();
    private Animator? animator;

    /// <summary>Where to swim; nothing moves without it.</summary>
    public SceneObject? WanderAnchor { get; private set; }

    /// <summary>How strongly turns bend the body.</summary>
    protected virtual float RotateBlendingAniWeightFoctor => 1;

    public void SetAnchor(SceneObject? anchor) => WanderAnchor = anchor;

    public void SetSpeed(float speed, float rotateSpeed) => (Speed, RotateSpeed) = (speed, rotateSpeed);

    protected override void OnInit(object data)
    {
    }

    protected override void OnEnter(object? data)
    {
        animator = SceneObject.GetScript<Animator>();
        posture.Begin(Transform, animator);
    }

    protected override void OnExit(object? data)
    {
    }

    protected override void Step()
    {
        if (!WanderAnchor.Alive())
        {
            return;
        }

        float seconds = Engine.Time.FrameTime;
        Vector3 goal = WanderAnchor.Transform.Position;
        float distance = Vector3.Distance(Transform.Position, goal);
        if (distance < Speed * LastWay)
        {
            // Steered to the very end, whoever comes from above would wait nose down.
            Transform.Position = Vector3.Lerp(Transform.Position, goal, Math.Min(1, Drift * seconds));
            Swimming.Turn(Transform, Transform.Forward with { Y = 0 }, Math.Clamp(RotateSpeed * seconds, 0, 1));
        }
        else
        {
            // Whoever arrives slows down: a narrow curve leads onto the place instead of round it.
            float near = Math.Clamp(distance / (Speed * 2), Slowest, 1);
            Swimming.Turn(Transform, Swimming.WayTo(Transform.Position, goal), Math.Clamp(RotateSpeed / near * seconds, 0, 1));
            Swimming.Advance(Transform, Speed * near * seconds);
        }

        posture.Follow(Transform, animator.OrNull(), RotateBlendingAniWeightFoctor, seconds);
    }
}
