/*
 * Swims towards the leave anchor and reports through OnLeave once the time is up, however far the
 * creature has come; each entry starts the count afresh.
 */
using Vantor;

namespace ZOLT;

/// <summary>Swims off and tells when the creature may vanish.</summary>
public sealed class WanderAwayBehaviour : WanderBehaviour
{
    private InitData start = null!;
    private float passed;

    protected override void OnInit(object data)
    {
        start = (InitData)data;
        SetAnchor(start.LeaveAnchor);
        SetSpeed(start.Speed, start.RotateSpeed);
    }

    protected override void OnEnter(object? data)
    {
        base.OnEnter(data);
        passed = 0;
    }

    protected override void Step()
    {
        base.Step();
        passed += Engine.Time.FrameTime;
        if (passed > start.Duration)
        {
            // Stops the stepping first: the time passed stays above the duration, so the next step
            // would invoke OnLeave again.
            Enabled = false;
            start.OnLeave?.Invoke();
        }
    }

    /// <param name="Duration">Seconds until the creature is gone.</param>
    public sealed record InitData(float Speed, float RotateSpeed, SceneObject LeaveAnchor, Action? OnLeave, float Duration);
}
