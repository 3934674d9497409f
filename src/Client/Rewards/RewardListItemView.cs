namespace ZOLT;

/// <summary>A reward with its state as the entry of a list.</summary>
public sealed class RewardListItemView : UIListItemView<IRewardDisplayable>
{
    public RewardController Reward { get; set; } = null!;

    public override void SetData(IRewardDisplayable item) => Reward.Init(item);
}
