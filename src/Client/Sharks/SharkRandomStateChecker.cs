using Vantor;

namespace ZOLT;

/// <summary>Lets a resting shark do one of two small things now and then.</summary>
public sealed class SharkRandomStateChecker : StateScript
{
    private float timeStep;

    /// <summary>Seconds between two picks; every third one picks nothing.</summary>
    public float IdleTimeStep { get; set; } = 2;

    public override void OnUpdate(Animator animator, int layer)
    {
        timeStep += animator.Engine.Time.FrameTime;
        if (timeStep < IdleTimeStep)
        {
            return;
        }

        timeStep = 0;
        float pick = animator.Engine.Random.Range(0f, 3f);
        if (pick <= 2)
        {
            animator.SetTrigger(pick > 1 ? "randIdle_01" : "randIdle_02");
        }
    }
}
