using Vantor;

namespace ZOLT;

/// <summary>A consolation that the wheel has yet to stop on.</summary>
public sealed class TargetReward(Item item) : IItemRewardDisplayable
{
    public Item GetItem() => item;

    public bool IsClaimed() => false;

    public bool IsClaimable() => false;

    public bool IsLocked() => true;
}

/// <summary>What the player gets when the wheel stops beside the child.</summary>
public sealed class TargetRewardView : GamblingTargetView
{
    public RewardController itemRewardController { get; set; } = null!;

    /// <summary>Seconds before the reward flies to its counter.</summary>
    public float prepareTime { get; set; } = 0.5f;

    public override string Icon => ItemIcons.Of(step.GetReward(index));

    public override void Init(int slot, GamblingStep gamblingStep)
    {
        base.Init(slot, gamblingStep);
        itemRewardController.Init(new TargetReward(step.GetReward(slot)), RewardView.VisualGroup.Exaggerated);
        Refresh();
    }

    /// <remarks>The turn has booked it already.</remarks>
    public override void ShowReward()
    {
        itemRewardController.Claimable();
        StartTimer(nameof(ShowReward), prepareTime, () =>
        {
            itemRewardController.Claim();
            facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
                step.GetReward(index), itemRewardController.SceneObject.GetScript<Placement>()!.ScreenMiddle, orderinlayer: -1));
        });
    }
}
