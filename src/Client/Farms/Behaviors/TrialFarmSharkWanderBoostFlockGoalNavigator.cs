using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A point that circles the middle of the scene; a few schools gather around it.</summary>
public sealed class TrialFarmSharkWanderBoostFlockGoalNavigator : Script
{
    private float angle;

    [NotAuthored]
    public TrialFarmSharkWanderBoostConfig Config { get; set; } = null!;

    /// <summary>Its place among the goals, from 0 to 1: high and wide rounds come first.</summary>
    [NotAuthored]
    public float Share { get; set; }

    protected override void OnStart()
    {
        angle = Share * MathF.Tau;
        Move(0);
    }

    protected override void OnUpdate() => Move(Engine.Time.FrameTime);

    private void Move(float seconds)
    {
        angle += Config.FlockGoalAngVel * seconds;
        (float sin, float cos) = MathF.SinCos(angle);
        float height = (1 - (2 * Share)) * Config.FlockGoalRadius.Y;
        Transform.LocalPosition = new Vector3(
            sin * Config.FlockGoalRadius.X, height + (0.4f * MathF.Sin(angle * 1.7f)), 0.8f + (cos * Config.FlockGoalRadius.X));
    }
}
