using Vantor;

namespace ZOLT;

/// <summary>What was to be bred, and the price that has come back.</summary>
public sealed record BreedingRefund(Breed Child, Item Price);

/// <summary>Nobody in the clan has lent a shark in time.</summary>
public sealed class SocialBreedRefundPanel : PopupUIPanel
{
    public SharkCardController sharkCardController { get; set; } = null!;

    public ITextWidget rewardAmountText { get; set; } = null!;

    /// <summary>Takes a <see cref="BreedingRefund"/>: the room has forgotten its price by now.</summary>
    public override void SetArg(object? argObj)
    {
        BreedingRefund refund = argObj as BreedingRefund ?? throw new ArgumentException("The page needs a refund", nameof(argObj));
        sharkCardController.Init(refund.Child.BreedId);
        rewardAmountText.SetRawText("+" + ItemIcons.Price(refund.Price));
    }
}
