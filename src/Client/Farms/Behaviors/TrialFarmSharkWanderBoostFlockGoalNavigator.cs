using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A point that circles the middle of the scene; a few schools gather around it.</summary>
public sealed class TrialFarmSharkWanderBoostFlockGoalNavigator : Script
{
    /// <summary>The settings count in steps of this many a second, so that slow machines show the same hunt.</summary>
    private const float StepsPerSecond = 30;

    private TrialFarmSharkWanderBoostConfig config = null!;
    private float currentAng;

    public float GoalHeight { get; private set; }

    public float OptRadius { get; private set; }

    /// <param name="rank">The first goal circles highest and widest, and is farthest ahead.</param>
    public void Init(TrialFarmSharkWanderBoostConfig boost, int rank)
    {
        config = boost;
        float rise = MathF.PI / 2 * rank / boost.GoalAmount;
        GoalHeight = boost.FlockGoalHeightOffSet + (boost.FlockGoalHeight * MathF.Cos(rise));
        OptRadius = boost.FlockGoalRadius * (1 - boost.FlockGoalDiscrete + (boost.FlockGoalDiscrete * ((MathF.PI / 2) - rise)));
        Move(boost.FlockGoalReleaseStep * (boost.GoalAmount - rank));
    }

    protected override void OnUpdate() => Move(Engine.Time.FrameTime * StepsPerSecond);

    private void Move(float steps)
    {
        currentAng = (currentAng + (config.FlockGoalAngVel * steps)) % MathF.Tau;
        (float sin, float cos) = MathF.SinCos(currentAng);
        Transform.LocalPosition = config.WanderAnchorPosition + new Vector3(sin * OptRadius, GoalHeight, cos * OptRadius);
    }
}
