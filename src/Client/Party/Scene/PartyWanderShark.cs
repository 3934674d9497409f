using ZOLT.Party.Command;

namespace ZOLT.Party;

/// <summary>A guest that swims its rounds, and darts at a school when it is its turn.</summary>
public sealed class PartyWanderShark : WanderShark
{
    private const float SlowestDash = 10;

    private PartyCommand_SharkDashToFood? currentDash;

    [NotAuthored]
    public PartyFoodController FoodController { get; set; } = null!;

    public float PartyWanderSpeed { get; set; } = 4;

    public float PartyRotateSpeed { get; set; } = 0.5f;

    protected override float WANDER_SPEED => PartyWanderSpeed;

    protected override float WANDER_ROTATE_SPEED => PartyRotateSpeed;

    protected override GlobalSharkAnimatorLayerConfig.eFeature AnimatorLayerFeature => GlobalSharkAnimatorLayerConfig.eFeature.STAGE_FEED;

    /// <summary>The school is eaten when it is between the jaws, not when it has reached the belly.</summary>
    protected override float DashArriveDist => MathF.Max(base.DashArriveDist, Transform.WorldScale.X);

    public void Dash(PartyCommand_SharkDashToFood dashData)
    {
        currentDash = dashData;
        DashTo(dashData.DashAnchor, biting: true);
    }

    /// <summary>Ends a dash at once, so that the party does not wait for a guest that is replaced.</summary>
    public void ForceEatFood() => OnSharkArriveDashAnchor();

    public override void Transformed()
    {
        animator?.ResetTrigger("FeedingPrepare");
        animator?.ResetTrigger("Feeding_MouthOpen");
        base.Transformed();
        animator?.Play("idle", 1);
        animator?.Play("idle", 3);
    }

    protected override void OnSharkArriveDashAnchor()
    {
        if (currentDash is { } dash)
        {
            currentDash = null;
            FoodController.OnSharkArriveFoodAssembleAnchor(dash.FoodIndex);
            dash.Behaviour.OnEatFood(dash.FishId);
        }
    }

    protected override void LaunchDashAnimation() => animator?.SetTrigger("FeedingPrepare");

    protected override void LaunchEatAnimation() => animator?.SetTrigger("Feeding_MouthOpen");

    protected override float GetDashSpeed() => MathF.Max(base.GetDashSpeed(), SlowestDash);
}
