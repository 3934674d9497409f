using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Swims to a place and stays there as it came.</summary>
public class WanderBehaviour : SwimBehaviour
{
    private const float Slowest = 0.05f;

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
        if (distance < Speed * seconds)
        {
            Transform.Position = goal;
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
